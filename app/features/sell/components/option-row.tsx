import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { T } from '#/components/basic';
import type { TProps } from '#/components/text';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface OptionRowProps extends Pick<TProps, 'title' | 'intlType' | 'isPlain' | 'color' | 'textStyle'> {
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** One of several things to choose, by its name. */
export const OptionRow = ({ style, onPress, textStyle, ...text }: OptionRowProps) => (
  <Pressable
    role="button"
    style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    onPress={onPress}
  >
    <T {...text} textStyle={[Typography.style.standardU(), textStyle]} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    justifyContent: 'center',
    minHeight: 52,
    paddingVertical: 12,
    paddingHorizontal: 10,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { opacity: 0.6 },
});
