import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { Colors, quietTextColor } from '#/theme/colors';

interface ProductAttributeProps {
  /** A key of the "product" dictionary, or the name that the marketplace gives the attribute. */
  title: string;
  value?: string;
  isLastItem?: boolean;
}

export const ProductAttribute = ({ title, value, isLastItem }: ProductAttributeProps) => (
  <View style={[styles.row, isLastItem && styles.lastRow]}>
    <T title={title} intlType="product" color={quietTextColor} textStyle={styles.title} />
    <T title={value} isPlain textStyle={styles.value} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 15,
    borderBottomWidth: 1,
    borderColor: Colors.lightGrey,
  },
  lastRow: { borderBottomWidth: 0 },
  // Without a least width of their own, a long word breaks before it pushes the other text away.
  title: { flex: 2, minWidth: 0 },
  value: { flex: 3, minWidth: 0 },
});
