import { put, select } from 'typed-redux-saga';
import type { StoreState } from '#/core/base/selectors';
import type { Workflow } from '#/core/base/workflows';
import { serverMessage, type ApiResponse } from '#/core/http/response';
import { selectedCountrySelector } from '#/core/preference/preference-selectors';
import type { DraftBodyRecord, Id, ListingAttribute, PickedMedia } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import { selectDefaultUserProfile, selectUserProfile } from '#/core/session/root-selectors';
import conditionStateSelector from './condition-selectors';
import itemNameStateSelector from './item-name-selectors';
import itemSpecsStateSelector from './item-specs-selectors';
import sellSelectCategoryStateSelector from './sell-select-category-selectors';
import { CategorySelectActions } from './sell-select-category-slice';
import {
  createAttributesServices,
  createDraftService,
  deleteDraftService,
  pickUpAddressService,
  stockDraftService,
  updateDraftService,
  uploadAuthFilesService,
} from './selling-services';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { draftIdSelector } from './upload-sell-items-selectors';
import { UploadAssetActions } from './upload-sell-items-slice';

/**
 * What the answers of the selling flow become on the marketplace. A submission and every "save as a draft" create a
 * draft first, and put these steps together as they need them. All steps write to the draft that was created last.
 */

const heldDraft = draftIdSelector();
const countryOf = selectedCountrySelector();
const profileOf = selectUserProfile();
const ownAddress = selectDefaultUserProfile();

/** What the item form asks for. */
export function writtenFields(state: StoreState) {
  const item = itemNameStateSelector(state);
  return {
    title: item.itemInfo.title,
    description: item.itemInfo.description,
    acceptOffers: item.acceptOffer,
    boxAvailability: item.boxAvailability,
    acceptReturns: item.acceptReturns,
    itemInWarranty: item.itemInWarranty,
  };
}
const itemFields = (state: StoreState) => ({
  ...writtenFields(state),
  warrantyNote: itemNameStateSelector(state).warrantyNote,
});

export function shippingFields(state: StoreState) {
  const { boxSize, shipMethod, freeShipping, shippingByVarkoo } = shippingOptionsStateSelector(state);
  return { boxSizeId: boxSize?.id, shippingMethodId: shipMethod?.id, freeShipping, shippingByVarkoo };
}

/** The answers of every step as they stand now. An answer that is missing leaves its field out. */
export const draftBody = (state: StoreState): DraftBodyRecord => ({
  categoryId: sellSelectCategoryStateSelector(state).categoryId ?? undefined,
  brandId: itemSpecsStateSelector(state).selectedBrand?.id,
  itemConditionId: conditionStateSelector(state).selectedCondition.id,
  ...itemFields(state),
  ...shippingFields(state),
  price: shippingOptionsStateSelector(state).salePrice || 0,
  currency: countryOf(state).currency?.[0]?.code,
});

/** The last step shows the user's own address until another one is chosen. */
export const pickupAddressOf = (state: StoreState) =>
  shippingOptionsStateSelector(state).pickupAddress ?? ownAddress(state) ?? null;

/** Creates a draft, empty or with what is known already. Until that has succeeded, no later step finds a draft. */
export function* draftSaga(body?: DraftBodyRecord): Workflow<ApiResponse> {
  yield* put(UploadAssetActions.draftId(null));
  const answer = yield* sellerCall((sellerId) => createDraftService(sellerId, body));
  if (!answer.ok) return answer;
  const id = answer.data?.id;
  if (!id) return { ok: false, status: answer.status };
  yield* put(UploadAssetActions.draftId(id));
  return answer;
}

/** One call for the held draft; without one nothing is sent, which counts as a failure. */
export function* draftCall<T>(
  service: (sellerId: Id, draftId: Id) => Promise<ApiResponse<T>>,
): Workflow<ApiResponse<T>> {
  const draftId = yield* select(heldDraft);
  return draftId ? yield* sellerCall((sellerId) => service(sellerId, draftId)) : { ok: false };
}

export const updateDraft = (body: DraftBodyRecord) =>
  draftCall((sellerId, draftId) => updateDraftService(sellerId, draftId, body));

export const deleteDraftSaga = () => draftCall(deleteDraftService);

// What each step of the flow writes into a draft that exists. Nothing to write counts as written.

export function* categorySelectedSaga(): Workflow<ApiResponse> {
  const { categoryId } = yield* select(sellSelectCategoryStateSelector);
  const answer = yield* updateDraft({ categoryId: categoryId ?? undefined });
  if (!answer.ok) yield* put(CategorySelectActions.requestSelectCategoriesFail(serverMessage(answer)));
  return answer;
}

export function* addBrandSaga(): Workflow<ApiResponse> {
  const { selectedBrand } = yield* select(itemSpecsStateSelector);
  return yield* updateDraft({ brandId: selectedBrand?.id });
}

export function* addAttributeSaga(values?: (ListingAttribute | null)[]): Workflow<ApiResponse | undefined> {
  const chosen = values ?? (yield* select(itemSpecsStateSelector)).specSelected;
  if (chosen.length === 0) return undefined;
  return yield* draftCall((sellerId, draftId) => createAttributesServices(sellerId, draftId, chosen));
}

export function* submitConditionSaga(): Workflow<ApiResponse> {
  const { selectedCondition } = yield* select(conditionStateSelector);
  return yield* updateDraft({ itemConditionId: selectedCondition.id });
}

export function* addProofsSaga(files?: PickedMedia[]): Workflow<ApiResponse | undefined> {
  const proofs = files ?? (yield* select(itemNameStateSelector)).authFiles;
  if (proofs.length === 0) return undefined;
  return yield* draftCall((sellerId, draftId) => uploadAuthFilesService(sellerId, draftId, proofs));
}

export function* itemInfoSaga(): Workflow<ApiResponse | undefined> {
  const answer = yield* updateDraft(yield* select(itemFields));
  const proofs = yield* addProofsSaga();
  return answer.ok ? proofs : answer;
}

export function* stockDraftSaga(): Workflow<ApiResponse> {
  const { quantity } = yield* select(itemNameStateSelector);
  return yield* draftCall((sellerId, draftId) => stockDraftService(sellerId, draftId, quantity));
}

export function* selectingBoxSizeSaga(): Workflow<ApiResponse | undefined> {
  const { boxSize } = yield* select(shippingOptionsStateSelector);
  return boxSize ? yield* updateDraft({ boxSize }) : undefined;
}

export function* selectingPickupAddressForDraft(): Workflow<ApiResponse | undefined> {
  const address = yield* select(pickupAddressOf);
  if (!address) return undefined;
  return yield* draftCall((sellerId, draftId) => pickUpAddressService(sellerId, draftId, address));
}

export function* shippingSaga(price: number): Workflow<ApiResponse> {
  return yield* updateDraft({ ...(yield* select(shippingFields)), price });
}

/** The draft ends up in the currency of the seller's account, whatever country the app shows. */
export function* sellPriceSaga(price: number): Workflow<ApiResponse> {
  const currency = (yield* select(profileOf))?.currency;
  return yield* updateDraft({ currency, price });
}
