import { Skeleton, type SkeletonProps, type SkeletonShape } from '#/components/skeleton';
import { useWindowSize } from '#/platform/window-size';

const skeleton = (height: number, shapesIn: (width: number) => SkeletonShape[]) =>
  function ContentLoader(props: Partial<SkeletonProps>) {
    const { width } = useWindowSize();
    return <Skeleton width={width} height={height} {...props} shapes={shapesIn(width)} />;
  };

const label = { width: 70, height: 10, radius: 5 };
/** A row of circles over their names. */
const circles = (top: number): SkeletonShape[] =>
  [60, 150, 240, 330, 420].flatMap((centre) => [
    { x: centre - 30, y: top, width: 60, height: 60, radius: 30 },
    { x: centre - 35, y: top + 80, ...label },
  ]);
/** The categories, the banner and the brands. */
export const CatAndBrandContentLoader = skeleton(500, (width) => [
  ...circles(0),
  { x: 0, y: 110, width, height: 200 },
  { x: 10, y: 340, width: 120, height: 10, radius: 5 },
  ...circles(370),
]);

/** Four cards over the button that lists them all. */
export const LatestContentLoader = skeleton(610, (width) => [
  ...[20, 280].flatMap((y) =>
    [10, 0.45 * width + 20].map((x) => ({ x, y, width: 0.45 * width, height: 250 })),
  ),
  { x: 10, y: 545, width: 0.95 * width, height: 50 },
]);

/** Two cards with their texts. */
export const ProductContentLoader = skeleton(380, (width) =>
  [10, 0.6 * width + 30].flatMap((x) => [
    { x, y: 20, width: 0.6 * width, height: 280 },
    { x, y: 310, width: 100, height: 10 },
    { x, y: 330, width: 200, height: 10 },
    { x, y: 350, width: 100, height: 10 },
  ]),
);

/** Three small cards. */
export const RecommendedContentLoader = skeleton(180, (width) =>
  [10, 0.3 * width + 20, 0.6 * width + 30].map((x) => ({ x, y: 20, width: 0.3 * width, height: 150 })),
);
