import { ownWatcher, put, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { SellerItemRecord } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import { i18n } from '#/i18n/i18n';
import { ConditionActions } from './condition-slice';
import {
  draftCalls,
  editing,
  itemNow,
  listingCalls,
  storeInTurn,
  type StoredItemCalls,
} from './edit-stored-item';
import { ItemNameActions, written } from './item-name-slice';
import { isNewCondition } from './new-condition';
import { ShippingOptionsActions } from './shipping-options-slice';

/** The steps that change the terms of a stored item: its condition, what it is called, its price and pickup address. */

/** Whether more than one piece is left. Where the marketplace doesn't answer, the page's own number has to do. */
function* hasSeveral(calls: StoredItemCalls, item: SellerItemRecord): Workflow<boolean> {
  const now = yield* itemNow(calls, item.id);
  const { currentStock } = now.ok ? now.data : item;
  return (currentStock ?? Infinity) > 1;
}

/**
 * What has been used exists once. So the stock of a listing comes down to one piece, but never goes up to it: an item that
 * was sold meanwhile would be on sale again. The new condition counts as saved, whatever becomes of the quantity.
 */
const saveCondition = (calls: StoredItemCalls) =>
  function* save(
    item: SellerItemRecord,
    { condition }: Omit<ReturnType<typeof ConditionActions.editConditionDrafted>, 'type'>,
  ): Workflow<ApiResponse> {
    const { change, setStock, isDraft } = calls;
    const answer = yield* sellerCall((sellerId) =>
      change(sellerId, item.id, { itemConditionId: condition.id }),
    );
    if (answer.ok && !isNewCondition(condition) && (isDraft || (yield* hasSeveral(calls, item)))) {
      yield* sellerCall((sellerId) => setStock(sellerId, item.id, 1));
    }
    return answer;
  };

/**
 * Stores how many pieces there are. The seller of a listing who has counted before the last sale is asked to look again:
 * what is sold would be on sale once more.
 */
function* saveQuantity(
  calls: StoredItemCalls,
  item: SellerItemRecord,
  quantity: number,
): Workflow<ApiResponse> {
  if (!calls.isDraft) {
    const now = yield* itemNow(calls, item.id);
    if (!now.ok) return now;
    const { currentStock } = now.data;
    if (Number(currentStock) < Number(item.currentStock)) {
      const message = i18n.t('quantity_has_changed', { ns: 'sell', value: currentStock });
      return { ok: false, status: 409, data: { error: { message } } };
    }
  }
  return yield* sellerCall((sellerId) => calls.setStock(sellerId, item.id, quantity));
}

/**
 * A text that the seller hasn't changed stays out: it stands in the language of the app, and would replace what the
 * marketplace has in both. The proofs come last: a second try after a failure must not send them twice.
 */
const saveInfo = (calls: StoredItemCalls) =>
  function* save(
    item: SellerItemRecord,
    { itemInfo, terms }: Omit<ReturnType<typeof ItemNameActions.editItemDrafted>, 'type'>,
  ): Workflow<ApiResponse> {
    const { id, currentStock } = item;
    const { itemName, description, images = [] } = itemInfo;
    const { quantity } = terms;
    const body = {
      ...(itemName !== item.title && { title: written(itemName) }),
      ...(description !== item.description && { description: written(description) }),
      acceptOffers: terms.acceptOffers,
      boxAvailability: terms.boxAvailable,
      acceptReturns: terms.acceptReturns,
      itemInWarranty: terms.warranty,
    };
    return yield* storeInTurn(
      calls,
      id,
      () => sellerCall((sellerId) => calls.change(sellerId, id, body)),
      quantity !== currentStock && (() => saveQuantity(calls, item, quantity)),
      images.length > 0 && (() => sellerCall((sellerId) => calls.addProofs(sellerId, id, images))),
    );
  };

/**
 * Where the step shows another pickup address than the item has, or the item has none yet, that one is stored as well: the
 * price was reckoned for it.
 */
const savePrice = (calls: StoredItemCalls) =>
  function* save(
    { id, pickupAddress }: SellerItemRecord,
    { salePrice, shipping }: Omit<ReturnType<typeof ShippingOptionsActions.editDraftedPrice>, 'type'>,
  ): Workflow<ApiResponse> {
    const { pickupAddress: address = null, ...parcel } = shipping;
    const body = { ...parcel, freeShipping: false, shippingByVarkoo: true, price: salePrice };
    return yield* storeInTurn(
      calls,
      id,
      () => sellerCall((sellerId) => calls.change(sellerId, id, body)),
      address &&
        address.id !== pickupAddress?.id &&
        (() => sellerCall((sellerId) => calls.setPickupAddress(sellerId, id, address))),
    );
  };

/** After a refusal the seller of a listing chooses anew, while the choice for a draft stays. */
const savePickupAddress = ({ setPickupAddress, isDraft }: StoredItemCalls) =>
  function* save(
    { id }: SellerItemRecord,
    { editAddress }: Omit<ReturnType<typeof ShippingOptionsActions.editDraftPickupAddress>, 'type'>,
  ): Workflow<ApiResponse> {
    const answer = yield* sellerCall((sellerId) => setPickupAddress(sellerId, id, editAddress));
    if (answer.ok || !isDraft) yield* put(ShippingOptionsActions.clearPickupAddress(editAddress));
    return answer;
  };

const conditionEdit = (calls: StoredItemCalls) => ({
  calls,
  store: saveCondition(calls),
  done: ConditionActions.editConditionSuccess,
  failed: ConditionActions.editConditionFail,
});
const infoEdit = (calls: StoredItemCalls) => ({
  calls,
  store: saveInfo(calls),
  done: ItemNameActions.editItemSuccess,
  failed: ItemNameActions.editItemFail,
});
const priceEdit = (calls: StoredItemCalls) => ({
  calls,
  store: savePrice(calls),
  done: ShippingOptionsActions.editPriceSuccess,
  failed: ShippingOptionsActions.editPriceFail,
});
const pickupAddressEdit = (calls: StoredItemCalls) => ({
  calls,
  store: savePickupAddress(calls),
  done: ShippingOptionsActions.editPickupAddressSuccess,
  failed: () => ShippingOptionsActions.editPickupAddressFail(),
  isWithoutText: true,
});

export const editTermsWatcher = ownWatcher(
  editing(ConditionActions.editConditionDrafted, conditionEdit(draftCalls)),
  editing(ConditionActions.editConditionListed, conditionEdit(listingCalls)),
  editing(ItemNameActions.editItemDrafted, infoEdit(draftCalls)),
  editing(ItemNameActions.editItemListed, infoEdit(listingCalls)),
  editing(ShippingOptionsActions.editDraftedPrice, priceEdit(draftCalls)),
  editing(ShippingOptionsActions.editListedPrice, priceEdit(listingCalls)),
  editing(ShippingOptionsActions.editDraftPickupAddress, pickupAddressEdit(draftCalls)),
  editing(ShippingOptionsActions.editListedPickupAddress, pickupAddressEdit(listingCalls)),
);
