import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T } from './text';

interface SortByItemProps {
  /** A key of the dictionary, or a text as it is: a year. */
  title: string;
  intlType?: LookupOptions['ns'];
  isChecked?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An option to sort or filter by. The caller says whether it is checked. */
export function SortByItem({ title, intlType, isChecked = false, onPress, containerStyle }: SortByItemProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChecked}
      style={[styles.row, containerStyle]}
      onPress={onPress}
    >
      <T
        title={title}
        intlType={intlType}
        color={Colors.black}
        textStyle={[Typography.style.subTextU(), styles.title]}
      />
      <View style={[styles.mark, isChecked && styles.checked]}>
        {isChecked && <Ionicons aria-hidden name="checkmark" size={12} color={Colors.white} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, paddingHorizontal: 10 },
  title: { flexShrink: 1, paddingVertical: 20 },
  mark: {
    ...Mixins.rowCenter,
    width: 16,
    height: 16,
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: Colors.visibleColor,
  },
  checked: { borderColor: Colors.primaryColor, backgroundColor: Colors.primaryColor },
});
