import { View } from 'react-native';

/**
 * Makes the area larger in which a small control can be pressed: a fingertip needs 44 points, and browsers ignore
 * `hitSlop`. Put it into the control as its last child.
 */
export const PressReach = ({ by, aside = by }: { by: number; aside?: number }) => (
  <View
    // React Native makes no view of one that draws nothing, and only a view can be pressed.
    collapsable={false}
    style={{ position: 'absolute', top: -by, bottom: -by, start: -aside, end: -aside }}
  />
);
