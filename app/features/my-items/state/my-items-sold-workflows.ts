import { on, ownWatcher, put } from '#/core/base/workflows';
import { listAnswer } from '#/core/http/response';
import { pageWorkers } from '#/core/page-workers';
import { listQuery } from '#/core/services/list-query';
import { sellerCall } from '#/core/session/own-call';
import { whileInFront } from './current-item';
import { mySoldItemsRootSelector } from './my-items-sold-selectors';
import { MyItemsSoldActions as Actions } from './my-items-sold-slice';
import { MyItemsActions } from './my-items-slice';
import { sellerPages } from './seller-pages';
import { getOrdersToTrackService } from './seller-order-services';

const { first: myOrdersSaga, next: getMoreOrdersSaga } = sellerPages({
  service: getOrdersToTrackService,
  offset: (state) => mySoldItemsRootSelector(state).orderOffset,
  loaded: Actions.fetchAllOrdersSuccess,
  failed: Actions.fetchAllOrdersFail,
  added: Actions.fetchMoreOrdersSuccess,
  ended: Actions.lastOrderPageReached,
  nextFailed: Actions.clearOrderPagingLoader,
});

/** Makes the order that a link names the current one. */
const fetchOneOrderUsingOrderNumberSaga = ({ orderNumber }: ReturnType<typeof Actions.fetchOneOrder>) =>
  whileInFront(orderNumber, function* load() {
    const query = listQuery({ where: { orderNumber } });
    const answer = listAnswer(yield* sellerCall((sellerId) => getOrdersToTrackService(sellerId, query)));
    const order = answer.ok && answer.data.find((one) => String(one.orderNumber) === String(orderNumber));
    if (answer.ok) yield* put(MyItemsActions.selectOrder(order || null));
    if (!order) yield* put(MyItemsActions.fetchingFailed(orderNumber, answer.ok));
  });

const failed = () => Actions.fetchAllOrdersFail();

export const myItemsSoldSagaWatcher = ownWatcher(
  ...pageWorkers({
    first: [
      on(Actions.fetchAllOrders, myOrdersSaga, failed),
      on(Actions.ordersRefresh, myOrdersSaga, failed),
    ],
    next: on(Actions.fetchMoreOrders, getMoreOrdersSaga, () => Actions.clearOrderPagingLoader()),
    // After each answer to an order, the whole list comes anew.
    reset: [Actions.returnOrderPagingToDefault, Actions.fetchAllOrdersSuccess],
  }),
  on(Actions.fetchOneOrder, fetchOneOrderUsingOrderNumberSaga, (_, { orderNumber }) =>
    MyItemsActions.fetchingFailed(orderNumber, false),
  ),
);
