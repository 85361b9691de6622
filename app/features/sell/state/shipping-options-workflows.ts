import type { StoreState } from '#/core/base/selectors';
import {
  call,
  endedBy,
  on,
  ownWatcher,
  put,
  select,
  uncancelled,
  type Workflow,
} from '#/core/base/workflows';
import { listAnswer, recordAnswer, serverMessage } from '#/core/http/response';
import { marketSelector } from '#/core/preference/preference-selectors';
import { boxSizesService } from '#/core/services/settings';
import { sellerCall } from '#/core/session/own-call';
import {
  draftBodyWithOriginalPrice,
  itemInfoSaga,
  priceCurrency,
  selectingBoxSizeSaga,
  selectingPickupAddressForDraft,
  sellPriceSaga,
  shippingSaga,
  submitConditionSaga,
} from './draft-steps';
import itemNameStateSelector from './item-name-selectors';
import { breakdownOf, deliveryChargeOf, minimumPriceOf, shippingMethodsOf } from './marketplace-questions';
import { saveToDraft } from './save-to-draft';
import { getSellerCommissionRate } from './selling-services';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';

/** The first method of the country is chosen for the seller, unless they have chosen another one by now. */
function* fetchShippingMethodsSaga(): Workflow {
  const country = (yield* select(marketSelector)) ?? '';
  const answer = yield* call(shippingMethodsOf, country);
  if (!answer.ok) {
    yield* put(ShippingOptionsActions.fetchShippingMethodsFail(serverMessage(answer)));
    return;
  }
  yield* put(ShippingOptionsActions.fetchShippingMethodsSuccess(answer.data));
  const { shipMethod } = yield* select(shippingOptionsStateSelector);
  const chosen = answer.data.find(({ id }) => id === shipMethod?.id);
  yield* put(ShippingOptionsActions.shippingType(chosen ?? answer.data.at(0) ?? null));
}

function* boxSizesSaga(): Workflow {
  const answer = listAnswer(yield* call(boxSizesService));
  yield* put(
    answer.ok
      ? ShippingOptionsActions.fetchBoxSizesSuccess(answer.data)
      : ShippingOptionsActions.fetchBoxSizesFail(),
  );
}

function* comissionRateSaga(): Workflow {
  const answer = recordAnswer(yield* sellerCall(getSellerCommissionRate));
  const rate = answer.ok ? answer.data.data?.commissionRate : undefined;
  yield* put(ShippingOptionsActions.comissionRate(rate ?? 0));
}

/** After a failure the listing can't go out yet, but the step offers to ask again. */
function* shippingPriceSaga({
  pickupAddress,
  shipMethod,
  boxSize,
}: ReturnType<typeof ShippingOptionsActions.fetchDeliveryCharges>): Workflow {
  const parcel = {
    shippingMethodId: shipMethod?.id,
    boxSizeId: boxSize?.id,
    areaId: pickupAddress?.areaId,
  };
  const answer = yield* call(deliveryChargeOf, parcel);
  yield* put(
    answer.ok
      ? ShippingOptionsActions.deliveryCharges(answer.data)
      : ShippingOptionsActions.deliveryChargesFail(),
  );
}

/** What a price depends on. */
function priceTerms(state: StoreState) {
  const { boxSize, shipMethod, pickupAddress } = shippingOptionsStateSelector(state);
  return {
    boxSizeId: boxSize?.id,
    shippingMethodId: shipMethod?.id,
    areaId: pickupAddress?.area?.id,
    currency: priceCurrency(state),
  };
}

function* fetchMinimumSellingPriceSaga(): Workflow {
  const terms = yield* select(priceTerms);
  const answer = yield* sellerCall((sellerId) => minimumPriceOf(terms, sellerId));
  yield* put(
    answer.ok
      ? ShippingOptionsActions.minimumListingPriceSuccess(answer.data)
      : ShippingOptionsActions.minimumListingPriceFail(),
  );
}

function* patchDraftedPriceSaga(): Workflow {
  const terms = yield* select(priceTerms);
  const { patchPrice, pickupAddress } = yield* select(shippingOptionsStateSelector);
  const body = { ...terms, areaId: terms.areaId ?? pickupAddress?.areaId, salePrice: patchPrice };
  const answer = yield* sellerCall((sellerId) => breakdownOf(body, sellerId));
  yield* put(
    answer.ok
      ? ShippingOptionsActions.pricePatchCallSuccess(answer.data)
      : ShippingOptionsActions.pricePatchCallError(),
  );
}

/** An earlier submission may have left another price in the slice, so each save gets the price of this draft. */
function sellingSaveToDraftSaga({
  price: shownPrice,
}: ReturnType<typeof ShippingOptionsActions.exitShippingOptions>): Workflow {
  const priceOf = (answers: StoreState) => shownPrice ?? shippingOptionsStateSelector(answers).patchPrice;
  return saveToDraft({
    body: (answers) => ({
      ...draftBodyWithOriginalPrice(answers),
      currentStock: itemNameStateSelector(answers).quantity,
      price: priceOf(answers),
    }),
    saves: [
      itemInfoSaga,
      submitConditionSaga,
      selectingBoxSizeSaga,
      selectingPickupAddressForDraft,
      (draft) => shippingSaga(draft, priceOf(draft.answers)),
      (draft) => sellPriceSaga(draft, priceOf(draft.answers)),
    ],
    show: ShippingOptionsActions.showSuccessModalShipping(),
    hide: ShippingOptionsActions.hideSuccessModalShipping(),
    close: ShippingOptionsActions.finishSellingForm(),
    clear: ShippingOptionsActions.clearSellingForm(),
  });
}

/** Prices for a form that has been cleared since are nobody's. */
const whileFilled = (registration: ReturnType<typeof on>) =>
  endedBy([ShippingOptionsActions.clearSellingForm.type], registration);

export const shippingOptionWatcher = ownWatcher(
  on(ShippingOptionsActions.fetchShippingMethods, fetchShippingMethodsSaga, () =>
    ShippingOptionsActions.fetchShippingMethodsFail(),
  ),
  on(ShippingOptionsActions.fetchBoxSize, boxSizesSaga, () => ShippingOptionsActions.fetchBoxSizesFail()),
  on(ShippingOptionsActions.fetchRate, comissionRateSaga),
  whileFilled(
    on(ShippingOptionsActions.fetchDeliveryCharges, shippingPriceSaga, () =>
      ShippingOptionsActions.deliveryChargesFail(),
    ),
  ),
  whileFilled(
    on(ShippingOptionsActions.fetchMinimumPrice, fetchMinimumSellingPriceSaga, () =>
      ShippingOptionsActions.minimumListingPriceFail(),
    ),
  ),
  whileFilled(
    on(ShippingOptionsActions.pricePatchCall, patchDraftedPriceSaga, () =>
      ShippingOptionsActions.pricePatchCallError(),
    ),
  ),
  uncancelled(on(ShippingOptionsActions.exitShippingOptions, sellingSaveToDraftSaga)),
);
