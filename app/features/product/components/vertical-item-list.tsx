import { StyleSheet, View } from 'react-native';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { Button, ProductImageOptimized, T } from '#/components/basic';
import type { Id } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface VerticalItemListProps {
  heading: string;
  data: { id: Id; title: string; images?: string[]; price: string; mrp: string }[];
}

/** Items under each other, with a former price where they have one. */
export const VerticalItemList = ({ heading, data }: VerticalItemListProps) => (
  <View style={styles.list}>
    <T title={heading} textStyle={Typography.style.header1()} />
    {data.map(({ id, title, images, price, mrp }) => (
      <View key={id} style={styles.row}>
        <ProductImageOptimized url={images?.[0]} isThumb useFallback style={styles.picture} />
        <View style={styles.texts}>
          <T title={title} isPlain numberOfLines={2} />
          <T title={price} isPlain textStyle={Typography.weights.boldU()} />
          {mrp !== '' && <T title={mrp} isPlain color={quietTextColor} textStyle={styles.former} />}
        </View>
        <SimpleLineIcons aria-hidden name="heart" size={20} color={Colors.iconGrey} />
      </View>
    ))}
    <Button title="view_all" outline />
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12, padding: 10 },
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: 92, height: 110, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
  former: { textDecorationLine: 'line-through' },
});
