import { put, select } from 'typed-redux-saga';
import { ownWatcher, type Workflow } from '#/core/base/workflows';
import { nobodysAnswer, type ApiResponse } from '#/core/http/response';
import type { SellerItemRecord } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import conditionStateSelector from './condition-selectors';
import { ConditionActions } from './condition-slice';
import { priceCurrency, shippingFields, writtenFields } from './draft-steps';
import { draftCalls, editing, inTurn, listingCalls, type StoredItemCalls } from './edit-stored-item';
import itemNameStateSelector from './item-name-selectors';
import { ItemNameActions } from './item-name-slice';
import { isNewCondition } from './new-condition';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';

/** The steps that change the terms of a stored item: its condition, what it is called, its price and pickup address. */

/** What has been used exists once. The new condition counts as saved, whatever becomes of the quantity. */
const saveCondition = ({ change, setStock }: StoredItemCalls) =>
  function* save({ id }: SellerItemRecord): Workflow<ApiResponse> {
    const { selectedCondition } = yield* select(conditionStateSelector);
    const body = { itemConditionId: selectedCondition.id };
    const answer = yield* sellerCall((sellerId) => change(sellerId, id, body));
    if (answer.ok && !isNewCondition(selectedCondition)) {
      yield* sellerCall((sellerId) => setStock(sellerId, id, 1));
    }
    return answer;
  };

/** The proofs come last: a second try after a failure must not send them twice. */
const saveInfo = ({ change, setStock, addProofs }: StoredItemCalls) =>
  function* save({ id, currentStock }: SellerItemRecord): Workflow<ApiResponse> {
    const { authFiles, quantity } = yield* select(itemNameStateSelector);
    const body = yield* select(writtenFields);
    const steps = [() => sellerCall((sellerId) => change(sellerId, id, body))];
    if (quantity !== currentStock)
      steps.push(() => sellerCall((sellerId) => setStock(sellerId, id, quantity)));
    if (authFiles.length > 0) steps.push(() => sellerCall((sellerId) => addProofs(sellerId, id, authFiles)));
    return yield* inTurn(...steps);
  };

/**
 * An item without a pickup address also gets the one that the step shows, without which nobody can buy it.
 */
const savePrice = ({ change, setPickupAddress }: StoredItemCalls) =>
  function* save(item: SellerItemRecord, { salePrice }: { salePrice: number }): Workflow<ApiResponse> {
    const currency = priceCurrency(yield* select(), item);
    const body = { ...(yield* select(shippingFields)), price: salePrice, currency };
    const answer = yield* sellerCall((sellerId) => change(sellerId, item.id, body));
    const { pickupAddress } = yield* select(shippingOptionsStateSelector);
    if (!answer.ok || item.pickupAddress?.id || !pickupAddress) return answer;
    return yield* sellerCall((sellerId) => setPickupAddress(sellerId, item.id, pickupAddress));
  };

/** After a refusal the seller of a listing chooses anew, while the choice for a draft stays. */
const savePickupAddress = ({ setPickupAddress, isDraft }: StoredItemCalls) =>
  function* save({ id }: SellerItemRecord): Workflow<ApiResponse> {
    const { pickupAddress } = yield* select(shippingOptionsStateSelector);
    const answer = pickupAddress
      ? yield* sellerCall((sellerId) => setPickupAddress(sellerId, id, pickupAddress))
      : nobodysAnswer;
    if (answer.ok || !isDraft) yield* put(ShippingOptionsActions.clearPickupAddress());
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
