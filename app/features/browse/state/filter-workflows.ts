/*
 * Loads the three lists that the filter sheets offer. Each request action starts its own saga,
 * which asks a product service and passes the outcome to endPage, and that ends in the list's
 * success action or in a failure that names the list.
 */
import { audience } from '#/core/audience';
import type { AnyAction } from '#/core/base/reducer';
import { call, endedBy, on, unreported, watcher, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import { endPage } from '#/core/page-workers';
import { PreferenceTypes } from '#/core/preference/preference-slice';
import { getBrandsService, getCategoriesService, getItemConditionService } from '#/core/services/products';
import { FilterActions as Actions, type ChoiceList } from './filter-slice';

/** Loads what a sheet offers. What is on its way when the country changes is of the old country, and is dropped. */
function choices<Item>(
  list: ChoiceList,
  request: Parameters<typeof on>[0],
  ask: () => Workflow<ApiResponse<Item[]>>,
  loaded: (data: Item[]) => AnyAction,
) {
  // Binds the list name, so that the reducer marks the right entry of requests as failed.
  const failed = (errorMessage?: string) => Actions.filterRequestFail(errorMessage, list);
  const load = function* (): Workflow {
    yield* endPage(yield* call(ask), { loaded, failed });
  };
  // The reducer empties the filter on the same action, so a late answer would otherwise refill it.
  return endedBy(
    [PreferenceTypes.SELECTED_COUNTRY],
    on(
      request,
      unreported(load, (error) => failed(String(error))),
    ),
  );
}

function* categorySaga() {
  return yield* call(getCategoriesService, yield* audience());
}

/**
 * Brands go out by country alone, so the language is left out.
 */
function* brandSaga() {
  const { country } = yield* audience();
  return yield* call(getBrandsService, { country });
}

function* itemConditionSaga() {
  return yield* call(getItemConditionService);
}

export const filterRootSagaWatcher = watcher(
  choices('categories', Actions.filterCategoryRequest, categorySaga, Actions.filterCategoryRequestSuccess),
  choices('brands', Actions.brandRequest, brandSaga, Actions.brandRequestSuccess),
  choices('conditions', Actions.itemConditionRequest, itemConditionSaga, Actions.itemConditionRequestSuccess),
);
