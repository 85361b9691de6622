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
import {
  isUnknown,
  listAnswer,
  numberAnswer,
  recordAnswer,
  recordWith,
  serverMessage,
} from '#/core/http/response';
import { isInFront } from '#/core/navigation/in-front';
import { marketSelector } from '#/core/preference/preference-selectors';
import { calculatePriceService, minimumListingPriceService } from '#/core/services/sellers';
import { boxSizesService, shippingMethodsService, shippingPriceService } from '#/core/services/settings';
import { sellerCall } from '#/core/session/own-call';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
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
import { saveToDraft } from './save-to-draft';
import { getSellerCommissionRate } from './selling-services';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { ShippingOptionsActions } from './shipping-options-slice';

/** The first method of the country is chosen for the seller. */
function* fetchShippingMethodsSaga(): Workflow {
  const country = (yield* select(marketSelector)) ?? '';
  const answer = listAnswer(yield* call(shippingMethodsService, country));
  if (!answer.ok) {
    yield* put(ShippingOptionsActions.fetchShippingMethodsFail(serverMessage(answer)));
    return;
  }
  yield* put(ShippingOptionsActions.fetchShippingMethodsSuccess(answer.data));
  yield* put(ShippingOptionsActions.shippingType(answer.data[0] ?? null));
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

/**
 * A charge of 0 means that nobody delivers there, and so does a price that the marketplace doesn't know. Any other failure
 * says nothing about that: the listing can't go out yet either, but the step offers to ask again.
 */
function* shippingPriceSaga({
  pickupAddress,
  shipMethod,
  boxSize,
}: ReturnType<typeof ShippingOptionsActions.fetchDeliveryCharges>): Workflow {
  const ids = [shipMethod?.id ?? '', boxSize?.id ?? '', pickupAddress?.areaId ?? ''] as const;
  const answer = numberAnswer(yield* call(shippingPriceService, ...ids));
  yield* put(
    answer.ok || isUnknown(answer)
      ? ShippingOptionsActions.deliveryCharges(answer.ok ? answer.data : 0)
      : ShippingOptionsActions.deliveryChargesFail(),
  );
}

/**
 * What a price depends on. The area is that of the address in sight: the chosen one, or else that of the item. The item
 * that was edited last stays selected after its screens have closed, so it counts only while one of them asks.
 */
function* priceTerms() {
  const { boxSize, shipMethod, pickupAddress } = yield* select(shippingOptionsStateSelector);
  const isEdited = isInFront('EditShippingOptionsScreen', 'EditPickupAddressScreen');
  const item = isEdited ? yield* select(selectedListing) : null;
  return {
    boxSizeId: boxSize?.id,
    shippingMethodId: shipMethod?.id,
    areaId: (pickupAddress ?? item?.pickupAddress)?.area?.id,
    currency: priceCurrency(yield* select(), item),
  };
}

function* fetchMinimumSellingPriceSaga(): Workflow {
  const terms = yield* call(priceTerms);
  const answer = recordAnswer(yield* sellerCall((sellerId) => minimumListingPriceService(sellerId, terms)));
  const price = answer.ok ? answer.data.data?.price : undefined;
  yield* put(
    typeof price === 'number'
      ? ShippingOptionsActions.minimumListingPriceSuccess(price)
      : ShippingOptionsActions.minimumListingPriceFail(),
  );
}

/** What the seller earns shows as a whole, or not at all. */
const isReckoned = recordWith('salePrice', 'commissionAmount', 'price');

function* patchDraftedPriceSaga(): Workflow {
  const terms = yield* call(priceTerms);
  const { patchPrice, pickupAddress } = yield* select(shippingOptionsStateSelector);
  const body = { ...terms, areaId: terms.areaId ?? pickupAddress?.areaId, salePrice: patchPrice };
  const answer = isReckoned(yield* sellerCall((sellerId) => calculatePriceService(sellerId, body)));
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
