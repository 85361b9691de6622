import type { StoreState } from '#/core/base/selectors';
import { ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { nobodysAnswer, type ApiResponse } from '#/core/http/response';
import type { SellerItemRecord } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import conditionStateSelector from './condition-selectors';
import { ConditionActions } from './condition-slice';
import { priceCurrency, shippingFields, writtenFields } from './draft-steps';
import { draftCalls, editing, listingCalls, storeInTurn, type StoredItemCalls } from './edit-stored-item';
import itemNameStateSelector from './item-name-selectors';
import { ItemNameActions } from './item-name-slice';
import { isNewCondition } from './new-condition';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';

/** The steps that change the terms of a stored item: its condition, what it is called, its price and pickup address. */

/** What has been used exists once. The new condition counts as saved, whatever becomes of the quantity. */
const saveCondition = ({ change, setStock }: StoredItemCalls) =>
  function* save({ id }: SellerItemRecord, _: unknown, answers: StoreState): Workflow<ApiResponse> {
    const { selectedCondition } = conditionStateSelector(answers);
    const body = { itemConditionId: selectedCondition.id };
    const answer = yield* sellerCall((sellerId) => change(sellerId, id, body));
    if (answer.ok && !isNewCondition(selectedCondition)) {
      yield* sellerCall((sellerId) => setStock(sellerId, id, 1));
    }
    return answer;
  };

/** The proofs come last: a second try after a failure must not send them twice. */
const saveInfo = (calls: StoredItemCalls) =>
  function* save(
    { id, currentStock }: SellerItemRecord,
    _: unknown,
    answers: StoreState,
  ): Workflow<ApiResponse> {
    const { authFiles, quantity } = itemNameStateSelector(answers);
    const body = writtenFields(answers);
    return yield* storeInTurn(
      calls,
      id,
      () => sellerCall((sellerId) => calls.change(sellerId, id, body)),
      quantity !== currentStock && (() => sellerCall((sellerId) => calls.setStock(sellerId, id, quantity))),
      authFiles.length > 0 && (() => sellerCall((sellerId) => calls.addProofs(sellerId, id, authFiles))),
    );
  };

/**
 * Where the step shows another pickup address than the item has, or the item has none yet, that one is stored as well: the
 * price was reckoned for it.
 */
const savePrice = (calls: StoredItemCalls) =>
  function* save(
    item: SellerItemRecord,
    { salePrice }: { salePrice: number },
    answers: StoreState,
  ): Workflow<ApiResponse> {
    const body = { ...shippingFields(answers), price: salePrice, currency: priceCurrency(answers, item) };
    const { pickupAddress: address } = shippingOptionsStateSelector(answers);
    return yield* storeInTurn(
      calls,
      item.id,
      () => sellerCall((sellerId) => calls.change(sellerId, item.id, body)),
      address &&
        address.id !== item.pickupAddress?.id &&
        (() => sellerCall((sellerId) => calls.setPickupAddress(sellerId, item.id, address))),
    );
  };

/** After a refusal the seller of a listing chooses anew, while the choice for a draft stays. */
const savePickupAddress = ({ setPickupAddress, isDraft }: StoredItemCalls) =>
  function* save({ id }: SellerItemRecord, _: unknown, answers: StoreState): Workflow<ApiResponse> {
    const { pickupAddress } = shippingOptionsStateSelector(answers);
    const answer = pickupAddress
      ? yield* sellerCall((sellerId) => setPickupAddress(sellerId, id, pickupAddress))
      : nobodysAnswer;
    const isStillChosen = (yield* select(shippingOptionsStateSelector)).pickupAddress === pickupAddress;
    if (isStillChosen && (answer.ok || !isDraft)) yield* put(ShippingOptionsActions.clearPickupAddress());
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
