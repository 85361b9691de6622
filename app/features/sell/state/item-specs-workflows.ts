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
import { listAnswer, nobodysAnswer, serverMessage, type ApiResponse } from '#/core/http/response';
import type { Id, SpecAttributeRecord } from '#/core/records';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions } from './item-specs-slice';
import { saveToDraft } from './save-to-draft';
import sellSelectCategoryStateSelector from './sell-select-category-selectors';
import {
  getBrandsAssociatedWithCategories,
  getBrandsService,
  productAttributesOtherService,
  productAttributesService,
} from './selling-services';

function* brandsAllFetchSaga(): Workflow {
  const answer = listAnswer(yield* call(getBrandsService));
  yield* put(
    answer.ok
      ? SpecsActions.brandSpecsSuccess(answer.data)
      : SpecsActions.brandSpecsFail(serverMessage(answer)),
  );
}

/** The brands of a category, or all of them where it has none. */
export function* fetchBrandsOf(categoryId: Id | null | undefined): Workflow {
  const answer = categoryId
    ? listAnswer(yield* call(getBrandsAssociatedWithCategories, categoryId))
    : nobodysAnswer;
  if (answer.ok && answer.data.length > 0) yield* put(SpecsActions.brandSpecsSuccess(answer.data));
  else yield* call(brandsAllFetchSaga);
}

function* brandsFetchSaga(): Workflow {
  const { categoryId } = yield* select(sellSelectCategoryStateSelector);
  yield* call(fetchBrandsOf, categoryId);
}

/** Asks the marketplace what it wants to know of an item of this category and brand. */
export function* fetchAttributesOf(
  categoryId: Id,
  brandId: Id | undefined,
): Workflow<ApiResponse<SpecAttributeRecord[]>> {
  return listAnswer(
    brandId
      ? yield* call(productAttributesService, categoryId, brandId)
      : yield* call(productAttributesOtherService, categoryId),
  );
}

/** The same for a step that shows them. Attributes that don't come are not asked for. */
export function* attributesOf(
  categoryId: Id | null | undefined,
  brandId: Id | undefined,
): Workflow<SpecAttributeRecord[]> {
  if (!categoryId) return [];
  const answer = yield* call(fetchAttributesOf, categoryId, brandId);
  return answer.ok ? answer.data : [];
}

function* brandAttributes(): Workflow {
  const { categoryId } = yield* select(sellSelectCategoryStateSelector);
  const { selectedBrand } = yield* select(itemSpecsStateSelector);
  yield* put(SpecsActions.addAttributes(yield* call(attributesOf, categoryId, selectedBrand?.id)));
}

const exitingSellFromItemSpecsSaga = () =>
  saveToDraft({
    show: SpecsActions.showSuccessModal(),
    hide: SpecsActions.hideSuccessModal(),
    close: SpecsActions.closeSuccessModal(),
    clear: SpecsActions.clearSelection(),
  });

const noBrands = () => SpecsActions.brandSpecsFail();
const noAttributes = () => SpecsActions.addAttributes([]);

const { brandSelected, otherBrandSelected, clearSelection } = SpecsActions;

export const itemSpecsWatcher = ownWatcher(
  on(SpecsActions.requestBrandSpecs, brandsFetchSaga, noBrands),
  on(SpecsActions.requestAllBrandSpecs, brandsAllFetchSaga, noBrands),
  // Only the last choice gets its attributes, and none after the category has changed.
  endedBy([otherBrandSelected.type, clearSelection.type], on(brandSelected, brandAttributes, noAttributes)),
  endedBy([brandSelected.type, clearSelection.type], on(otherBrandSelected, brandAttributes, noAttributes)),
  uncancelled(on(SpecsActions.exitItemSpecs, exitingSellFromItemSpecsSaga)),
);
