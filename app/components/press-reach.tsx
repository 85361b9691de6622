import { View } from 'react-native';

/**
 * Makes the area larger in which a small control can be pressed: a fingertip needs 44 points, and browsers ignore
 * `hitSlop`. Put it into the control as its last child.
 */
export const PressReach = ({ by, aside = by }: { by: number; aside?: number }) => (
  <View style={{ position: 'absolute', top: -by, bottom: -by, start: -aside, end: -aside }} />
);
