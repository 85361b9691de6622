import { Pressable, StyleSheet, View } from 'react-native';
import { Amount } from '#/components/amount';
import { ProductImageOptimized, T } from '#/components/basic';
import { ForwardChevron } from '#/components/forward-chevron';
import { itemsOf } from '#/core/base/items-of';
import { useLocalDate } from '#/core/local-date';
import type { OrderRecord } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface MyItemsSoldCardProps {
  item: OrderRecord;
  selectItem?: (order: OrderRecord) => void;
  /** The card stands at the top of the order's own page. */
  orderDetail?: boolean;
}

/** What somebody has ordered from the seller. */
export function MyItemsSoldCard({ item, selectItem, orderDetail = false }: MyItemsSoldCardProps) {
  const product = item.productDetails;
  const [picture] = itemsOf(product?.images);
  const paid = useLocalDate()(item.paidDate).format('numeric-uk');
  const paidOn = item.paidDate ? paid : '';
  const method = product?.shippingMethod?.name ?? '';
  const isReturned = itemsOf(item.returns).at(0)?.status === 'approved';
  return (
    <Pressable
      role={orderDetail ? undefined : 'button'}
      disabled={orderDetail}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => selectItem?.(item)}
    >
      <ProductImageOptimized
        key={picture}
        url={picture}
        isThumb
        useFallback
        style={[styles.picture, orderDetail && styles.largePicture]}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <T
            isPlain
            title={product?.title}
            numberOfLines={2}
            textStyle={[Typography.style.standardBold(), styles.title]}
          />
          {!orderDetail && <ForwardChevron color={quietTextColor} />}
        </View>
        {item.price !== undefined && <Amount price={item.price} currencyCode={item.currency} withCode />}
        <T
          title={isReturned ? 'status_return_approved' : 'status'}
          intlType="myitems"
          value={item.status}
          textStyle={styles.words}
        />
        <T title="order_id" intlType="myitems" value={item.orderNumber} />
        <T
          isPlain
          title={orderDetail ? method : [paidOn, method].filter(Boolean).join(' | ')}
          color={quietTextColor}
        />
        {orderDetail && <T title="received" intlType="myitems" value={paidOn} color={quietTextColor} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, minHeight: 162, padding: 16 },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  picture: {
    width: '33%',
    maxWidth: 150,
    minHeight: 130,
    borderRadius: 8,
    backgroundColor: Colors.lightGrey,
  },
  largePicture: { width: '40%', maxWidth: 180 },
  texts: { flex: 1, gap: 6 },
  head: { flexDirection: 'row', gap: 8 },
  title: { flex: 1 },
  words: { textTransform: 'capitalize' },
});
