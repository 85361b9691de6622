import { Skeleton, type SkeletonShape } from '#/components/skeleton';
import { useWindowSize } from '#/platform/window-size';

const cardHeight = 116;

/** Where the tickets will stand. */
export function TicketsSkeleton() {
  const width = useWindowSize().width - 40;
  const line = (y: number, share: number, height = 12): SkeletonShape => ({
    x: 0,
    y,
    width: width * share,
    height,
    radius: 4,
  });
  const shapes = [0, 1, 2, 3].flatMap((row) => {
    const top = row * cardHeight;
    return [line(top + 16, 0.2), line(top + 40, 0.7, 16), line(top + 66, 0.9)];
  });
  return <Skeleton width={width} height={4 * cardHeight} shapes={shapes} />;
}
