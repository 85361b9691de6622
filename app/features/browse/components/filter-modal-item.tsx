import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface FilterModalItemProps {
  /** A name that the marketplace sent. */
  title: string;
  isChecked?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A row that is marked and unmarked. */
export const FilterModalItem = ({
  title,
  isChecked = false,
  onPress,
  containerStyle,
}: FilterModalItemProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isChecked}
    style={({ pressed }) => [styles.row, pressed && styles.pressed, containerStyle]}
    onPress={onPress}
  >
    <T
      title={title}
      isPlain
      color={isChecked ? Colors.primaryColor : Colors.textColor}
      textStyle={[Typography.style.subTextU(), styles.title]}
    />
    {isChecked && <Ionicons aria-hidden name="checkmark" size={16} color={Colors.primaryColor} />}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { backgroundColor: Colors.lightGrey },
  title: { flex: 1 },
});
