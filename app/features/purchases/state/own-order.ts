import type { AnyAction } from '#/core/base/reducer';
import { put, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { isNotTheirs, recordWith, serverMessage } from '#/core/http/response';
import type { Id, OrderRecord } from '#/core/records';
import { getOrderDetailService } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { endPaymentsOf } from '#/features/checkout/state/open-payments';
import { MyPurchasesActions } from './my-purchases-slice';

interface Outcomes {
  loaded: (order: OrderRecord) => AnyAction;
  /** `isRefused`: asking again is no use. */
  failed: (errorMessage?: string, isRefused?: boolean) => AnyAction;
  /** Whether nobody is told of a failure. */
  isSilent?: boolean;
}

/**
 * Loads an order of the signed-in user, and renews its row among the purchases. If it doesn't come, a message at the top of
 * the screen says why.
 */
export function* loadOwnOrder(orderId: Id, { loaded, failed, isSilent }: Outcomes): Workflow {
  const answer = recordWith('id')(yield* ownCall((userId) => getOrderDetailService(userId, orderId)));
  if (answer.ok) {
    yield* put(loaded(answer.data));
    yield* put(MyPurchasesActions.purchaseRenewed(answer.data));
    endPaymentsOf([answer.data]);
    return;
  }
  yield* put(failed(serverMessage(answer), isNotTheirs(answer)));
  if (!isSilent) flashFailure(answer);
}
