import { call, join, put, select } from 'typed-redux-saga';
import { storageRead } from '#/core/base/storage';
import { detached, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { listAnswer, type ApiResponse } from '#/core/http/response';
import { latestFirst } from '#/core/page-workers';
import type { Id, ProductRecord } from '#/core/records';
import { addProductToFav, getFavouriteProducts, removeProductFromFav } from '#/core/services/products';
import { FavouriteActions } from '#/features/product/state/favourite-slice';
import { rootStateSelector } from './root-selectors';
import { RootScreenActions } from './root-slice';

const favouritesAtStart = 40;

/** A page of a user's favourites, newest first. Once that user has signed out, the answer counts as a failure. */
export function* favouritesPage(
  userId: Id,
  limit: number,
  offset = 0,
): Workflow<ApiResponse<ProductRecord[]>> {
  const query = yield* call(latestFirst, limit, offset);
  const answer = listAnswer(yield* call(getFavouriteProducts, userId, query));
  const { userProfile } = yield* select(rootStateSelector);
  return userProfile?.id === userId ? answer : { ok: false };
}

/**
 * Marks a page's products on every card. The page knows nothing of the hearts that were pressed since it was asked
 * for, when those of `before` were marked; and unless it holds the whole list, nothing of the favourites behind it.
 */
export function* markFavourites(page: ProductRecord[], before: Id[], isWhole: boolean): Workflow {
  const { favoritesList: now } = yield* select(rootStateSelector);
  const staying = isWhole ? now.filter((id) => !before.includes(id)) : now;
  const found = page.map(({ id }) => id).filter((id) => now.includes(id) || !before.includes(id));
  yield* put(RootScreenActions.favoriteListInitFinish([...new Set([...staying, ...found])]));
}

export function* getFavouritesList({ userId }: { userId: Id }): Workflow {
  const { favoritesList: before } = yield* select(rootStateSelector);
  const answer = yield* call(favouritesPage, userId, favouritesAtStart);
  if (answer.ok) yield* call(markFavourites, answer.data, before, answer.data.length < favouritesAtStart);
}

type Toggle = ReturnType<typeof RootScreenActions.favoriteListToggler>;

/** The newest heart of each product that is under way. What became of an older one says nothing of the mark. */
const newest = new Map<Id, Toggle>();

/** The marks hold the change already. One that the server does not take is taken back, and the user hears of it. */
function* changeFavourite(toggled: Toggle): Workflow {
  const { userId, productId, isFavourite } = toggled;
  newest.set(productId, toggled);
  const answer = yield* call(isFavourite ? removeProductFromFav : addProductToFav, userId, productId);
  const isNewest = newest.get(productId) === toggled;
  if (isNewest) newest.delete(productId);
  const { userProfile, favoritesList } = yield* select(rootStateSelector);
  if (answer.ok || !isNewest || userProfile?.id !== userId) return;
  flashFailure(answer);
  yield* put(
    isFavourite
      ? RootScreenActions.favoriteListInitFinish([...new Set([...favoritesList, productId])])
      : RootScreenActions.favoriteListRemove(userId, productId),
  );
}

export function* toggleFavouriteSaga(toggled: Toggle): Workflow {
  // The next heart ends the wait for this one, but not the change itself.
  yield* join(yield* detached('Change of a favourite', () => changeFavourite(toggled)));
  const storedUserId = yield* call(storageRead<Id>, 'userId');
  if (toggled.isFavourite && storedUserId) {
    yield* put(FavouriteActions.favouriteProductRequest(storedUserId));
  }
}
