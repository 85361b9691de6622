import { View, type ViewProps, type ViewStyle } from 'react-native';
import { isRTL } from '#/platform/direction';

/** Places a list's cells from the right where that is the start, which the list itself leaves to phones. */
function MirroredCell({ style, ...rest }: ViewProps & { style?: ViewStyle }) {
  return <View {...rest} style={{ ...style, left: undefined, right: style?.left }} />;
}
export const ListCell = isRTL() ? MirroredCell : undefined;
