import { call, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { recordAnswer } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { createReturnRequest } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { orderDetailRootSelector } from './order-detail-selectors';
import { OrderDetailActions } from './order-detail-slice';
import { returnRequestRootSelector } from './return-request-selectors';
import { ReturnRequestActions as Actions } from './return-request-slice';

function* returnRequestSaga({
  productId: orderId,
  attachments,
}: ReturnType<typeof Actions.createReturnRequest>): Workflow {
  const isStillThere = screenInFront();
  const { reason, comment } = yield* select(returnRequestRootSelector);
  const answer = recordAnswer(
    yield* ownCall(() => createReturnRequest(orderId, { reason, comment }, attachments)),
  );
  const isFormThere = yield* call(isStillThere);
  if (!answer.ok) {
    const words = explainToForm(answer, isFormThere);
    yield* put(Actions.returnRequestFail(words, isFormThere));
    return;
  }
  yield* put(Actions.createReturnRequestSuccess(answer.data));
  if (!isFormThere) {
    // The next form would open with the news, and go back by itself.
    yield* put(Actions.resetMessage());
    showFlashMessage({ type: 'success', message: 'request_created_successfully', ns: 'product' });
  }
  // The order below the form now has a return. Another one that is open by now stays as it is.
  const returned = answer.data.orderId ?? orderId;
  const shown = yield* select(orderDetailRootSelector);
  if (shown.orderId === returned) yield* put(OrderDetailActions.orderDetailRequest(returned));
}

export const returnRequestRootSagaWatcher = ownWatcher(
  on(Actions.createReturnRequest, returnRequestSaga, () => Actions.returnRequestFail()),
);
