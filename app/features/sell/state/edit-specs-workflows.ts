import type { StoreState } from '#/core/base/selectors';
import {
  all,
  call,
  endedBy,
  on,
  ownWatcher,
  put,
  select,
  uncancelled,
  type Workflow,
} from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { nobodysAnswer, serverMessage, type ApiResponse } from '#/core/http/response';
import { isInFront } from '#/core/navigation/in-front';
import { navigateBackTo } from '#/core/navigation/navigation-service';
import type { Id, ListingAttribute, SellerItemRecord } from '#/core/records';
import {
  createAttributeServiceListing,
  createAttributesServicesListing,
  deleteAttributeServiceListing,
  editAttributeServiceListing,
} from '#/core/services/sellers';
import { sellerCall } from '#/core/session/own-call';
import { myItemsStateSelector, selectedListing } from '#/features/my-items/state/my-items-selectors';
import {
  draftCalls,
  editing,
  goneIsFine,
  inTurn,
  listingCalls,
  showChanged,
  storeInTurn,
  type StoredItemCalls,
} from './edit-stored-item';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions } from './item-specs-slice';
import { attributesOf, fetchAttributesOf, fetchBrandsOf } from './item-specs-workflows';
import { newCategoryOf } from './new-category';
import { CategorySelectActions } from './sell-select-category-slice';
import sellSelectCategoryStateSelector from './sell-select-category-selectors';
import { createAttributesServices, deleteAttributeService, editAttributeService } from './selling-services';

/** How a stored item gets another category, and the brand and attributes that fit it. */

function* editBrandsFetchSaga(): Workflow {
  const item = yield* select(selectedListing);
  yield* call(fetchBrandsOf, (yield* select(newCategoryOf)) ?? item?.category?.id);
}

type BrandPick =
  ReturnType<typeof SpecsActions.editBrandSelected> | ReturnType<typeof SpecsActions.editOtherBrandSelected>;

function* editBrandAttributes(pick: BrandPick): Workflow {
  const brandId = 'brand' in pick ? pick.brand.id : undefined;
  yield* put(SpecsActions.addAttributes(yield* call(attributesOf, pick.categoryId, brandId)));
}

/**
 * Counts what the marketplace asks of a draft, which tells whether the draft is complete. Where that doesn't come, the
 * draft's own answers count: nothing says that one is missing.
 */
function* editBrandAttributesCheck({
  brand,
  category,
}: ReturnType<typeof SpecsActions.brandsCheckSpecs>): Workflow {
  const { selectedAttributes } = yield* select(myItemsStateSelector);
  const asked = yield* call(fetchAttributesOf, category.id, brand?.id);
  yield* put(SpecsActions.brandsContainsSpecs(asked.ok ? asked.data.length : selectedAttributes.length));
}

type ItemCall<Argument> = (sellerId: Id, itemId: Id, argument: Argument) => Promise<ApiResponse>;

interface AttributeCalls {
  createAll: ItemCall<ListingAttribute[]>;
  /** Listings take new values one by one. */
  createOne?: ItemCall<ListingAttribute>;
  remove: ItemCall<Id>;
  replace: typeof editAttributeService;
}
const draftAttributes: AttributeCalls = {
  createAll: createAttributesServices,
  remove: deleteAttributeService,
  replace: editAttributeService,
};
const listingAttributes: AttributeCalls = {
  createAll: createAttributesServicesListing,
  createOne: createAttributeServiceListing,
  remove: deleteAttributeServiceListing,
  replace: editAttributeServiceListing,
};

/** Runs calls side by side. The first failure among their answers counts for all. */
function* together(calls: ((sellerId: Id) => Promise<ApiResponse>)[]): Workflow<ApiResponse> {
  const answers = yield* all(calls.map((service) => sellerCall(service)));
  return answers.find(({ ok }) => !ok) ?? { ok: true, status: 200, data: undefined };
}

/**
 * Stores the chosen values. After a change of brand the old ones are deleted first; until the new ones are all stored,
 * another try deletes and creates again.
 */
