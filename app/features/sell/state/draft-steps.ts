import { itemsOf } from '#/core/base/items-of';
import type { StoreState } from '#/core/base/selectors';
import { put, type Workflow } from '#/core/base/workflows';
import { listAnswer, recordWith, serverMessage, type ApiResponse } from '#/core/http/response';
import { selectedCountrySelector } from '#/core/preference/preference-selectors';
import type { DraftBodyRecord, Id, SellerItemRecord } from '#/core/records';
import { listQuery } from '#/core/services/list-query';
import { selectDefaultUserProfile } from '#/core/session/root-selectors';
import conditionStateSelector from './condition-selectors';
import itemNameStateSelector from './item-name-selectors';
import itemSpecsStateSelector from './item-specs-selectors';
import sellSelectCategoryStateSelector from './sell-select-category-selectors';
import { CategorySelectActions } from './sell-select-category-slice';
import {
  createAttributesServices,
  createDraftService,
  deleteDraftService,
  getAllDraftsService,
  getDraftService,
  pickUpAddressService,
  stockDraftService,
  updateDraftService,
  uploadAuthFilesService,
} from './selling-services';
import { findIn, itemCall } from './send-item';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { UploadAssetActions } from './upload-sell-items-slice';

/**
 * What the answers of the selling flow become on the marketplace. A submission and every "save as a draft" create a
 * draft first, and put these steps together as they need them.
 */

/**
 * A draft that has just been created, and what belongs into it: the store as it stood when the seller pressed the button.
 * With a video, sending takes minutes, and by then the steps of the flow can hold the answers of another item.
 */
export interface NewDraft {
  id: Id;
  answers: StoreState;
}

const countryOf = selectedCountrySelector();
const ownAddress = selectDefaultUserProfile();

/** What the item form asks for. */
function itemFields(state: StoreState) {
  const item = itemNameStateSelector(state);
  return {
    title: item.itemInfo.title,
    description: item.itemInfo.description,
    acceptOffers: item.acceptOffer,
    boxAvailability: item.boxAvailability,
    acceptReturns: item.acceptReturns,
    itemInWarranty: item.itemInWarranty,
    warrantyNote: item.warrantyNote,
  };
}

function shippingFields(state: StoreState) {
  const { boxSize, shipMethod, freeShipping, shippingByVarkoo } = shippingOptionsStateSelector(state);
  return { boxSizeId: boxSize?.id, shippingMethodId: shipMethod?.id, freeShipping, shippingByVarkoo };
}

/**
 * The code of the currency that stands beside the field of the price: that of the country which the app shows. The
 * seller's account can be in another one.
 */
export const priceCurrency = (state: StoreState) => countryOf(state).currency?.[0]?.code;

/** The answers of every step. One that is missing leaves its field out. */
export const draftBody = (state: StoreState): DraftBodyRecord => ({
  categoryId: sellSelectCategoryStateSelector(state).categoryId ?? undefined,
  brandId: itemSpecsStateSelector(state).selectedBrand?.id,
  itemConditionId: conditionStateSelector(state).selectedCondition.id,
  ...itemFields(state),
  ...shippingFields(state),
  price: shippingOptionsStateSelector(state).salePrice || 0,
  currency: priceCurrency(state),
});

/** The same for an exit to a draft. */
export const draftBodyWithOriginalPrice = (state: StoreState): DraftBodyRecord => ({
  ...draftBody(state),
  originalBuyingPrice: shippingOptionsStateSelector(state).originalBuyingPrice,
});

/** The last step shows the user's own address until another one is chosen. */
export const pickupAddressOf = (state: StoreState) =>
  shippingOptionsStateSelector(state).pickupAddress ?? ownAddress(state) ?? null;

/**
 * Looks among the newest drafts for the one that was to be created: with these texts, and nothing added to it yet. The item
 * is then written over it, so an older draft must not pass for it. Its photos may never have arrived, but its texts have.
 * They come in the language that is asked for, and are written in the first.
 */
const findNewDraft = (body?: DraftBodyRecord) => async (sellerId: Id) => {
  const newest = { ...listQuery({ order: 'modifiedOn DESC', limit: 10 }), lang: 'en' as const };
  const answer = listAnswer(await getAllDraftsService(sellerId, newest));
  if (!answer.ok) return answer;
  const isNew = ({ title, description, categoryId, images, video, attribute }: SellerItemRecord) =>
    (title || null) === (body?.title?.en || null) &&
    (description || null) === (body?.description?.en || null) &&
    (categoryId ?? undefined) === body?.categoryId &&
    !video &&
    itemsOf(images).length + itemsOf(attribute).length === 0;
  return { ...answer, data: answer.data.find(isNew) };
};

