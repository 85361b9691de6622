import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import type { CategoryNodeRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface CategorySecondLevelProps {
  data: CategoryNodeRecord;
  index: number;
  /** Of the row that is open. */
  secondLevelIndex: number;
  /** Called for a category without sub-categories. A row with sub-categories stands in a button that unfolds it. */
  onPress?: () => void;
}

export function CategorySecondLevel({ data, index, secondLevelIndex, onPress }: CategorySecondLevelProps) {
  const name = <T title={data.data.name} isPlain textStyle={[Typography.style.standardU(), styles.name]} />;
  if (!data.hasChilds) {
    return (
      <Pressable role="button" style={styles.row} onPress={onPress}>
        {name}
      </Pressable>
    );
  }
  return (
    <View style={styles.row}>
      {name}
      <Ionicons
        aria-hidden
        name={index === secondLevelIndex ? 'caret-up' : 'caret-down'}
        size={14}
        color={Colors.iconGrey}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    gap: 12,
    minHeight: 54,
    paddingHorizontal: 14,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  name: { flexShrink: 1 },
});
