import { audience } from '#/core/audience';
import { itemsOf } from '#/core/base/items-of';
import { call, on, put, watcher, type Workflow } from '#/core/base/workflows';
import { recordAnswer, serverMessage } from '#/core/http/response';
import { getSubCategoriesTreeService } from '#/core/services/products';
import { SelectCategoryActions as Actions } from './select-category-slice';

function* categorySaga({ categoryId }: ReturnType<typeof Actions.subCategoryRequest>): Workflow {
  const answer = recordAnswer(yield* call(getSubCategoriesTreeService, categoryId, yield* audience()));
  yield* put(
    answer.ok
      ? Actions.subCategoryRequestSuccess(itemsOf(answer.data.children))
      : Actions.requestFail(serverMessage(answer)),
  );
}

export const selectCategoryRootSagaWatcher = watcher(
  on(Actions.subCategoryRequest, categorySaga, (error) => Actions.requestFail(String(error))),
);
