import { Skeleton, type SkeletonShape } from '#/components/skeleton';
import { useWindowSize } from '#/platform/window-size';
import { cardRatio } from './product-picture';

const margin = 10;

/** Cards in two columns that fill the window. */
export function ProductListSkeleton() {
  const { width, height } = useWindowSize();
  const cardWidth = width / 2 - 2 * margin;
  const pictureHeight = cardWidth / cardRatio;
  const rowHeight = pictureHeight + 80;
  const rows = Math.ceil(height / rowHeight);

  const card = (column: number, row: number): SkeletonShape[] => {
    const x = margin + (column * width) / 2;
    const y = margin + row * rowHeight;
    return [
      { x, y, width: cardWidth, height: pictureHeight, radius: 10 },
      { x, y: y + pictureHeight + 12, width: cardWidth * 0.6, height: 12, radius: 4 },
      { x, y: y + pictureHeight + 32, width: cardWidth * 0.4, height: 14, radius: 4 },
    ];
  };
  const shapes = Array.from({ length: rows }, (_, row) => [...card(0, row), ...card(1, row)]).flat();
  return <Skeleton width={width} height={rows * rowHeight} shapes={shapes} />;
}
