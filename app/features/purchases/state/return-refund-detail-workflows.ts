import { on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { serverMessage } from '#/core/http/response';
import { acceptShippingCost } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { ReturnRefundDetailActions as Actions } from './return-refund-detail-slice';

function* acceptShippingCostSaga({
  orderId,
  returnRequestId,
}: ReturnType<typeof Actions.acceptShippingCostRequest>): Workflow {
  const answer = yield* ownCall(() => acceptShippingCost(orderId, returnRequestId));
  yield* put(
    answer.ok
      ? Actions.acceptShippingCostRequestSuccess(answer.data)
      : Actions.returnRefundRequestFail(serverMessage(answer), true),
  );
}

export const returnRefundDetailRootSagaWatcher = ownWatcher(
  on(Actions.acceptShippingCostRequest, acceptShippingCostSaga, () => Actions.returnRefundRequestFail()),
);
