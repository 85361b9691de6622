import { View, type ViewProps, type ViewStyle } from 'react-native';
import { isRTL } from '#/platform/direction';

/** Lays a list's columns out from the right in Arabic. The list leaves that to phones, and browsers don't do it. */
function MirroredCell({ style, ...rest }: ViewProps & { style?: ViewStyle }) {
  return <View {...rest} style={{ ...style, left: undefined, right: style?.left }} />;
}
export const ListCell = isRTL() ? MirroredCell : undefined;
