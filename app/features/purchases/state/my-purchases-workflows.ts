import { audience } from '#/core/audience';
import { on, ownWatcher, select, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import { endPage, pageWorkers } from '#/core/page-workers';
import type { OrderRecord } from '#/core/records';
import { listQuery } from '#/core/services/list-query';
import { getOrderService } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { endPaymentsOf } from '#/features/checkout/state/open-payments';
import { myPurchasesRootSelector } from './my-purchases-selectors';
import { MyPurchasesActions as Actions, pageSize } from './my-purchases-slice';

/** The page at which the slice's offset stands. */
function* purchasesPage(): Workflow<ApiResponse<OrderRecord[]>> {
  const { offset } = yield* select(myPurchasesRootSelector);
  const { country } = yield* audience();
  const query = listQuery({ skip: offset, limit: pageSize }, country);
  return yield* ownCall((userId) => getOrderService(userId, query));
}

function* orderSaga(): Workflow {
  const orders = yield* endPage(yield* purchasesPage(), {
    loaded: Actions.myPurchasesRequestSuccess,
    failed: Actions.myPurchasesRequestFail,
  });
  endPaymentsOf(orders ?? []);
}

function* orderSagaPaginated(): Workflow {
  const orders = yield* endPage(yield* purchasesPage(), {
    loaded: Actions.myPurchasesPaginatedRequestSuccess,
    failed: Actions.myPurchasesPaginatedRequestFail,
  });
  endPaymentsOf(orders ?? []);
}

export const myPurchasesRootSagaWatcher = ownWatcher(
  ...pageWorkers({
    first: [on(Actions.myPurchasesRequest, orderSaga, () => Actions.myPurchasesRequestFail())],
    next: on(Actions.myPurchasesPaginatedRequest, orderSagaPaginated, () =>
      Actions.myPurchasesPaginatedRequestFail(),
    ),
    reset: Actions.myPurchasesReset,
  }),
);
