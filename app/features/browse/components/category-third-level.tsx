import { Pressable, StyleSheet } from 'react-native';
import { T } from '#/components/basic';
import type { CategoryNodeRecord } from '#/core/records';
import { Colors } from '#/theme/colors';

interface CategoryThirdLevelProps {
  data: CategoryNodeRecord;
  index?: number;
  /** Stands for the whole of the category above. */
  isViewAll?: boolean;
  onPress: () => void;
}

export const CategoryThirdLevel = ({ data, isViewAll = false, onPress }: CategoryThirdLevelProps) => (
  <Pressable role="button" style={styles.row} onPress={onPress}>
    {isViewAll ? (
      <T title="view_all" color={Colors.primaryColor} textStyle={styles.viewAll} />
    ) : (
      <T title={data.data.name} isPlain />
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingStart: 34,
    paddingEnd: 14,
    backgroundColor: Colors.lightGrey,
  },
  viewAll: { textTransform: 'capitalize' },
});
