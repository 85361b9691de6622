import { all, call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { isUnknown, listAnswer, recordWith, serverMessage } from '#/core/http/response';
import { endPage, pageWorkers } from '#/core/page-workers';
import type { ProductSearchQuery } from '#/core/records';
import { getCategoryService } from '#/core/services/products';
import { searchProducts } from '#/features/product/state/product-search';
import { categoryProductsRootSelector } from './category-products-selectors';
import { CategoryProductsActions as Actions } from './category-products-slice';
import { selectSelectedFilterData } from './filter-selectors';
import { linkedCategory } from './selected-category';

const appliedFilter = selectSelectedFilterData();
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

/** The category and its products are asked for together. Products that didn't come are asked for by the screen. */
function* linkedCategorySaga({ categoryId }: ReturnType<typeof Actions.linkedCategoryRequest>): Workflow {
  const query = { ...(yield* select(appliedFilter)), categories: [categoryId] };
  const { category, products } = yield* all({
    category: call(getCategoryService, categoryId),
    products: call(searchProducts, { ...query, offset: 0 }),
  });
  const answer = recordWith('id')(category);
  const page = listAnswer(products);
  if (answer.ok) {
    yield* put(
      Actions.pushCategory(linkedCategory(answer.data), page.ok ? { query, data: page.data } : undefined),
    );
  } else if (isUnknown(answer)) yield* put(Actions.categoryProductRequestSuccess([]));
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
