/*
 * Loads the category tree when it is requested. The audience is worked out first and passed to the
 * service, and `endPage` gets the answer with the success and failure actions, one of which ends
 * the loader.
 */
import { audience } from '#/core/audience';
import { call, on, watcher, type Workflow } from '#/core/base/workflows';
import { endPage } from '#/core/page-workers';
import { getCategoriesTreeService } from '#/core/services/products';
import { CategoriesActions as Actions } from './categories-slice';

const failed = Actions.categoryTreeRequestFail;

function* categoriesListSaga(): Workflow {
  const answer = yield* call(getCategoriesTreeService, yield* audience());
  yield* endPage(answer, { loaded: Actions.categoryTreeRequestSuccess, failed });
}

export const categoriesRootSagaWatcher = watcher(on(Actions.categoryTreeRequest, categoriesListSaga, failed));
