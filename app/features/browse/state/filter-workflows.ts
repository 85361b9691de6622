import { call, select } from 'typed-redux-saga';
import { on, unreported, watcher, type Workflow } from '#/core/base/workflows';
import { endPage } from '#/core/page-workers';
import preferenceStateSelector from '#/core/preference/preference-selectors';
import { languageQuery } from '#/core/services/list-query';
import { getBrandsService, getCategoriesService, getItemConditionService } from '#/core/services/products';
import { FilterActions as Actions } from './filter-slice';

const failed = Actions.filterRequestFail;

function* categorySaga(): Workflow {
  const { selectedCountry } = yield* select(preferenceStateSelector);
  const query = { country: selectedCountry.alpha2Code, ...languageQuery() };
  const answer = yield* call(getCategoriesService, query);
  yield* endPage(answer, { loaded: Actions.filterCategoryRequestSuccess, failed });
}

function* brandSaga(): Workflow {
  const { selectedCountry } = yield* select(preferenceStateSelector);
  const answer = yield* call(getBrandsService, { country: selectedCountry.alpha2Code });
  yield* endPage(answer, { loaded: Actions.brandRequestSuccess, failed });
}

function* itemConditionSaga(): Workflow {
  const answer = yield* call(getItemConditionService);
  yield* endPage(answer, { loaded: Actions.itemConditionRequestSuccess, failed });
}

const thrown = (error: unknown) => failed(String(error));

export const filterRootSagaWatcher = watcher(
  on(Actions.filterCategoryRequest, unreported(categorySaga, thrown)),
  on(Actions.brandRequest, unreported(brandSaga, thrown)),
  on(Actions.itemConditionRequest, unreported(itemConditionSaga, thrown)),
);
