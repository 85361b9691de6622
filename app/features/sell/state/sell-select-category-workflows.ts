import { call, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { listAnswer, serverMessage } from '#/core/http/response';
import { CategorySelectActions } from './sell-select-category-slice';
import { getCategoriesTreeService } from './selling-services';

function* categoriesFetchSaga(): Workflow {
  const answer = listAnswer(yield* call(getCategoriesTreeService));
  yield* put(
    answer.ok
      ? CategorySelectActions.selectCategoriesDataSuccess(answer.data)
      : CategorySelectActions.requestSelectCategoriesFail(serverMessage(answer)),
  );
}

export const sellSelectCategoryRootWatcher = ownWatcher(
  on(CategorySelectActions.requestSelectCategoriesData, categoriesFetchSaga, () =>
    CategorySelectActions.requestSelectCategoriesFail(),
  ),
);
