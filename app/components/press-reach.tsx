import { View } from 'react-native';

/**
 * Lets a small control be pressed beside it as well: stands in it as its last child. Browsers know no `hitSlop`, and a
 * fingertip needs 44 points.
 */
export const PressReach = ({ by, aside = by }: { by: number; aside?: number }) => (
  <View style={{ position: 'absolute', top: -by, bottom: -by, start: -aside, end: -aside }} />
);
