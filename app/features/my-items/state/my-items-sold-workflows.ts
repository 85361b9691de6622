import { put } from 'typed-redux-saga';
import { on, ownWatcher } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { listAnswer } from '#/core/http/response';
import { navigateBack } from '#/core/navigation/navigation-service';
import { pageWorkers } from '#/core/page-workers';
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

/** Loads the order for the screen that a link has opened, and closes that screen if it doesn't come. */
const fetchOneOrderUsingOrderNumberSaga = ({ orderNumber }: ReturnType<typeof Actions.fetchOneOrder>) =>
  whileInFront(orderNumber, function* load() {
    const filter = JSON.stringify({ where: { orderNumber } });
    const answer = listAnswer(yield* sellerCall((sellerId) => getOrdersToTrackService(sellerId, { filter })));
    if (!answer.ok) {
      flashFailure(answer);
      navigateBack();
      return;
    }
    const order = answer.data.find((one) => String(one.orderNumber) === String(orderNumber)) ?? null;
    if (!order) showFlashMessage({ type: 'danger', message: 'unknown_order', ns: 'myitems' });
    yield* put(MyItemsActions.selectOrder(order));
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
  on(Actions.fetchOneOrder, fetchOneOrderUsingOrderNumberSaga),
);
