import { ScrollView, StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { Image, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { ProductWithTitleAndPrice } from '#/components/composite';
import { itemsOf } from '#/core/base/items-of';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { ReturnReason } from '#/features/purchases/components/return-reason';
import { PriceLine } from '#/features/checkout/components/price-line';
import { Section } from '#/features/checkout/components/section';
import { useMoney } from '#/features/checkout/components/use-money';
import { returnRefundDetailReducer } from '#/features/purchases/state/return-refund-detail-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** How far the return of an item is, and what the buyer has said about it. */
export default function ReturnRefundDetailScreen() {
  useSlice('returnRefundDetail', returnRefundDetailReducer);
  const { data: order } = useRoute<RouteProp<MainRoutes, 'ReturnRefundDetail'>>().params;
  const { money } = useMoney(order.currency);
  const statuses = useTranslation('statuses');
  const product = order.productDetails;
  const request = itemsOf(order.returns).at(0);
  // An offer or a coupon can have made the order cheaper than the item.
  const refund = money(order.price ?? product?.salePrice);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView contentContainerStyle={styles.sections}>
        <View style={styles.status}>
          <T
            title="status_v"
            intlType="product"
            value={statuses(request?.status)}
            textStyle={[Typography.style.standardBold(), styles.words]}
          />
          {request?.status === 'approved' && (
            <T title="please_keep_the_order_ready" intlType="product" color={quietTextColor} />
          )}
        </View>
        {product && <ProductWithTitleAndPrice data={product} />}
        <VarkooDivider noMargin marginStyle={styles.firstDivider} />
        <Section title="return_refund_reason">
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.photos}>
            {itemsOf(request?.attachments).map((photo) => (
              <Image key={photo} source={photo} style={styles.photo} />
            ))}
          </ScrollView>
          <ReturnReason reason={request?.reason} />
        </Section>
        <View style={styles.comment}>
          <Section title="comments_from_buyer">
            <T isPlain title={request?.comment} />
          </Section>
        </View>
        <VarkooDivider />
        <Section>
          <PriceLine title="order_total" amount={refund} />
          <PriceLine title="refund_amount" amount={refund} textStyle={Typography.style.standardBold()} />
        </Section>
        <VarkooDivider />
      </ScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  sections: { paddingBottom: 24 },
  status: { gap: 6, paddingHorizontal: 20, paddingTop: 20 },
  words: { textTransform: 'capitalize' },
  firstDivider: { marginBottom: 20 },
  photos: { gap: 12, paddingBottom: 12 },
  photo: { width: 120, height: 120, borderRadius: 8, backgroundColor: Colors.lightGrey },
  comment: { marginTop: 20 },
});
