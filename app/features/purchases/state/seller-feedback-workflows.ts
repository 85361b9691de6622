import {
  call,
  on,
  ownWatcher,
  put,
  select,
  uncancelled,
  watcher,
  type Workflow,
} from '#/core/base/workflows';
import { recordAnswer, serverMessage, type ApiResponse, type Confirmation } from '#/core/http/response';
import type { Id } from '#/core/records';
import { sendingForm } from '#/core/sending-form';
import { orderFeedbackService } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { HomeActions } from '#/features/browse/state/home-slice';
import { MyPurchasesActions } from './my-purchases-slice';
import { loadOwnOrder } from './own-order';
import { sellerFeedbackRootSelector } from './seller-feedback-selectors';
import { SellerFeedbackActions as Actions } from './seller-feedback-slice';

/** Sends the rating of an order. After that neither the purchases nor home ask for one. */
function* rateOrder(
  orderId: Id,
  rating: { rating: number; comment: string },
): Workflow<ApiResponse<Confirmation>> {
  const answer = recordAnswer(yield* ownCall((userId) => orderFeedbackService(userId, orderId, rating)));
  if (answer.ok) {
    yield* put(MyPurchasesActions.hideFeedbackButton(orderId));
    yield* put(HomeActions.homeOrderRated(orderId));
  }
  return answer;
}

function* orderFeedbackSaga({ orderId }: ReturnType<typeof Actions.orderFeedbackRequest>): Workflow {
  const form = sendingForm('seller_feedback');
  const { rating, comment } = yield* select(sellerFeedbackRootSelector);
  const answer = yield* rateOrder(orderId, { rating, comment });
  const isSeen = form.isInFront();
  if (!answer.ok) {
    const words = form.refusal(answer);
    // Whoever has closed the form may be rating another order by now.
    if (form.isOpen()) yield* put(Actions.orderFeedbackRequestFail(words, isSeen));
  } else if (isSeen) {
    yield* put(Actions.orderFeedbackRequestSuccess(answer.data.message));
  } else {
    form.finish('rating_sent');
  }
}

function* orderFeedbackFromHomeSaga({
  orderId,
  rating,
  comment,
  visibleFun,
}: ReturnType<typeof HomeActions.homeOrderRequest>): Workflow {
  const answer = yield* rateOrder(orderId, { rating, comment });
  if (answer.ok) yield* call(visibleFun);
  else yield* put(HomeActions.homeOrderRatedFailed(serverMessage(answer)));
}

const sellerFeedbackOrderSaga = ({ orderId }: ReturnType<typeof Actions.orderDetailSellerFeedbackRequest>) =>
  loadOwnOrder(orderId, {
    loaded: Actions.orderDetailSellerFeedbackRequestSuccess,
    failed: Actions.orderDetailSellerFeedbackRequestError,
  });

export const sellerFeedbackRootSagaWatcher = ownWatcher(
  uncancelled(on(Actions.orderFeedbackRequest, orderFeedbackSaga, () => Actions.orderFeedbackRequestFail())),
  on(Actions.orderDetailSellerFeedbackRequest, sellerFeedbackOrderSaga, () =>
    Actions.orderDetailSellerFeedbackRequestError(),
  ),
);

/** Home's slice outlives its user, so this worker goes on after they have left, and ends the loader. */
export const homeRatingSagaWatcher = watcher(
  on(HomeActions.homeOrderRequest, orderFeedbackFromHomeSaga, () => HomeActions.homeOrderRatedFailed()),
);
