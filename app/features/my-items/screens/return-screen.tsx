import { ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { Image, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { FormErrorMessage } from '#/components/composite';
import { itemsOf } from '#/core/base/items-of';
import type { MyItemsRoutes } from '#/core/navigation/route-params';
import { ReturnReason } from '#/features/purchases/components/return-reason';
import { AbsentRecord } from '#/features/my-items/components/absent-record';
import { useNamedOrder } from '#/features/my-items/components/orders/use-named-order';
import { orderDetailsStateSelector } from '#/features/my-items/state/order-details-selectors';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** Why a buyer has returned an item of the seller. */
export default function ReturnDetails() {
  const { order, link } = useNamedOrder(useRoute<RouteProp<MyItemsRoutes, 'ReturnDetails'>>().params);
  const { orderReturnErrorMessage } = useSelector(orderDetailsStateSelector);
  if (!order) return <AbsentRecord link={link} unknown="unknown_order" />;

  const request = itemsOf(order.returns).at(0);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.status}>
          <Ionicons aria-hidden name="time-outline" size={24} color={Colors.textColor} />
          <T
            title="returned"
            intlType="myitems"
            value={request?.status ?? ''}
            textStyle={[Typography.style.standardBold(), styles.words]}
          />
        </View>
        <VarkooDivider noMargin />
        <View style={styles.part}>
          <Heading title="return_attachment" />
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.photos}>
            {itemsOf(request?.attachments).map((photo) => (
              <Image key={photo} source={photo} style={styles.photo} />
            ))}
          </ScrollView>
        </View>
        <View style={styles.part}>
          <Heading title="return_reason" />
          <ReturnReason reason={request?.reason} />
        </View>
        <Words title="admin_notes" words={request?.reviewNote} />
        <Words title="customer_comments" words={request?.comment} />
        {orderReturnErrorMessage && <FormErrorMessage errorMessage={orderReturnErrorMessage} />}
      </ScrollView>
    </ScrolledContainer>
  );
}

const Heading = ({ title }: { title: string }) => (
  <T
    role="heading"
    title={title}
    intlType="myitems"
    textStyle={[Typography.style.standardBold(), styles.words]}
  />
);

const Words = ({ title, words }: { title: string; words?: string }) => (
  <View style={styles.part}>
    <Heading title={title} />
    <T isPlain title={words} />
  </View>
);

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  content: { gap: 20, paddingBottom: 24 },
  status: { ...Mixins.rowStart, gap: 10, paddingHorizontal: 20, paddingTop: 20 },
  words: { textTransform: 'capitalize' },
  part: { gap: 6, paddingHorizontal: 20 },
  photos: { gap: 12 },
  photo: { width: 150, height: 150, borderRadius: 8, backgroundColor: Colors.lightGrey },
});
