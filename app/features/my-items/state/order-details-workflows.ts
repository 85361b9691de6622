import { Platform } from 'react-native';
import {
  call,
  endedBy,
  on,
  ownWatcher,
  put,
  select,
  uncancelled,
  type Workflow,
} from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import {
  listAnswer,
  mayHaveArrived,
  recordAnswer,
  serverMessage,
  type ApiResponse,
} from '#/core/http/response';
import { sendingScreen } from '#/core/navigation/sending-place';
import { openDocument } from '#/core/open-document';
import type { Id, OrderRecord } from '#/core/records';
import { languageQuery, listQuery } from '#/core/services/list-query';
import { sellerCall } from '#/core/session/own-call';
import { i18n } from '#/i18n/i18n';
import { headlineElsewhere, renewCurrentOrder } from './current-item';
import { selectedOrder } from './my-items-selectors';
import { MyItemsSoldActions } from './my-items-sold-slice';
import { orderDetailsStateSelector } from './order-details-selectors';
import { OrderDetailsActions as Actions, paperFailures } from './order-details-slice';
import {
  acceptOrderService,
  downloadSellerNote,
  downloadShippingLabel,
  getOneOrdersToTrackService,
  getOrdersToTrackService,
  packedService,
  rejectOrderService,
  returnOrderAcknowledgeService,
} from './seller-order-services';

/** Shows the order as the marketplace has it now, also in its list, and completes with it if it came. */
function* reloadOrder(orderId: Id): Workflow<OrderRecord | undefined> {
  const answer = recordAnswer(
    yield* sellerCall((sellerId) => getOneOrdersToTrackService(sellerId, orderId, languageQuery())),
  );
  if (!answer.ok) return undefined;
  yield* renewCurrentOrder(answer.data);
  yield* put(MyItemsSoldActions.soldItemRefreshed(answer.data));
  return answer.data;
}

/** Brings the list of sold items up to date: all of them, as nobody knows how far the seller had scrolled. */
function* ordersLiveReload(): Workflow {
  const query = listQuery({ order: 'modifiedOn DESC' });
  const answer = listAnswer(yield* sellerCall((sellerId) => getOrdersToTrackService(sellerId, query)));
  if (answer.ok) yield* put(MyItemsSoldActions.fetchAllOrdersSuccess(answer.data));
}

/** Names the order, since it stays until it is tapped: the seller may look at another one by then. */
const warn = (order: OrderRecord | null, message: string, description?: string) =>
  showFlashMessage({
    type: 'warning',
    message: i18n.t(message, { ns: 'myitems', value: order?.orderNumber }),
    description,
    ns: 'myitems',
    autoHide: false,
  });

/** Tells the marketplace what the seller does with an order, then shows what has become of it. */
function* act(orderId: Id, tell: (sellerId: Id) => Promise<ApiResponse>): Workflow {
  const before = yield* select(selectedOrder);
  const page = sendingScreen();
  const answer = yield* sellerCall(tell);
  const isUnclear = mayHaveArrived(answer);
  const order = answer.ok || isUnclear ? yield* call(reloadOrder, orderId) : undefined;
  // Nobody waits for the list: a later end would take away the pickup time that the seller chooses meanwhile.
  if (order) yield* put(Actions.soldItemsReload());
  if (answer.ok && !order) warn(before, 'order_not_shown');
  // Where only the marketplace's answer got lost, the order has changed all the same.
  if (isUnclear && !order) warn(before, 'answer_unconfirmed', 'answer_unconfirmed_hint');
  else if (!order || order.status === before?.status)
    flashFailure(answer, yield* headlineElsewhere(before, page));
  yield* put(Actions.orderActionLoaderClear(orderId));
}

const acceptOrderSaga = ({ orderId }: ReturnType<typeof Actions.orderAccept>) =>
  act(orderId, (sellerId) => acceptOrderService(sellerId, orderId));

function* rejectOrderSaga({ orderId }: ReturnType<typeof Actions.orderReject>): Workflow {
  const { reasonReject: reason } = yield* select(orderDetailsStateSelector);
  yield* call(act, orderId, (sellerId: Id) => rejectOrderService(sellerId, orderId, { reason }));
}

function* packedOrderSaga({ orderId }: ReturnType<typeof Actions.orderPacked>): Workflow {
  const { pickedUpTimeSelected: slot } = yield* select(orderDetailsStateSelector);
  const pickupSlot = slot ? [{ time: slot.value, displayName: slot.displayName }] : [];
  yield* call(act, orderId, (sellerId: Id) => packedService(sellerId, orderId, { pickupSlot }));
}

function* refreshOrderSaga({ orderId }: ReturnType<typeof Actions.orderRefreshed>): Workflow {
  yield* call(reloadOrder, orderId);
  yield* put(Actions.orderRefreshedFinish());
}

function* orderReturnAcknowledgeSaga({
  orderId,
}: ReturnType<typeof Actions.orderReturnAcknowledge>): Workflow {
  const answer = yield* sellerCall((sellerId) => returnOrderAcknowledgeService(sellerId, orderId));
  yield* put(
    answer.ok
      ? Actions.orderReturnAcknowledgeDone()
      : Actions.orderReturnAcknowledgeFail(serverMessage(answer)),
  );
}

const papers = {
  // Android's spelling is the one under which sellers find their earlier labels there.
  label: { service: downloadShippingLabel, name: Platform.OS === 'android' ? 'lable' : 'label' },
  invoice: { service: downloadSellerNote, name: 'invoice' },
};

function* downloadSaga({ orderId, paper }: ReturnType<typeof Actions.sellerNoteDownload>): Workflow {
  const { service, name } = papers[paper];
  const order = yield* select(selectedOrder);
  const page = sendingScreen();
  const title = order?.productDetails?.title ?? orderId;
  const answer = yield* sellerCall((ownId) => service(order?.sellerId ?? ownId, orderId));
  const isThere = yield* call(openDocument, answer, `${name}_${title}.pdf`);
  const headline = yield* headlineElsewhere(order, page);
  if (!isThere && headline) {
    showFlashMessage({ type: 'danger', message: headline, description: paperFailures[paper] });
  }
  yield* put(
    isThere || headline ? Actions.sellerNoteDownloaded() : Actions.setMessage(paperFailures[paper], 'Error'),
  );
}

const ended = (_: unknown, { orderId }: { orderId: Id }) => Actions.orderActionLoaderClear(orderId);

export const orderDetailsRootSagaWatcher = ownWatcher(
  uncancelled(on(Actions.orderAccept, acceptOrderSaga, ended)),
  uncancelled(on(Actions.orderReject, rejectOrderSaga, ended)),
  uncancelled(on(Actions.orderPacked, packedOrderSaga, ended)),
  // A list that the seller has asked for since then is newer.
  endedBy(
    [MyItemsSoldActions.fetchAllOrders.type, MyItemsSoldActions.ordersRefresh.type],
    on(Actions.soldItemsReload, ordersLiveReload),
  ),
  on(Actions.orderRefreshed, refreshOrderSaga, () => Actions.orderRefreshedFinish()),
  on(Actions.orderReturnAcknowledge, orderReturnAcknowledgeSaga, () => Actions.orderReturnAcknowledgeFail()),
  on(Actions.sellerNoteDownload, downloadSaga, (_, { paper }) =>
    Actions.setMessage(paperFailures[paper], 'Error'),
  ),
);
