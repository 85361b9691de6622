import { Skeleton, type SkeletonShape } from '#/components/skeleton';
import { useWindowSize } from '#/platform/window-size';
import { AnimatedSkeleton } from './animated-skeleton';

const product: SkeletonShape[] = [
  { x: 9, y: 16, width: 109, height: 114, radius: 8 },
  { x: 144, y: 36, width: 138, height: 20, radius: 4 },
  { x: 143, y: 67, width: 140, height: 20, radius: 4 },
  { x: 144, y: 102, width: 91, height: 18, radius: 4 },
];

/** The rest of the page, as lines of text that begin further in each time. */
const lines: SkeletonShape[] = [
  [0, 250],
  [20, 180],
  [20, 220],
  [20, 140],
  [0, 200],
  [0, 120],
].map(([inset, length], row) => ({ x: 9 + inset, y: 8 + 32 * row, width: length, height: 14, radius: 7 }));

/** Stands for the checkout while it loads. */
export function Checkout() {
  const { width } = useWindowSize();
  return (
    <AnimatedSkeleton>
      <Skeleton width={width} height={0.4 * width} viewBox={[400, 160]} shapes={product} />
      <Skeleton width={width} height={0.5 * width} viewBox={[400, 200]} shapes={lines} />
    </AnimatedSkeleton>
  );
}
