import { StyleSheet, View } from 'react-native';
import { Amount } from '#/components/amount';
import { ProductImageOptimized, T } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import type { ProductRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** The item that a rating or a return is about. */
export function ProductWithTitleAndPrice({ data }: { data: ProductRecord }) {
  const [picture] = itemsOf(data.images);
  return (
    <View style={styles.row}>
      <ProductImageOptimized key={picture} url={picture} isThumb useFallback style={styles.picture} />
      <View style={styles.texts}>
        <T isPlain title={data.title} numberOfLines={1} textStyle={Typography.style.standardBold()} />
        <Amount price={data.salePrice} currencyCode={data.currency} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowStart, gap: 16, padding: 20 },
  picture: { width: 120, height: 120, borderRadius: 8, backgroundColor: Colors.lightGrey },
  texts: { flex: 1, gap: 6 },
});
