import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, VarkooDivider } from '#/components/basic';
import { FooterButton, MyItemsSoldCard, SliceMessage, VarkoAlert } from '#/components/composite';
import {
  OrderEarningSection,
  OrderHelpSection,
  OrderLiveStatus,
  OrderPickupSchedule,
  OrderRejectionModal,
  OrdersAddressSection,
} from '#/components/feature';
import { RefreshControl } from '#/components/refresh-control';
import type { MyItemsRoutes } from '#/core/navigation/route-params';
import type { Id, OrderRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions, settingsReducer } from '#/features/account/state/settings-slice';
import { AbsentRecord } from '#/features/my-items/components/absent-record';
import { OrderFoot } from '#/features/my-items/components/orders/order-foot';
import { useNamedOrder } from '#/features/my-items/components/orders/use-named-order';
import {
  orderDetailsStateSelector,
  viewOrderDetailsRootSelector,
} from '#/features/my-items/state/order-details-selectors';
import {
  OrderDetailsActions,
  orderDetailsReducer,
  type OrderPaper,
} from '#/features/my-items/state/order-details-slice';
import { isReturned, orderPage, type OrderSection } from '#/features/my-items/state/seller-order-rules';

const refreshesEvery = 120_000;

/** An order of one of the seller's items: to answer it, to have it collected, and to follow it up to the payout. */
export default function ViewOrderDetails() {
  useSlice('orderDetails', orderDetailsReducer);
  useSlice('settings', settingsReducer);
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<MyItemsRoutes, 'ViewOrderDetails'>>();
  const { order, link } = useNamedOrder(params);
  const { orderRefresh } = useSelector(orderDetailsStateSelector);
  const asked = useLinkQuestion(order, params?.orderNumber && params.orderAction);
  /** Another link can bring another order to the open screen, which nobody wanted to reject. */
  const [toReject, setToReject] = useState<Id>();
  const refresh = () => {
    if (order) dispatch(OrderDetailsActions.orderRefreshed(order.id));
  };
  useUpdates(refresh);

  if (!order) return <AbsentRecord link={link} unknown="unknown_order" />;
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={orderRefresh} onRefresh={refresh} />}
      >
        <MyItemsSoldCard orderDetail item={order} />
        <Sections order={order} />
      </ScrollView>
      <OrderFoot order={order} onReject={() => setToReject(order.id)} />
      <OrderRejectionModal
        visible={(toReject === order.id && order.status === 'paid') || asked.question === 'rejectOrder'}
        visibleFun={() => {
          setToReject(undefined);
          asked.answered();
        }}
        submitFun={() => dispatch(OrderDetailsActions.orderReject(order.id))}
      />
      <VarkoAlert
        visible={asked.question === 'acceptOrder'}
        visibleFun={asked.answered}
        message="accept_order_alert"
        intlType="myitems"
        onYesPress={() => dispatch(OrderDetailsActions.orderAccept(order.id))}
      />
      <SliceMessage slice={viewOrderDetailsRootSelector} reset={OrderDetailsActions.resetMessage} />
    </ScrolledContainer>
  );
}

/**
 * A link can ask the seller to accept or reject an order, and anybody can send one. So it only asks, once, and not about
 * an order that has been answered already.
 */
function useLinkQuestion(order: OrderRecord | null, action?: string) {
  const [answeredFor, setAnsweredFor] = useState<string>();
  const { orderActionLoader } = useSelector(orderDetailsStateSelector);
  const question = order && action ? `${action} ${order.id}` : undefined;
  const isOpen = order?.status === 'paid' && question !== answeredFor && !orderActionLoader;
  return { question: isOpen ? action : undefined, answered: () => setAnsweredFor(question) };
}

/** Loads the times at which parcels are collected, and the order again from time to time. */
function useUpdates(refresh: () => void) {
  const dispatch = useDispatch();
  const { pickupTimeSlots } = useSelector(settingsStateSelector);
  const open = useEffectEvent(() => {
    if (pickupTimeSlots.length === 0) dispatch(SettingsActions.requestPickupSlots());
  });
  const update = useEffectEvent(refresh);
  useEffect(() => {
    open();
    const timer = setInterval(() => update(), refreshesEvery);
    return () => clearInterval(timer);
  }, []);
}

/** What there is to know of an order, by its status. */
function Sections({ order }: { order: OrderRecord }) {
  const dispatch = useDispatch();
  const { downloadLoader } = useSelector(orderDetailsStateSelector);
  const { sections, hasPapers } = orderPage(order.status);
  const download = (paper: OrderPaper) => () =>
    dispatch(OrderDetailsActions.sellerNoteDownload(order.id, paper));
  const parts: Record<OrderSection, React.ReactNode> = {
    earning: <OrderEarningSection selectedItem={order} />,
    address: <OrdersAddressSection selectedItem={order} />,
    pickup: <OrderPickupSchedule />,
    liveStatus: (
      <OrderLiveStatus selectedItem={order} printFunc={download('label')} downloadLoader={downloadLoader} />
    ),
    help: <OrderHelpSection />,
  };
  return (
    <>
      {sections.map((section, index) => (
        <Fragment key={section}>
          <VarkooDivider noMargin={index === 0} marginStyle={index === 0 && styles.firstDivider} />
          {parts[section]}
        </Fragment>
      ))}
      {hasPapers && !isReturned(order) && (
        <>
          <VarkooDivider />
          <View style={styles.papers}>
            <FooterButton
              outline
              title="print_shipping_label"
              disabled={downloadLoader}
              onPress={download('label')}
            />
            <FooterButton
              title="download_seller_invoice"
              disabled={downloadLoader}
              onPress={download('invoice')}
            />
          </View>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  scroll: { flex: 1 },
  content: { paddingBottom: 24 },
  firstDivider: { marginBottom: 20 },
  papers: { gap: 12, paddingHorizontal: 20 },
});
