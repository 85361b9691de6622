import { call, put, select } from 'typed-redux-saga';
import { detached, on, watcher, type Workflow } from '#/core/base/workflows';
import { serverMessage } from '#/core/http/response';
import { endPage, pageWorkers } from '#/core/page-workers';
import type { Id, ProductRecord } from '#/core/records';
import { removeProductFromFav } from '#/core/services/products';
import { favouritesPage } from '#/core/session/favourites-page';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { favouriteStateSelector } from './favourite-selectors';
import { FavouriteActions as Actions, favouritesPerPage } from './favourite-slice';

type PageRequest = { userId: Id };
type Removal = ReturnType<typeof Actions.removeFromFavouriteRequest>;

/** Marks a page's products on every card, beside the marks that stay. */
function* markFavourites(page: ProductRecord[], staying: Id[]): Workflow {
  yield* put(
    RootScreenActions.favoriteListInitFinish([...new Set([...staying, ...page.map(({ id }) => id)])]),
  );
}

function* productSaga({ userId }: PageRequest): Workflow {
  const { favoritesList: before } = yield* select(rootStateSelector);
  const page = yield* endPage(yield* call(favouritesPage, userId, favouritesPerPage), {
    loaded: Actions.favouriteProductRequestSuccess,
    failed: Actions.favouriteProductRequestFail,
  });
  if (!page) return;
  const { favoritesList } = yield* select(rootStateSelector);
  // A full page says nothing of the favourites behind it, and no page knows what was marked since it was asked for.
  const isWhole = page.length < favouritesPerPage;
  yield* call(
    markFavourites,
    page,
    isWhole ? favoritesList.filter((id) => !before.includes(id)) : favoritesList,
  );
}

function* productPaginatedSaga({ userId }: PageRequest): Workflow {
  const { offset } = yield* select(favouriteStateSelector);
  const page = yield* endPage(yield* call(favouritesPage, userId, favouritesPerPage, offset), {
    loaded: Actions.favouriteProductPaginationRequestSuccess,
    failed: Actions.favouriteProductPaginationRequestFail,
  });
  if (!page) return;
  const { favoritesList } = yield* select(rootStateSelector);
  yield* call(markFavourites, page, favoritesList);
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
        : Actions.favouriteProductRequestFail(serverMessage(answer)),
    );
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
