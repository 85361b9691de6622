import { call, put, select } from 'typed-redux-saga';
import { on, watcher, type Workflow } from '#/core/base/workflows';
import type { StoreState } from '#/core/base/selectors';
import { numberAnswer } from '#/core/http/response';
import { orderCountService } from '#/core/services/sellers';
import { selectUserProfile } from '#/core/session/root-selectors';
import { MyItemsActions } from './my-items-slice';

const userProfileOf = selectUserProfile();
const sellerIdOf = (state: StoreState) => userProfileOf(state)?.seller?.id;

/** Counts the orders that wait for the seller's answer. */
function* paidOrderCountSaga(): Workflow {
  const sellerId = yield* select(sellerIdOf);
  if (!sellerId) return;
  const answer = numberAnswer(yield* call(() => orderCountService(sellerId, { status: 'paid' })));
  // The seller may have signed out, and another in, while the count was on its way.
  if (answer.ok && sellerId === (yield* select(sellerIdOf))) {
    yield* put(MyItemsActions.paidOrderCountSuccess(answer.data));
  }
}

export const myItemsSagaWatcher = watcher(on(MyItemsActions.paidOrderCount, paidOrderCountSaga));
