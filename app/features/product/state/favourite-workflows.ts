/*
 * Loads the favourites page by page and takes single products off the list, between the screen's
 * actions and the marketplace. A first and a later page take the same path: note the present
 * marks, ask for a page, let endPage turn the outcome into a success or failure action, and hand a
 * page that came to markFavourites. A removal asks the marketplace and then either puts the
 * failure action or tells the root slice, after which it may ask for the first page again.
 */
import { on, ownWatcher, put, select, uncancelled, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { serverMessage } from '#/core/http/response';
import { endPage, pageWorkers } from '#/core/page-workers';
import {
  changeFavourite,
  favouritesPage,
  markedFavourites,
  markFavourites,
} from '#/core/session/favourite-marks';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { favouriteStateSelector } from './favourite-selectors';
import { FavouriteActions as Actions, favouritesPerPage } from './favourite-slice';

function* productSaga(): Workflow {
  // Read before the request goes out: `before` must hold the marks as they stood then, not as a
  // heart pressed during the wait left them.
  const before = yield* markedFavourites();
  const page = yield* endPage(yield* favouritesPage(favouritesPerPage), {
    loaded: Actions.favouriteProductRequestSuccess,
    failed: Actions.favouriteProductRequestFail,
  });
  // A first page with fewer than favouritesPerPage products is the whole list; a full one may have
  // more behind it.
  if (page) yield* markFavourites(page, before, page.length < favouritesPerPage);
}

function* productPaginatedSaga(): Workflow {
  const before = yield* markedFavourites();
  const { offset } = yield* select(favouriteStateSelector);
  const page = yield* endPage(yield* favouritesPage(favouritesPerPage, offset), {
    loaded: Actions.favouriteProductPaginationRequestSuccess,
    failed: Actions.favouriteProductPaginationRequestFail,
  });
  // False even for a short page: at an offset it is only the tail of the list.
  if (page) yield* markFavourites(page, before, false);
}

/**
 * The product has left the list already. Its hearts on other cards follow when the marketplace agrees; if it refuses, the
 * product shows again.
 */
function* toggleFavouriteSaga({
  userId,
  productId,
}: ReturnType<typeof Actions.removeFromFavouriteRequest>): Workflow {
  const { productData } = yield* select(favouriteStateSelector);
  const answer = yield* changeFavourite(productId, true);
  if (!answer.ok) {
    flashFailure(answer);
    yield* put(Actions.removeFromFavouriteFail(productId, serverMessage(answer)));
    return;
  }
  yield* put(RootScreenActions.favoriteListRemove(userId, productId));
  // Whoever clears the pages that are there would read that there are no favourites, though more lie behind them.
  const { favoritesList } = yield* select(rootStateSelector);
  // With 0 products shown and 3 entries in favoritesList the first page is loaded again; with 0
  // and 0 the list stays empty.
  if (productData.length === 0 && favoritesList.length > 0)
    yield* put(Actions.favouriteProductRequest(userId));
}

export const favouriteRootSagaWatcher = ownWatcher(
  ...pageWorkers({
    first: [on(Actions.favouriteProductRequest, productSaga, () => Actions.favouriteProductRequestFail())],
    next: on(Actions.favouriteProductPaginationRequest, productPaginatedSaga, () =>
      Actions.favouriteProductPaginationRequestFail(),
    ),
    reset: Actions.resetFavouriteScreen,
  }),
  uncancelled(on(Actions.removeFromFavouriteRequest, toggleFavouriteSaga)),
);
