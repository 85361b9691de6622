import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface ItemActionProps {
  /** A key of the namespace "myitems". */
  title: string;
  icon: ComponentProps<typeof Ionicons>['name'];
  /** What can't be undone is red. */
  isDanger?: boolean;
  onPress: () => void;
}

/** One thing that a seller can do with an item, in the item's sheet. */
export function ItemAction({ title, icon, isDanger, onPress }: ItemActionProps) {
  const color = isDanger ? Colors.dangerRed : Colors.textColor;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Ionicons aria-hidden name={icon} size={24} color={color} />
      <T
        title={title}
        intlType="myitems"
        color={color}
        textStyle={[Typography.style.standardU(), styles.title]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowStart,
    gap: 16,
    paddingVertical: 20,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { opacity: 0.6 },
  title: { flexShrink: 1, textTransform: 'capitalize' },
});
