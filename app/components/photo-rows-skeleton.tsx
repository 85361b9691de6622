import { useWindowSize } from '#/platform/window-size';
import { Skeleton, type SkeletonShape } from './skeleton';

const rowHeight = 162;

function shapesIn(width: number) {
  const line = (y: number, share: number, height = 12): SkeletonShape => ({
    x: 122,
    y,
    width: (width - 138) * share,
    height,
    radius: 4,
  });
  return [0, 1, 2, 3, 4].flatMap((row) => {
    const top = row * rowHeight;
    return [
      { x: 16, y: top + 16, width: 90, height: 120, radius: 8 },
      line(top + 20, 0.9, 16),
      line(top + 50, 0.6),
      line(top + 76, 0.7),
    ];
  });
}

/** Where a list of items or orders will stand, each with its photo. */
export function PhotoRowsSkeleton() {
  const { width } = useWindowSize();
  return <Skeleton width={width} height={5 * rowHeight} shapes={shapesIn(width)} />;
}
