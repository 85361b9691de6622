import type { StyleProp, ViewStyle } from 'react-native';

export interface SkeletonShape {
  /** The distance from the side where lines of text start. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** The radius of the corners; half the width makes a circle. */
  radius?: number;
}

export interface SkeletonProps {
  width: number;
  height: number;
  /** The size for which the shapes were drawn, if the skeleton is drawn in another one. */
  viewBox?: readonly [width: number, height: number];
  backgroundColor?: string;
  /** The colour of the band that runs over the shapes. */
  foregroundColor?: string;
  /** How many seconds the band takes to run over the shapes. */
  speed?: number;
  style?: StyleProp<ViewStyle>;
}
