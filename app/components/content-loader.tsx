import { Skeleton, type SkeletonProps } from './skeleton';

const lines = [
  { x: -2, y: 28, width: 410, height: 6, radius: 3 },
  { x: -1, y: 45, width: 380, height: 6, radius: 3 },
  { x: 103, y: 62, width: 178, height: 6, radius: 3 },
  { x: 0, y: 29, width: 407, height: 24 },
];

export function ItemSpecsLoader(props: Partial<SkeletonProps>) {
  return <Skeleton width={476} height={124} viewBox={[476, 124]} {...props} shapes={lines} />;
}
