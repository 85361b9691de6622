import { View } from 'react-native';
import { isRTL } from '#/platform/direction';
import { Shimmer } from './shimmer';
import type { SkeletonProps, SkeletonShape } from './skeleton-props';

export type { SkeletonProps, SkeletonShape } from './skeleton-props';

/** An SVG mask of the shapes: only what lies under them stays visible. */
function cutOut(shapes: readonly SkeletonShape[], width: number, height: number) {
  const rectangles = shapes.map((shape) => {
    const x = isRTL() ? width - shape.x - shape.width : shape.x;
    return `<rect x="${x}" y="${shape.y}" width="${shape.width}" height="${shape.height}" rx="${shape.radius ?? 0}"/>`;
  });
  const start = isRTL() ? 'xMax' : 'xMin';
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" preserveAspectRatio="${start}YMin">${rectangles.join('')}</svg>`;
  return `url("data:image/svg+xml,${encodeURIComponent(picture)}") 0 0 / 100% 100%`;
}

/** Draws one band behind a mask of all shapes. Browsers do that much sooner than a band for each shape. */
export function Skeleton({
  shapes,
  width,
  height,
  viewBox: [shapesWidth, shapesHeight] = [width, height],
  backgroundColor = '#f3f3f3',
  foregroundColor = '#ecebeb',
  speed = 2,
  style,
}: SkeletonProps & { shapes: readonly SkeletonShape[] }) {
  return (
    <View aria-hidden style={[{ width, height }, style]}>
      <div
        style={{
          position: 'relative',
          height: '100%',
          overflow: 'hidden',
          backgroundColor,
          mask: cutOut(shapes, shapesWidth, shapesHeight),
        }}
      >
        <Shimmer color={foregroundColor} edgeColor={backgroundColor} width={width} speed={speed} />
      </div>
    </View>
  );
}
