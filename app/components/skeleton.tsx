import { StyleSheet, View } from 'react-native';
import { Shimmer } from './shimmer';
import type { SkeletonProps, SkeletonShape } from './skeleton-props';

export type { SkeletonProps, SkeletonShape } from './skeleton-props';

/** Grey shapes that shimmer where content will appear. */
export function Skeleton({
  shapes,
  width,
  height,
  viewBox = [width, height],
  backgroundColor = '#f3f3f3',
  foregroundColor = '#ecebeb',
  speed = 2,
  style,
}: SkeletonProps & { shapes: readonly SkeletonShape[] }) {
  const scale = Math.min(width / viewBox[0], height / viewBox[1]);
  return (
    <View aria-hidden style={[styles.frame, { width, height }, style]}>
      {shapes.map((shape, index) => (
        <View
          key={index}
          style={[
            styles.shape,
            {
              start: shape.x * scale,
              top: shape.y * scale,
              width: shape.width * scale,
              height: shape.height * scale,
              borderRadius: (shape.radius ?? 0) * scale,
              backgroundColor,
            },
          ]}
        >
          {/* Every shape shows its part of one band, which is as wide as the skeleton. */}
          <View style={[styles.track, { start: -shape.x * scale, width }]}>
            <Shimmer color={foregroundColor} edgeColor={backgroundColor} width={width} speed={speed} />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  shape: { position: 'absolute', overflow: 'hidden' },
  track: { position: 'absolute', top: 0, bottom: 0 },
});
