import { call, put, select, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { listAnswer, type ApiResponse } from '#/core/http/response';
import { oneAfterAnother } from '#/core/one-after-another';
import { latestFirst } from '#/core/page-workers';
import type { Id, ProductRecord } from '#/core/records';
import { addProductToFav, getFavouriteProducts, removeProductFromFav } from '#/core/services/products';
import { FavouriteActions } from '#/features/product/state/favourite-slice';
import { ownCall } from './own-call';
import { rootStateSelector } from './root-selectors';
import { RootScreenActions } from './root-slice';

/**
 * `root.favoritesList` marks the hearts of every card. A heart changes as soon as it is pressed, the marketplace hears
 * of it after that, and pages of the favourites come in between.
 */

const favouritesAtStart = 40;

/** The hearts whose change is on its way: the last press, and whether the marketplace has the product marked. */
const underWay = new Map<Id, { lastPress?: object; isMarked: boolean }>();

/** Marks or unmarks a product for the signed-in user. */
export const changeFavourite = (productId: Id, isFavourite: boolean) =>
  oneAfterAnother(`favourite ${productId}`, (userId) =>
    isFavourite ? removeProductFromFav(userId, productId) : addProductToFav(userId, productId),
  );

/** What the marketplace has marked, as far as it has answered. */
export function* markedFavourites(): Workflow<Id[]> {
  const { favoritesList } = yield* select(rootStateSelector);
  const known = new Set([...favoritesList, ...underWay.keys()]);
  return [...known].filter((id) => underWay.get(id)?.isMarked ?? true);
}

/** A page of the user's favourites, newest first. */
export function* favouritesPage(limit: number, offset = 0): Workflow<ApiResponse<ProductRecord[]>> {
  const query = yield* latestFirst(limit, offset);
  return listAnswer(yield* ownCall((userId) => getFavouriteProducts(userId, query)));
}

/**
 * Marks a page's products on every card. The page knows nothing of the hearts that were pressed since it was asked
 * for, when the marketplace had those of `before` marked; and unless it holds the whole list, nothing of the
 * favourites behind it.
 */
export function* markFavourites(page: ProductRecord[], before: Id[], isWhole: boolean): Workflow {
  const { favoritesList: now } = yield* select(rootStateSelector);
  const staying = isWhole ? now.filter((id) => !before.includes(id)) : now;
  const found = page.map(({ id }) => id).filter((id) => now.includes(id) || !before.includes(id));
  yield* put(RootScreenActions.favoriteListInitFinish([...new Set([...staying, ...found])]));
}

export function* getFavouritesList(): Workflow {
  const before = yield* markedFavourites();
  const answer = yield* favouritesPage(favouritesAtStart);
  if (answer.ok) yield* markFavourites(answer.data, before, answer.data.length < favouritesAtStart);
}

type Toggle = ReturnType<typeof RootScreenActions.favoriteListToggler>;

/**
 * Tells the marketplace of a pressed heart. When it refuses the last of several presses, the user is told, and the
 * heart shows again what the marketplace has.
 */
function* sendHeart({ productId, isFavourite }: Toggle): Workflow {
  const press = {};
  const heart = underWay.get(productId) ?? { isMarked: isFavourite };
  heart.lastPress = press;
  underWay.set(productId, heart);
  try {
    const answer = yield* changeFavourite(productId, isFavourite);
    if (answer.ok) heart.isMarked = !isFavourite;
    if (answer.ok || heart.lastPress !== press) return;
    flashFailure(answer);
    const { favoritesList } = yield* select(rootStateSelector);
    const others = favoritesList.filter((id) => id !== productId);
    yield* put(RootScreenActions.favoriteListInitFinish(heart.isMarked ? [...others, productId] : others));
  } finally {
    if (heart.lastPress === press) underWay.delete(productId);
  }
}

export function* toggleFavouriteSaga(toggled: Toggle): Workflow {
  yield* call(sendHeart, toggled);
  if (toggled.isFavourite) yield* put(FavouriteActions.favouriteProductRequest(toggled.userId));
}
