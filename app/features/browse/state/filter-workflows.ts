import { call } from 'typed-redux-saga';
import { audience } from '#/core/audience';
import { on, unreported, watcher, type Workflow } from '#/core/base/workflows';
import { endPage } from '#/core/page-workers';
import { getBrandsService, getCategoriesService, getItemConditionService } from '#/core/services/products';
import { FilterActions as Actions } from './filter-slice';

const failed = Actions.filterRequestFail;

function* categorySaga(): Workflow {
  const answer = yield* call(getCategoriesService, yield* audience());
  yield* endPage(answer, { loaded: Actions.filterCategoryRequestSuccess, failed });
}

function* brandSaga(): Workflow {
  const { country } = yield* audience();
  const answer = yield* call(getBrandsService, { country });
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
