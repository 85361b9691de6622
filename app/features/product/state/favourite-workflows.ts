import { call, put, select } from 'typed-redux-saga';
import { detached, on, watcher, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { serverMessage } from '#/core/http/response';
import { endPage, pageWorkers } from '#/core/page-workers';
import type { Id } from '#/core/records';
import { removeProductFromFav } from '#/core/services/products';
import { favouritesPage, markFavourites } from '#/core/session/favourite-workflows';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { favouriteStateSelector } from './favourite-selectors';
import { FavouriteActions as Actions, favouritesPerPage } from './favourite-slice';

type PageRequest = { userId: Id };
type Removal = ReturnType<typeof Actions.removeFromFavouriteRequest>;

function* productSaga({ userId }: PageRequest): Workflow {
  const { favoritesList: before } = yield* select(rootStateSelector);
  const page = yield* endPage(yield* call(favouritesPage, userId, favouritesPerPage), {
    loaded: Actions.favouriteProductRequestSuccess,
    failed: Actions.favouriteProductRequestFail,
  });
  if (page) yield* call(markFavourites, page, before, page.length < favouritesPerPage);
}

function* productPaginatedSaga({ userId }: PageRequest): Workflow {
  const { favoritesList: before } = yield* select(rootStateSelector);
  const { offset } = yield* select(favouriteStateSelector);
  const page = yield* endPage(yield* call(favouritesPage, userId, favouritesPerPage, offset), {
    loaded: Actions.favouriteProductPaginationRequestSuccess,
    failed: Actions.favouriteProductPaginationRequestFail,
  });
  if (page) yield* call(markFavourites, page, before, false);
}

/** Goes on by itself: cancelled by the next removal, it would leave the heart marked on every other card. */
function* toggleFavouriteSaga({ userId, productId }: Removal): Workflow {
  const { productData } = yield* select(favouriteStateSelector);
  yield* detached('Favourite removal', function* () {
    const answer = yield* call(removeProductFromFav, userId, productId);
    const { userProfile } = yield* select(rootStateSelector);
    if (userProfile?.id !== userId) return;
    if (!answer.ok) {
      flashFailure(answer);
      yield* put(Actions.favouriteProductRequestFail(serverMessage(answer)));
      return;
    }
    yield* put(RootScreenActions.favoriteListRemove(userId, productId));
    // Whoever clears the pages that are there would read that there are no favourites, though more lie behind them.
    const { favoritesList } = yield* select(rootStateSelector);
    if (productData.length === 0 && favoritesList.length > 0) {
      yield* put(Actions.favouriteProductRequest(userId));
    }
  });
}

export const favouriteRootSagaWatcher = watcher(
  ...pageWorkers({
    first: [on(Actions.favouriteProductRequest, productSaga, () => Actions.favouriteProductRequestFail())],
    next: on(Actions.favouriteProductPaginationRequest, productPaginatedSaga, () =>
      Actions.favouriteProductPaginationRequestFail(),
    ),
    reset: Actions.resetFavouriteScreen,
  }),
  on(Actions.removeFromFavouriteRequest, toggleFavouriteSaga),
);