function* saveValues(
  itemId: Id,
  { createAll, createOne, remove, replace }: AttributeCalls,
  answers: StoreState,
): Workflow<ApiResponse> {
  const { selectedAttributes } = myItemsStateSelector(answers);
  const { specSelectedMap, clearSpec, clearSpecIdArr } = itemSpecsStateSelector(answers);
  const values = Object.values(specSelectedMap).map(({ attribute }) => attribute);
  const create = () =>
    values.length === 0 ? together([]) : sellerCall((sellerId) => createAll(sellerId, itemId, values));
  const createEach = (one: ItemCall<ListingAttribute>) =>
    together(values.map((value) => (sellerId) => one(sellerId, itemId, value)));

  if (selectedAttributes.length > 0 && !clearSpec) {
    return yield* together(
      values.map((value) => (sellerId) => replace(sellerId, itemId, value.attributeId, value)),
    );
  }
  const answer =
    selectedAttributes.length === 0
      ? yield* create()
      : yield* inTurn(
          () =>
            together(
              clearSpecIdArr.map(
                (attributeId) => async (sellerId) => goneIsFine(await remove(sellerId, itemId, attributeId)),
              ),
            ),
          () => (createOne ? createEach(createOne) : create()),
        );
  const isStillThere = (yield* select(itemSpecsStateSelector)).clearSpecIdArr === clearSpecIdArr;
  if (answer.ok && isStillThere) yield* put(SpecsActions.emptySpecArr());
  return answer;
}

/** The values follow only a brand that the marketplace has taken. */
const saveSpecs = (calls: StoredItemCalls, attributes: AttributeCalls) =>
  function* save({ id }: SellerItemRecord, _: unknown, answers: StoreState): Workflow<ApiResponse> {
    const { editSelectedBrand, isOtherBrandSelected, genericBrandName } = itemSpecsStateSelector(answers);
    const brand = isOtherBrandSelected
      ? { brandId: null, genericBrandName }
      : { brandId: editSelectedBrand?.id, genericBrandName: null };
    const answer = yield* storeInTurn(
      calls,
      id,
      () => sellerCall((sellerId) => calls.change(sellerId, id, brand)),
      () => saveValues(id, attributes, answers),
    );
    if (answer.ok) yield* put(SpecsActions.newCategoryAnswered(id));
    return answer;
  };

const specsEdit = (calls: StoredItemCalls, attributes: AttributeCalls) => ({
  calls,
  store: saveSpecs(calls, attributes),
  done: SpecsActions.editDraftItemSuccess,
  failed: SpecsActions.editDraftItemFail,
  // After a change of category, its page lies between.
  base: 'EditItem' as const,
});

/** Brand and values that fit a refused category would land in the old one, so the seller goes back and chooses again. */
function refuseCategory(answer: ApiResponse) {
  flashFailure(answer);
  if (isInFront('EditItemSpecsScreen')) navigateBackTo('EditSelectCategoryScreen');
  return SpecsActions.newCategoryRefused();
}

/** Moves the current item to the category that was just chosen, while its seller goes on to the brand. */
const categoryEdit = (calls: StoredItemCalls) =>
  function* editCategorySaga(): Workflow {
    const item = yield* select(selectedListing);
    const { categoryId } = yield* select(sellSelectCategoryStateSelector);
    const answer =
      item && categoryId
        ? yield* sellerCall((sellerId) => calls.change(sellerId, item.id, { categoryId }))
        : nobodysAnswer;
    if (!item || !categoryId || !answer.ok) {
      yield* put(CategorySelectActions.requestSelectCategoriesFail(serverMessage(answer)));
      yield* put(refuseCategory(answer));
      return;
    }
    yield* call(showChanged, calls, item.id);
    yield* put(SpecsActions.newCategoryStored(item.id, categoryId));
  };
const categoryFailed = () => refuseCategory({ ok: false, status: 500 });

const noAttributes = () => SpecsActions.addAttributes([]);
const { editBrandSelected, editOtherBrandSelected, clearSelection } = SpecsActions;

export const editSpecsWatcher = ownWatcher(
  uncancelled(on(CategorySelectActions.editingDraftCategory, categoryEdit(draftCalls), categoryFailed)),
  uncancelled(on(CategorySelectActions.editingListingCategory, categoryEdit(listingCalls), categoryFailed)),
  on(SpecsActions.requestEditBrands, editBrandsFetchSaga, () => SpecsActions.brandSpecsFail()),
  // Only the last choice gets its attributes, and none after the category has changed.
  endedBy(
    [editOtherBrandSelected.type, clearSelection.type],
    on(editBrandSelected, editBrandAttributes, noAttributes),
  ),
  endedBy(
    [editBrandSelected.type, clearSelection.type],
    on(editOtherBrandSelected, editBrandAttributes, noAttributes),
  ),
  on(SpecsActions.brandsCheckSpecs, editBrandAttributesCheck, () => SpecsActions.brandsContainsSpecs(0)),
  editing(SpecsActions.editDraftItem, specsEdit(draftCalls, draftAttributes)),
  editing(SpecsActions.editListedItem, specsEdit(listingCalls, listingAttributes)),
);
