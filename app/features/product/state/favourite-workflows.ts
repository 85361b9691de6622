import { call, put, race, select, take } from 'typed-redux-saga';
import { detached, on, watcher, type Workflow } from '#/core/base/workflows';
import { serverMessage } from '#/core/http/response';
import type { Id, ProductRecord } from '#/core/records';
import { removeProductFromFav } from '#/core/services/products';
import { favouritesPage } from '#/core/session/favourites-page';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { favouriteStateSelector } from './favourite-selectors';
import { FavouriteActions, favouritesPerPage, FavouriteTypes } from './favourite-slice';

type PageRequest = { userId: Id };
type Removal = ReturnType<typeof FavouriteActions.removeFromFavouriteRequest>;

/** Marks a page's products on every card, beside the marks that stay. */
function* markFavourites(page: ProductRecord[], staying: Id[]): Workflow {
  yield* put(
    RootScreenActions.favoriteListInitFinish([...new Set([...staying, ...page.map(({ id }) => id)])]),
  );
}

function* productSaga({ userId }: PageRequest): Workflow {
  const { favoritesList: before } = yield* select(rootStateSelector);
  const answer = yield* call(favouritesPage, userId, favouritesPerPage);
  if (!answer.ok) {
    yield* put(FavouriteActions.favouriteProductRequestFail(serverMessage(answer)));
    return;
  }
  yield* put(FavouriteActions.favouriteProductRequestSuccess(answer.data));
  const { favoritesList } = yield* select(rootStateSelector);
  // A full page says nothing of the favourites behind it, and no page knows what was marked since it was asked for.
  const isWhole = answer.data.length < favouritesPerPage;
  yield* call(
    markFavourites,
    answer.data,
    isWhole ? favoritesList.filter((id) => !before.includes(id)) : favoritesList,
  );
}

function* nextPage(userId: Id): Workflow {
  const { offset } = yield* select(favouriteStateSelector);
  const answer = yield* call(favouritesPage, userId, favouritesPerPage, offset);
  if (!answer.ok) {
    yield* put(FavouriteActions.favouriteProductPaginationRequestFail(serverMessage(answer)));
    return;
  }
  yield* put(FavouriteActions.favouriteProductPaginationRequestSuccess(answer.data));
  const { favoritesList } = yield* select(rootStateSelector);
  yield* call(markFavourites, answer.data, favoritesList);
}

/** A list that starts anew or closes has no place for a page of the old one. */
function* productPaginatedSaga({ userId }: PageRequest): Workflow {
  yield* race([
    call(nextPage, userId),
    take([FavouriteTypes.FAVOURITE_PRODUCT_REQUEST, FavouriteTypes.RESET_FAVOURITE_SCREEN]),
  ]);
}

/** Goes on by itself: cancelled by the next removal, it would leave the heart marked on every other card. */
function* toggleFavouriteSaga({ userId, productId }: Removal): Workflow {
  yield* detached('Favourite removal', function* () {
    const answer = yield* call(removeProductFromFav, userId, productId);
    const { userProfile } = yield* select(rootStateSelector);
    if (userProfile?.id !== userId) return;
    yield* put(
      answer.ok
        ? RootScreenActions.favoriteListRemove(userId, productId)
        : FavouriteActions.favouriteProductRequestFail(serverMessage(answer)),
    );
  });
}

export const favouriteRootSagaWatcher = watcher(
  on(FavouriteActions.favouriteProductRequest, productSaga, () =>
    FavouriteActions.favouriteProductRequestFail(),
  ),
  on(FavouriteActions.favouriteProductPaginationRequest, productPaginatedSaga, () =>
    FavouriteActions.favouriteProductPaginationRequestFail(),
  ),
  on(FavouriteActions.removeFromFavouriteRequest, toggleFavouriteSaga),
);
