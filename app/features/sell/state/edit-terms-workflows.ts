import { ownWatcher, put, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { SellerItemRecord } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import { ConditionActions } from './condition-slice';
import { draftCalls, editing, listingCalls, storeInTurn, type StoredItemCalls } from './edit-stored-item';
import { ItemNameActions, written } from './item-name-slice';
import { isNewCondition } from './new-condition';
import { ShippingOptionsActions } from './shipping-options-slice';

/** The steps that change the terms of a stored item: its condition, what it is called, its price and pickup address. */

/** What has been used exists once. The new condition counts as saved, whatever becomes of the quantity. */
const saveCondition = ({ change, setStock }: StoredItemCalls) =>
  function* save(
    { id }: SellerItemRecord,
    { condition }: Omit<ReturnType<typeof ConditionActions.editConditionDrafted>, 'type'>,
  ): Workflow<ApiResponse> {
    const answer = yield* sellerCall((sellerId) => change(sellerId, id, { itemConditionId: condition.id }));
    if (answer.ok && !isNewCondition(condition)) {
      yield* sellerCall((sellerId) => setStock(sellerId, id, 1));
    }
    return answer;
  };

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
      quantity !== currentStock && (() => sellerCall((sellerId) => calls.setStock(sellerId, id, quantity))),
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
