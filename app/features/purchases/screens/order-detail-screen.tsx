import { useEffectEvent, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Loader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { FailureNote, SliceMessage } from '#/components/composite';
import {
  DeliveryDetail,
  DownloadInvoice,
  OrderSummary,
  PaymentDetails,
  ReturnProductModal,
  ShippingDetails,
  Tracking,
} from '#/components/feature';
import { RefreshControl } from '#/components/refresh-control';
import { useHeaderMenu } from '#/components/use-header-menu';
import { shortAbsence, useRenewal } from '#/components/use-renewal';
import { itemsOf } from '#/core/base/items-of';
import type { StoreState } from '#/core/base/selectors';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { Id, OrderRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { RateSellerButton } from '#/features/purchases/components/rate-seller-button';
import { UnknownOrder } from '#/features/purchases/components/unknown-order';
import {
  orderDetailRootSelector,
  orderDetailStateSelector,
} from '#/features/purchases/state/order-detail-selectors';
import { OrderDetailActions, orderDetailReducer } from '#/features/purchases/state/order-detail-slice';
import { isReturnable, isUnrated } from '#/features/purchases/state/order-rules';

/** Loads the order each time the screen comes to the front, since another order's screen may have used the slice. */
function useOpenOrder(orderId: Id) {
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const isFocused = useIsFocused();
  const load = () => dispatch(OrderDetailActions.orderDetailRequest(orderId));
  const open = useEffectEvent(load);
  useLayoutEffect(() => {
    if (isFocused) open();
  }, [isFocused, orderId]);
  useRenewal(shortAbsence, () => isFocused && dispatch(OrderDetailActions.orderDetailRequest(orderId, true)));

  const close = useEffectEvent(() => {
    if (orderDetailRootSelector(store.getState()).orderId === orderId) {
      dispatch(OrderDetailActions.resetOrderDetail());
    }
  });
  useLayoutEffect(() => () => close(), []);
  return load;
}

/** One of the user's purchases: where it is, what it cost, and what can still be done about it. */
export default function OrderDetailScreen() {
  useSlice('orderDetail', orderDetailReducer);
  const { orderId } = useRoute<RouteProp<MainRoutes, 'OrderDetail'>>().params;
  const detail = useSelector(orderDetailStateSelector);
  const load = useOpenOrder(orderId);
  const order = detail.orderId === orderId ? detail.orderData : null;
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {order && <Order order={order} orderId={orderId} reload={load} />}
      {!order && detail.hasFailed && <FailureNote onRetry={load} />}
      {!order && detail.isUnknown && <UnknownOrder />}
      <SliceMessage slice={orderDetailRootSelector} reset={OrderDetailActions.resetMessage} />
      <Loader isVisible={detail.isLoading} />
    </ScrolledContainer>
  );
}

function Order({ order, orderId, reload }: { order: OrderRecord; orderId: Id; reload: () => void }) {
  const menu = useHeaderMenu(isReturnable(order));
  const { productDetails, status, paymentTransaction } = order;
  return (
    <ScrollView
      contentContainerStyle={styles.sections}
      refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
    >
      <DownloadInvoice data={order} />
      <VarkooDivider noMargin marginStyle={styles.firstDivider} />
      {productDetails && (
        <>
          <DeliveryDetail data={productDetails} freeShipping={order.freeShipping} status={status} />
          <VarkooDivider />
        </>
      )}
      <ShippingDetails data={order.shippingAddress} title="shipping_details" />
      <VarkooDivider />
      {status && status !== 'unpaid' && (
        <>
          <Tracking data={order} />
          <VarkooDivider />
        </>
      )}
      {itemsOf(paymentTransaction).length > 0 && (
        <>
          <PaymentDetails data={paymentTransaction} currencyCode={order.currency} />
          <VarkooDivider />
        </>
      )}
      <OrderSummary data={order} />
      {isUnrated(order) && (
        <View style={styles.foot}>
          <RateSellerButton order={order} />
        </View>
      )}
      {productDetails && <ReturnProductModal {...menu} productDetails={productDetails} orderId={orderId} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  sections: { paddingBottom: 24 },
  firstDivider: { marginBottom: 20 },
  foot: { marginTop: 16, paddingHorizontal: 20 },
});
