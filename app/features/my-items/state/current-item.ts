import type { AnyAction } from '#/core/base/reducer';
import { call, put, race, select, take, type Workflow } from '#/core/base/workflows';
import type { OrderRecord, SellerItemRecord } from '#/core/records';
import { itemSelection } from './my-items-selectors';
import { MyItemsActions } from './my-items-slice';

/** Loads what a link names, unless the screen that shows it is left before it comes. */
export function* whileInFront(id: string, load: () => Workflow): Workflow {
  const isLeft = (action: AnyAction) =>
    action.type === MyItemsActions.stopFetching.type && (action as { id?: string }).id === id;
  yield* race([call(load), take(isLeft)]);
}

/**
 * Puts a record that was loaded again in the place of its old copy. If the seller has picked another item since, that
 * one stays: "delete" and the editing steps would otherwise work on the wrong one.
 */
export function* renewCurrentItem(item: SellerItemRecord, isDraft: boolean): Workflow {
  if ((yield* select(itemSelection))?.id === item.id) yield* put(MyItemsActions.selectItem(item, isDraft));
}

/** The same for an order. */
export function* renewCurrentOrder(order: OrderRecord): Workflow {
  if ((yield* select(itemSelection))?.id === order.id) yield* put(MyItemsActions.selectOrder(order));
}
