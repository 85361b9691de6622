import { itemsOf } from '#/core/base/items-of';
import {
  all,
  call,
  delay,
  on,
  ownWatcher,
  put,
  race,
  select,
  uncancelled,
  type Workflow,
} from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { mayHaveArrived, nobodysAnswer, type ApiResponse } from '#/core/http/response';
import { lookWithin, throughAbsence } from '#/core/http/through-absence';
import { sendingScreen } from '#/core/navigation/sending-place';
import { oneAfterAnother } from '#/core/one-after-another';
import type { Id, ListingAttribute, Named, SellerItemRecord } from '#/core/records';
import {
  createAttributeServiceListing,
  createAttributesServicesListing,
  deleteAttributeServiceListing,
  editAttributeServiceListing,
} from '#/core/services/sellers';
import { sellerCall } from '#/core/session/own-call';
import { selectUserProfile } from '#/core/session/root-selectors';
import { headlineElsewhere, renewCurrentItem } from '#/features/my-items/state/current-item';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
import {
  draftCalls,
  editing,
  goneIsFine,
  listingCalls,
  renewItem,
  showChanged,
  showUncertain,
  storeInTurn,
  type StoredItemCalls,
  untilFailure,
} from './edit-stored-item';
import { SpecsActions, type ItemSpecs } from './item-specs-slice';
import { CategorySelectActions } from './sell-select-category-slice';
import { createAttributesServices, deleteAttributeService, editAttributeService } from './selling-services';
import { itemCall } from './send-item';

/** How a stored item gets another category, and the brand and attributes that fit it. */

const { editingDraftCategory, editingListingCategory, editingCategoryEnd } = CategorySelectActions;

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

const removeValues = ({ id, attribute }: SellerItemRecord, { remove }: AttributeCalls) =>
  together(
    itemsOf(attribute).map(
      ({ attributeId = '' }) =>
        async (sellerId) =>
          goneIsFine(await throughAbsence(() => remove(sellerId, id, attributeId))),
    ),
  );

/**
 * Stores the chosen values. Those of another brand take the place of the old ones, which are deleted first; until the new
 * ones are all stored, another try deletes and creates again.
 */
function* saveValues(
  item: SellerItemRecord,
  attributes: AttributeCalls,
  { values, isNewBrand }: ItemSpecs,
): Workflow<ApiResponse> {
  const { createAll, createOne, replace } = attributes;
  const create = () =>
    values.length === 0 ? together([]) : sellerCall((sellerId) => createAll(sellerId, item.id, values));
  const createEach = (one: ItemCall<ListingAttribute>) =>
    together(values.map((value) => (sellerId) => one(sellerId, item.id, value)));

  if (itemsOf(item.attribute).length === 0) return yield* create();
  if (!isNewBrand) {
    return yield* together(
      values.map((value) => (sellerId) => replace(sellerId, item.id, value.attributeId, value)),
    );
  }
  return yield* untilFailure(
    () => removeValues(item, attributes),
    () => (createOne ? createEach(createOne) : create()),
  );
}

/** The values follow only a brand that the marketplace has taken. */
const saveSpecs = (calls: StoredItemCalls, attributes: AttributeCalls) =>
  function* save(item: SellerItemRecord, { specs }: { specs: ItemSpecs }): Workflow<ApiResponse> {
    const { brandId, genericBrandName } = specs;
    return yield* storeInTurn(
      calls,
      item.id,
      () => sellerCall((sellerId) => calls.change(sellerId, item.id, { brandId, genericBrandName })),
      () => saveValues(item, attributes, specs),
    );
  };

const specsEdit = (calls: StoredItemCalls, attributes: AttributeCalls) => ({
  calls,
  store: saveSpecs(calls, attributes),
  done: SpecsActions.editDraftItemSuccess,
  failed: SpecsActions.editDraftItemFail,
  // After a change of category, its page lies between.
  base: 'EditItem' as const,
});

/**
 * Completes with the marketplace's answer to a new category. If that got lost, the item as it is now tells whether the
 * change has arrived.
 */
function* moveItem(calls: StoredItemCalls, itemId: Id, categoryId: Id): Workflow<ApiResponse> {
  const sellerId = (yield* select(selectUserProfile()))?.seller?.id ?? '';
  const answer = yield* oneAfterAnother(`category ${itemId}`, () =>
    throughAbsence(() => calls.change(sellerId, itemId, { categoryId })),
  );
  if (!mayHaveArrived(answer)) return answer;
  const { now } = yield* race({ now: call(renewItem, calls, itemId), late: delay(lookWithin) });
  return now?.ok && now.data.category?.id === categoryId ? now : answer;
}

/** As of a seller who names the brand, and leaves the name empty. */
const noBrand = { brandId: null, genericBrandName: '' };

/**
 * Moves the current item to another category, while its seller goes on to the brand. The old brand and its answers go, as
 * the seller was told: whoever leaves now has a draft that lacks them, and not one that looks complete.
 */
const categoryEdit = (calls: StoredItemCalls, attributes: AttributeCalls) =>
  function* editCategorySaga({ category, itemId }: { category: Named; itemId: Id }): Workflow {
    const step = sendingScreen();
    const item = yield* select(selectedListing);
    const answer = item ? yield* call(moveItem, calls, itemId, category.id) : nobodysAnswer;
    if (!item || !answer.ok) {
      flashFailure(answer, yield* headlineElsewhere(item, step));
      // Brand and values that fit the refused category would land in the old one, so the seller chooses again.
      step.close('EditSelectCategoryScreen');
      yield* put(editingCategoryEnd(itemId));
      if (mayHaveArrived(answer)) yield* call(showUncertain, calls, itemId);
      return;
    }
    yield* itemCall((sellerId) => calls.change(sellerId, itemId, noBrand));
    yield* removeValues(item, attributes);
    // The marketplace's own copy may not come.
    const moved = { ...item, ...noBrand, categoryId: category.id, category, brand: null, attribute: [] };
    yield* call(renewCurrentItem, moved, calls.isDraft);
    yield* put(editingCategoryEnd(itemId));
    yield* call(showChanged, calls, itemId);
  };
const categoryFailed = (_: unknown, { itemId }: { itemId: Id }) => {
  flashFailure({ ok: false, status: 500 });
  return editingCategoryEnd(itemId);
};

export const editSpecsWatcher = ownWatcher(
  uncancelled(on(editingDraftCategory, categoryEdit(draftCalls, draftAttributes), categoryFailed)),
  uncancelled(on(editingListingCategory, categoryEdit(listingCalls, listingAttributes), categoryFailed)),
  editing(SpecsActions.editDraftItem, specsEdit(draftCalls, draftAttributes)),
  editing(SpecsActions.editListedItem, specsEdit(listingCalls, listingAttributes)),
);