/** Creates a draft, empty or with what is known already. */
export function* draftSaga(body?: DraftBodyRecord): Workflow<ApiResponse<SellerItemRecord>> {
  yield* put(UploadAssetActions.draftId(null));
  const answer = recordWith('id')(
    yield* itemCall((sellerId) => createDraftService(sellerId, body), findNewDraft(body)),
  );
  if (answer.ok) yield* put(UploadAssetActions.draftId(answer.data.id));
  return answer;
}

export const updateDraft = ({ id }: NewDraft, body: DraftBodyRecord) =>
  itemCall((sellerId) => updateDraftService(sellerId, id, body));

export const deleteDraftSaga = ({ id }: NewDraft) => itemCall((sellerId) => deleteDraftService(sellerId, id));

// What each step of the flow writes into the draft. Nothing to write counts as written.

export function* categorySelectedSaga(draft: NewDraft): Workflow<ApiResponse> {
  const { categoryId } = sellSelectCategoryStateSelector(draft.answers);
  const answer = yield* updateDraft(draft, { categoryId: categoryId ?? undefined });
  if (!answer.ok) yield* put(CategorySelectActions.requestSelectCategoriesFail(serverMessage(answer)));
  return answer;
}

export const addBrandSaga = (draft: NewDraft) =>
  updateDraft(draft, { brandId: itemSpecsStateSelector(draft.answers).selectedBrand?.id });

export function* addAttributeSaga({ id, answers }: NewDraft): Workflow<ApiResponse | undefined> {
  const { specSelected } = itemSpecsStateSelector(answers);
  if (specSelected.length === 0) return undefined;
  // Where the connection broke off, a part may have arrived. The marketplace would have that twice.
  let missing = specSelected;
  return yield* itemCall(
    (sellerId) => createAttributesServices(sellerId, id, missing),
    findIn(getDraftService, id, ({ attribute }) => {
      const stored = itemsOf(attribute).map(({ attributeId }) => attributeId);
      missing = itemsOf(specSelected).filter(({ attributeId }) => !stored.includes(attributeId));
      return missing.length === 0;
    }),
  );
}

export const submitConditionSaga = (draft: NewDraft) =>
  updateDraft(draft, { itemConditionId: conditionStateSelector(draft.answers).selectedCondition.id });

export function* addProofsSaga({ id, answers }: NewDraft): Workflow<ApiResponse | undefined> {
  const { authFiles } = itemNameStateSelector(answers);
  if (authFiles.length === 0) return undefined;
  return yield* itemCall(
    (sellerId) => uploadAuthFilesService(sellerId, id, authFiles),
    findIn(getDraftService, id, ({ authenticBadgeRequest }) => itemsOf(authenticBadgeRequest).length > 0),
  );
}

export function* itemInfoSaga(draft: NewDraft): Workflow<ApiResponse | undefined> {
  const answer = yield* updateDraft(draft, itemFields(draft.answers));
  const proofs = yield* addProofsSaga(draft);
  return answer.ok ? proofs : answer;
}

export function* stockDraftSaga({ id, answers }: NewDraft): Workflow<ApiResponse> {
  const { quantity } = itemNameStateSelector(answers);
  return yield* itemCall((sellerId) => stockDraftService(sellerId, id, quantity));
}

export function* selectingBoxSizeSaga(draft: NewDraft): Workflow<ApiResponse | undefined> {
  const { boxSize } = shippingOptionsStateSelector(draft.answers);
  return boxSize ? yield* updateDraft(draft, { boxSize }) : undefined;
}

export function* selectingPickupAddressForDraft({
  id,
  answers,
}: NewDraft): Workflow<ApiResponse | undefined> {
  const address = pickupAddressOf(answers);
  if (!address) return undefined;
  return yield* itemCall((sellerId) => pickUpAddressService(sellerId, id, address));
}

export const shippingSaga = (draft: NewDraft, price: number) =>
  updateDraft(draft, { ...shippingFields(draft.answers), price });

export const sellPriceSaga = (draft: NewDraft, price: number) =>
  updateDraft(draft, { currency: priceCurrency(draft.answers), price });
