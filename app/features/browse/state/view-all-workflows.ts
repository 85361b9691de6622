import { call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import { endPage, latestFirst, pageWorkers } from '#/core/page-workers';
import type { ProductRecord } from '#/core/records';
import {
  authenticProductService,
  getLatestService,
  getProductsBySeller,
  getPromotionalCategoryProductsService,
  getRelatedProducts,
} from '#/core/services/products';
import { getRecommendedService } from '#/core/services/users';
import { selectViewerId } from '#/core/session/root-selectors';
import { searchProducts } from '#/features/product/state/product-search';
import { viewAllRootSelector } from './view-all-selectors';
import { ViewAllActions as Actions, viewAllPerPage, type ViewAllList } from './view-all-slice';

/** The offset with which the list of the latest products ends. */
const lastLatestOffset = 120;

const viewerIdOf = selectViewerId();
const failed = Actions.viewAllRequestFailed;
const nothing: ApiResponse<ProductRecord[]> = { ok: true, status: 204, data: [] };

/** Asks for a page of a list. A kind that doesn't exist, or that lacks what it needs, is empty. */
function* productPage(list: ViewAllList, offset = 0): Workflow<ApiResponse<ProductRecord[]>> {
  const { APIType, queryParams, sellerId, productId, categoryId, promotionalCategoryId } = list;
  const query = yield* call(latestFirst, viewAllPerPage, offset);
  switch (APIType) {
    case 'latest':
      return yield* call(getLatestService, query);
    case 'recommended': {
      const viewerId = yield* select(viewerIdOf);
      return viewerId ? yield* call(getRecommendedService, viewerId, query) : nothing;
    }
    case 'sellerProduct':
      return sellerId ? yield* call(getProductsBySeller, sellerId, query) : nothing;
    case 'relatedProduct':
      return productId ? yield* call(getRelatedProducts, productId, query) : nothing;
    case 'authentic':
      return yield* call(authenticProductService, query);
    case 'promotional':
      return promotionalCategoryId
        ? yield* call(getPromotionalCategoryProductsService, promotionalCategoryId, query)
        : nothing;
    case 'featured':
      return yield* call(searchProducts, { featured: true, ...queryParams, offset });
    case 'discounted':
      return yield* call(searchProducts, { discounted: true, ...queryParams, offset });
    case 'category':
      return categoryId ? yield* call(searchProducts, { categories: [categoryId], offset }) : nothing;
    default:
      return nothing;
  }
}

function* viewAllProductSaga(list: ViewAllList): Workflow {
  yield* endPage(yield* call(productPage, list), { loaded: Actions.viewAllRequestSuccess, failed });
}

function* useFiltersValueSaga(list: ViewAllList): Workflow {
  yield* endPage(yield* call(productPage, list), {
    loaded: Actions.viewAllRequestSuccess,
    ended: Actions.reachedFinalPage,
    failed,
  });
}

function* viewAllMorePaginationSaga(list: ViewAllList): Workflow {
  const { offset } = yield* select(viewAllRootSelector);
  const answer = yield* call(productPage, list, offset);
  if (answer.ok && list.APIType === 'latest' && offset >= lastLatestOffset) {
    yield* put(Actions.reachedFinalPage());
  }
  yield* endPage(answer, { loaded: Actions.viewAllMoreSuccess, ended: Actions.reachedFinalPage, failed });
}

const ending = () => failed();

export const ViewAllRootSagaWatcher = watcher(
  ...pageWorkers({
    first: [
      on(Actions.viewAllRequest, viewAllProductSaga, ending),
      on(Actions.viewAllRequestRefresh, viewAllProductSaga, ending),
      on(Actions.viewAllFilterRequest, useFiltersValueSaga, ending),
    ],
    next: on(Actions.viewAllMoreRequest, viewAllMorePaginationSaga, ending),
    reset: Actions.viewAllReset,
  }),
);
