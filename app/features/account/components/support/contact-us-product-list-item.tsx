import { Pressable, StyleSheet, View } from 'react-native';
import { ProductImageOptimized, T } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import { useLocalDate } from '#/core/local-date';
import type { OrderRecord } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface ContactUsProductListItemProps {
  order: OrderRecord;
  selectOrderHandler: () => void;
}

/** One of the user's orders, for a ticket to be about. */
export function ContactUsProductListItem({
  order: { orderNumber, date, productDetails },
  selectOrderHandler,
}: ContactUsProductListItemProps) {
  const ordered = useLocalDate()(date);
  const cover = itemsOf(productDetails?.images)[0];
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={selectOrderHandler}
    >
      <ProductImageOptimized key={cover} url={cover} isResize useFallback style={styles.picture} />
      <View style={styles.texts}>
        <T isPlain title={`#${orderNumber ?? ''}`} size={12} color={Colors.primaryColor} />
        <T isPlain title={productDetails?.title} textStyle={Typography.style.subTextBold()} />
        <T isPlain title={productDetails?.description} numberOfLines={2} color={quietTextColor} />
        <T
          isDate
          title={ordered.format('{date} {month-short}, {year} | {hour}:{minute-pad} {ampm}')}
          size={12}
          color={quietTextColor}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 14,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  picture: { width: 90, height: 110, borderRadius: 8, backgroundColor: Colors.lightGrey },
  texts: { flex: 1, gap: 4 },
});
