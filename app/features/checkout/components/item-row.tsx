import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProductImageOptimized, T } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import type { ProductRecord } from '#/core/records';
import { Prices } from '#/features/product/components/product-price';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface ItemRowProps {
  data: ProductRecord;
  /** Stands below the price. */
  children?: ReactNode;
}

/** What is being bought, or has been: its picture, its names and its price. */
export function ItemRow({ data, children }: ItemRowProps) {
  const { title, autoTitle, brand } = data;
  const [picture] = itemsOf(data.images);
  return (
    <View style={styles.row}>
      <ProductImageOptimized key={picture} url={picture} isThumb useFallback style={styles.picture} />
      <View style={styles.texts}>
        <T isPlain title={title} numberOfLines={1} textStyle={Typography.style.standardBold()} />
        {autoTitle ? <T isPlain title={autoTitle} numberOfLines={1} color={quietTextColor} /> : null}
        {brand ? <T isPlain title={brand.name} numberOfLines={1} color={quietTextColor} /> : null}
        <Prices inRow product={data} formerColor={Colors.linkColor} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  picture: { width: 120, height: 120, borderRadius: 8, backgroundColor: Colors.lightGrey },
  texts: { flex: 1, justifyContent: 'center', gap: 6 },
});
