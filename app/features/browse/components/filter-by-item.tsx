import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { T } from '#/components/basic';
import { ForwardChevron } from '#/components/forward-chevron';
import type { Named } from '#/core/records';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { ChoiceCount } from './choice-count';

interface FilterByItemProps {
  /** A key of the dictionary. */
  title: string;
  intlType?: LookupOptions['ns'];
  selectedItems?: Named[];
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Something to filter by: what is chosen of it, and the way to choose. */
export function FilterByItem({
  title,
  intlType,
  selectedItems = [],
  onPress,
  containerStyle,
}: FilterByItemProps) {
  const t = useTranslation(intlType);
  const separator = useTranslation()('list_separator');
  const names = selectedItems.map(({ name }) => name).join(separator);
  return (
    <Pressable
      role="button"
      aria-label={names ? `${t(title)}: ${names}` : t(title)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, containerStyle]}
      onPress={onPress}
    >
      <T
        title={title}
        intlType={intlType}
        color={Colors.black}
        textStyle={[Typography.style.subTextU(), styles.title]}
      />
      <View style={styles.chosen}>
        <T title={names} isPlain numberOfLines={1} color={Colors.primaryColor} textStyle={styles.names} />
        {/* Names that do not fit are cut, so their number is shown too. */}
        {selectedItems.length > 1 && <ChoiceCount count={selectedItems.length} />}
        <ForwardChevron size={16} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    minHeight: 58,
    paddingHorizontal: 10,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { backgroundColor: Colors.lightGrey },
  title: { flex: 2 },
  chosen: { ...Mixins.rowStart, flex: 3, justifyContent: 'flex-end', gap: 6 },
  names: { flexShrink: 1 },
});
