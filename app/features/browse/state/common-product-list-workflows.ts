/*
 * Runs the product search and the favourite toggle behind the product list with a filter. The post
 * body of a request goes to the search, and its outcome comes back to the slice as a success or
 * failure action.
 */
import { call, on, unreported, watcher, type Workflow } from '#/core/base/workflows';
import { endPage, pageWorkers } from '#/core/page-workers';
import { searchProducts } from '#/features/product/state/product-search';
import { toggleFavourite } from '#/features/product/state/toggle-favourite';
import { CommonProductListWithFilterActions as Actions } from './common-product-list-slice';

const failed = Actions.commonProductsFiltersRequestFail;

function* productSaga({ postBody }: ReturnType<typeof Actions.allProductRequest>): Workflow {
  yield* endPage(yield* call(searchProducts, postBody), {
    loaded: Actions.allProductRequestSuccess,
    failed,
  });
}

/**
 * Gives both watchers one failure path; new Error('offline') arrives as the text 'Error: offline'.
 */
const thrown = (error: unknown) => failed(String(error));

export const commonProductListWithFilterRootSagaWatcher = watcher(
  ...pageWorkers({
    first: [on(Actions.allProductRequest, unreported(productSaga, thrown))],
    reset: Actions.reset,
  }),
  on(Actions.commonToggleFavouriteRequest, unreported(toggleFavourite(failed), thrown)),
);
