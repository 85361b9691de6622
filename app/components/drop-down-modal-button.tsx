import { Pressable, StyleSheet, type PressableProps } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T } from './text';

interface DropDownModalButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  /** A key of the dictionary. */
  title: string;
}

/** A row that looks like a closed dropdown. */
export function DropDownModalButton({ title, ...rest }: DropDownModalButtonProps) {
  return (
    <Pressable role="button" {...rest} style={styles.row}>
      <T title={title} textStyle={Typography.style.standardU()} />
      <Ionicons aria-hidden name="chevron-down-sharp" size={20} color={Colors.textColor} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    minHeight: 44,
    paddingVertical: 10,
    marginBottom: 15,
    marginHorizontal: 10,
    borderBottomWidth: 1,
    borderColor: Colors.disabledGrey,
  },
});
