import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/colors';

interface VarkooDividerProps {
  /** Draws a hairline instead of a bar. */
  small?: boolean;
  noMargin?: boolean;
  marginStyle?: StyleProp<ViewStyle>;
}

export function VarkooDivider({ small, noMargin, marginStyle }: VarkooDividerProps) {
  return <View style={[styles.bar, small && styles.small, noMargin && styles.noMargin, marginStyle]} />;
}

const styles = StyleSheet.create({
  bar: { height: 10, marginVertical: 20, backgroundColor: Colors.lightGrey },
  small: { height: 1 },
  noMargin: { marginVertical: 0 },
});
