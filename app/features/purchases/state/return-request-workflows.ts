import { itemsOf } from '#/core/base/items-of';
import { on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { recordAnswer } from '#/core/http/response';
import { throughAbsence } from '#/core/http/through-absence';
import type { Id } from '#/core/records';
import { sendingForm } from '#/core/sending-form';
import { createReturnRequest, getOrderDetailService } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { orderDetailRootSelector } from './order-detail-selectors';
import { OrderDetailActions } from './order-detail-slice';
import { returnRequestRootSelector } from './return-request-selectors';
import { ReturnRequestActions as Actions } from './return-request-slice';

/** An order takes one return. Who asked for it again would read that the order can't be returned. */
async function findReturn(userId: Id, orderId: Id) {
  const answer = recordAnswer(await getOrderDetailService(userId, orderId));
  return answer.ok ? { ...answer, data: itemsOf(answer.data.returns).at(0) } : answer;
}

function* returnRequestSaga({
  productId: orderId,
  attachments,
}: ReturnType<typeof Actions.createReturnRequest>): Workflow {
  const form = sendingForm('return_request');
  const { reason, comment } = yield* select(returnRequestRootSelector);
  const answer = recordAnswer(
    yield* ownCall((userId) =>
      throughAbsence(
        () => createReturnRequest(orderId, { reason, comment }, attachments),
        () => findReturn(userId, orderId),
      ),
    ),
  );
  const isSeen = form.isInFront();
  if (!answer.ok) {
    yield* put(Actions.returnRequestFail(form.refusal(answer), isSeen));
    return;
  }
  yield* put(Actions.createReturnRequestSuccess(answer.data, isSeen));
  if (!isSeen) form.finish('request_created_successfully', { ns: 'product' });
  // The order below the form now has a return. Another one that is open by now stays as it is.
  const returned = answer.data.orderId ?? orderId;
  const shown = yield* select(orderDetailRootSelector);
  if (shown.orderId === returned) yield* put(OrderDetailActions.orderDetailRequest(returned));
}

export const returnRequestRootSagaWatcher = ownWatcher(
  on(Actions.createReturnRequest, returnRequestSaga, () => Actions.returnRequestFail()),
);
