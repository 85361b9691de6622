import { call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { isUnknown, recordWith, serverMessage } from '#/core/http/response';
import { endPage, pageWorkers } from '#/core/page-workers';
import type { ProductSearchQuery } from '#/core/records';
import { getCategoryService } from '#/core/services/products';
import { searchProducts } from '#/features/product/state/product-search';
import { categoryProductsRootSelector } from './category-products-selectors';
import { CategoryProductsActions as Actions } from './category-products-slice';
import { linkedCategory } from './selected-category';

const failed = Actions.categoryProductRequestFail;
const thrown = (error: unknown) => failed(String(error));

interface PageRequest {
  payload: ProductSearchQuery;
}

function* productSaga({ payload }: PageRequest): Workflow {
  const answer = yield* call(searchProducts, { ...payload, offset: 0 });
  yield* endPage(answer, { loaded: Actions.categoryProductRequestSuccess, failed });
}

function* paginatedProductSaga({ payload }: PageRequest): Workflow {
  const { offset } = yield* select(categoryProductsRootSelector);
  const answer = yield* call(searchProducts, { ...payload, offset });
  yield* endPage(answer, { loaded: Actions.paginatedCategoryProductRequestSuccess, failed });
}

function* linkedCategorySaga({ categoryId }: ReturnType<typeof Actions.linkedCategoryRequest>): Workflow {
  const answer = recordWith('id')(yield* call(getCategoryService, categoryId));
  if (answer.ok) yield* put(Actions.pushCategory(linkedCategory(answer.data)));
  else if (isUnknown(answer)) yield* put(Actions.categoryProductRequestSuccess([]));
  else yield* put(failed(serverMessage(answer)));
}

/** Loads nothing: the screen asks for the first page by itself as soon as the filter is applied. */
function* categoryProductSagaFilter(): Workflow {
  yield* put(failed());
}

export const categoryProductsRootSagaWatcher = watcher(
  ...pageWorkers({
    first: [
      on(Actions.categoryProductRequest, productSaga, thrown),
      on(Actions.linkedCategoryRequest, linkedCategorySaga, thrown),
    ],
    next: on(Actions.paginatedCategoryProductRequest, paginatedProductSaga, thrown),
    // When another level is shown, a page that is still on its way must not be added to it.
    reset: [Actions.pushCategory, Actions.pop, Actions.categoryProductReset],
  }),
  on(Actions.categoryProductFiltersRequest, categoryProductSagaFilter),
);
