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
import { serverMessage } from '#/core/http/response';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions } from './item-specs-slice';
import { allBrands, attributesOf, brandsOf } from './marketplace-questions';
import { saveToDraft } from './save-to-draft';
import sellSelectCategoryStateSelector from './sell-select-category-selectors';

const offerBrands = (answer: Awaited<ReturnType<typeof allBrands>>) =>
  answer.ok
    ? SpecsActions.brandSpecsSuccess(answer.data)
    : SpecsActions.brandSpecsFail(serverMessage(answer));

function* brandsAllFetchSaga(): Workflow {
  yield* put(offerBrands(yield* call(allBrands)));
}

function* brandsFetchSaga(): Workflow {
  const { categoryId } = yield* select(sellSelectCategoryStateSelector);
  yield* put(offerBrands(yield* call(brandsOf, categoryId)));
}

/** Attributes that don't come are not asked for. */
function* brandAttributes(): Workflow {
  const { categoryId } = yield* select(sellSelectCategoryStateSelector);
  const { selectedBrand } = yield* select(itemSpecsStateSelector);
  const answer = categoryId && (yield* call(attributesOf, { categoryId, brandId: selectedBrand?.id }));
  yield* put(SpecsActions.addAttributes(answer && answer.ok ? answer.data : []));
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
