import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import EvilIcons from '@expo/vector-icons/EvilIcons';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T } from './text';

interface FormModalPickerProps extends Omit<PressableProps, 'style' | 'children'> {
  /** A key of the dictionary, shown while nothing is chosen. */
  title: string;
  /** The text of the chosen entry. */
  selectedValue?: string | null;
  pickerStyle?: StyleProp<ViewStyle>;
}

/** A field whose choices open on a screen or sheet of the caller. */
export function FormModalPicker({ title, selectedValue, pickerStyle, ...rest }: FormModalPickerProps) {
  return (
    <Pressable role="button" {...rest} style={[styles.row, pickerStyle]}>
      <T
        title={selectedValue || title}
        isPlain={Boolean(selectedValue)}
        textStyle={[Typography.style.standardU(), styles.text, !selectedValue && styles.title]}
      />
      <EvilIcons aria-hidden name="chevron-down" size={25} color={Colors.textColor} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, minHeight: 46, borderBottomWidth: 1, borderColor: Colors.darkBlue },
  text: { flexShrink: 1 },
  title: { textTransform: 'capitalize' },
});
