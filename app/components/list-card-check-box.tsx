import { Pressable, StyleSheet, type PressableProps } from 'react-native';
import Feather from '@expo/vector-icons/Feather';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T } from './text';

interface ListCardCheckBoxProps extends Omit<PressableProps, 'children' | 'style'> {
  /** A key of the dictionary. */
  title: string;
  selected?: boolean;
}

export function ListCardCheckBox({ title, selected = false, ...rest }: ListCardCheckBoxProps) {
  return (
    <Pressable role="checkbox" aria-checked={selected} {...rest} style={styles.row}>
      <T title={title} textStyle={[Typography.style.standardU(), styles.title]} />
      <Feather
        aria-hidden
        name="check-circle"
        size={20}
        color={selected ? Colors.primaryColor : Colors.disabledGrey}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    minHeight: 44,
    padding: 10,
    marginBottom: 10,
    backgroundColor: Colors.lightGrey,
    borderBottomWidth: 1,
    borderColor: Colors.background,
  },
  title: { flexShrink: 1, textTransform: 'capitalize' },
});
