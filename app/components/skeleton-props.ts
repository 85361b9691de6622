import type { StyleProp, ViewStyle } from 'react-native';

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
