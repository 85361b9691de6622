import type { AnyAction } from '#/core/base/reducer';
import { call, put, race, select, take, type Workflow } from '#/core/base/workflows';
import type { SendingPlace } from '#/core/navigation/sending-place';
import type { OrderRecord, SellerItemRecord } from '#/core/records';
import { i18n } from '#/i18n/i18n';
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

/** What a seller knows an item or order by. */
const nameOf = (record: SellerItemRecord | OrderRecord) =>
  'orderNumber' in record
    ? `${record.productDetails?.title ?? ''} #${record.orderNumber}`.trim()
    : record.title || i18n.t('draft_dynamic', { value: record.draftCode });

/**
 * The headline for a failure that the seller reads on another page, or while another item or order is the current one:
 * without it, the marketplace's words would seem to be about that one. Nothing while they still look at this one.
 */
export function* headlineElsewhere(
  record: SellerItemRecord | OrderRecord | null,
  page: SendingPlace,
): Workflow<string | undefined> {
  const isThere = page.isInFront() && (yield* select(itemSelection))?.id === record?.id;
  return isThere || !record ? undefined : i18n.t('problem_with', { value: nameOf(record) });
}
