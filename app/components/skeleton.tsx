import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Shimmer } from './shimmer';

export interface SkeletonShape {
  /** From the side where lines of text start. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Half the width makes a circle. */
  radius?: number;
}

export interface SkeletonProps {
  width: number;
  height: number;
  /** The width and height that the shapes are drawn for, where they differ from the skeleton's own. */
  viewBox?: readonly [width: number, height: number];
  backgroundColor?: string;
  /** The colour of the band that runs over the shapes. */
  foregroundColor?: string;
  /** Seconds that the band takes. */
  speed?: number;
  style?: StyleProp<ViewStyle>;
}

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
