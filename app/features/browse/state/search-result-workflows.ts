/*
 * Fetches pages of search results and sends favourites to the marketplace; the slice's reducer
 * reacts to the same actions.
 */
import { call, on, watcher, type Workflow } from '#/core/base/workflows';
import { endPage, pageWorkers } from '#/core/page-workers';
import { searchProducts } from '#/features/product/state/product-search';
import { toggleFavourite } from '#/features/product/state/toggle-favourite';
import { SearchResultActions as Actions } from './search-result-slice';

const failed = Actions.searchResultRequestFail;

function* productSaga({ postBody }: ReturnType<typeof Actions.searchResultProductRequest>): Workflow {
  yield* endPage(yield* call(searchProducts, postBody), {
    loaded: Actions.searchResultProductRequestSuccess,
    failed,
  });
}

/**
 * The reset is registered together with the page request, so a page still on its way when the list
 * is emptied is not added to the new one.
 */
export const searchResultRootSagaWatcher = watcher(
  ...pageWorkers({
    first: [on(Actions.searchResultProductRequest, productSaga, () => failed())],
    reset: Actions.searchResultReset,
  }),
  on(Actions.searchResultToggleFavouriteRequest, toggleFavourite(failed)),
);
