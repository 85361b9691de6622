import { put, select } from 'typed-redux-saga';
import { on, ownWatcher, uncancelled, type Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { recordAnswer } from '#/core/http/response';
import { orderFeedbackService } from '#/core/services/products';
import { ownCall } from '#/core/session/own-call';
import { MyPurchasesActions } from './my-purchases-slice';
import { loadOwnOrder } from './own-order';
import { sellerFeedbackRootSelector } from './seller-feedback-selectors';
import { SellerFeedbackActions as Actions } from './seller-feedback-slice';

function* orderFeedbackSaga({ orderId }: ReturnType<typeof Actions.orderFeedbackRequest>): Workflow {
  const { rating, comment } = yield* select(sellerFeedbackRootSelector);
  const answer = recordAnswer(
    yield* ownCall((userId) => orderFeedbackService(userId, orderId, { rating, comment })),
  );
  // Whoever has closed the form may be rating another order by now, whose form must not thank for this one.
  const isFormThere = (yield* select(sellerFeedbackRootSelector)).sentFor === orderId;
  if (answer.ok) {
    if (isFormThere) yield* put(Actions.orderFeedbackRequestSuccess(answer.data.message));
    yield* put(MyPurchasesActions.hideFeedbackButton(orderId));
    return;
  }
  const words = explainToForm(answer, isFormThere);
  if (isFormThere) yield* put(Actions.orderFeedbackRequestFail(words, true));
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
