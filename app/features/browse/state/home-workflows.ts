/*
 * Loads the sections of the home screen and hands what comes back to the home slice as actions; it
 * also turns category and brand links into navigation and asks whether the app needs an update. A
 * start runs the sources side by side, and each stores its own result or failure before the start
 * is reported as finished. The product searches share one helper, one page size and one audience.
 * Category strips take two steps, first the categories and then their products, and fall back on
 * what the store already shows when products can't be loaded. The watcher at the end ties actions
 * to workers, and most of them to an action for a worker that throws.
 */
import { HOME_PRODUCT_LIMIT } from '#/core/base/constants';
import { itemsOf } from '#/core/base/items-of';
import { storageRead } from '#/core/base/storage';
import { all, attempt, call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { listAnswer, recordAnswer, recordWith, serverMessage, type ApiResponse } from '#/core/http/response';
import { localName } from '#/core/local-name';
import { navigate } from '#/core/navigation/navigation-service';
import { endPage } from '#/core/page-workers';
import { marketSelector } from '#/core/preference/preference-selectors';
import type { CategoryRecord, Id, ProductRecord, ProductSearchQuery } from '#/core/records';
import { languageQuery } from '#/core/services/list-query';
import { getUnratedOrders } from '#/core/services/orders';
import {
  authenticProductService,
  getBrandService,
  getCategoryService,
  getPromotionalCategoriesService,
  getPromotionalCategoryProductsService,
  searchProductService,
} from '#/core/services/products';
import { getTopSeller } from '#/core/services/sellers';
import { getHomePageSettingsService } from '#/core/services/settings';
import { getAppVersionService, getRecommendedService } from '#/core/services/users';
import { ownCall } from '#/core/session/own-call';
import { i18n } from '#/i18n/i18n';
import {
  selectFeaturedCategoriesUnderProducts,
  selectHomeRefresh,
  selectPromotionalCatProducts,
} from './home-selectors';
import {
  HomeActions,
  type AppVersionQuery,
  type FeaturedCategoryStrip,
  type PromotionalStrip,
  type TopSellerRecord,
} from './home-slice';
import { linkedCategory, listParams } from './selected-category';

/**
 * The imported names are factories, so they are called once here and the workers pass the
 * resulting selectors to select.
 */
const isRefreshing = selectHomeRefresh();
const shownStrips = selectFeaturedCategoriesUnderProducts();
const shownPromotions = selectPromotionalCatProducts();
const failed = HomeActions.homeRequestFail;
/**
 * Takes no argument, so nothing that the watcher hands over can end up as the message of the
 * failure.
 */
const thrown = () => failed();

/** For whom the feed is: every source answers by country and language. */
function* audience() {
  // The market is read from the store at each call, so a source that starts after a change of
  // country asks for the new one.
  return { country: yield* select(marketSelector), ...languageQuery() };
}

/** One more than a strip shows: if it comes, the strip offers "view all". */
const firstProducts = { limit: HOME_PRODUCT_LIMIT + 1, offset: 0 };

/**
 * The order of the spreads matters: the first page and the audience come after the query, so a
 * limit, offset or country given by a caller is overridden.
 */
function* search(query: ProductSearchQuery): Workflow<ApiResponse<ProductRecord[]>> {
  return yield* call(searchProductService, { ...query, ...firstProducts, ...(yield* audience()) });
}

function* discountedProductSaga(): Workflow {
  const answer = yield* call(search, { discounted: true });
  // endPage gets the raw answer and chooses between the two creators, so the worker needs no
  // branch of its own for a refusal.
  yield* endPage(answer, { loaded: HomeActions.discountedRequestSuccess, failed });
}

function* featuredProductSaga(): Workflow {
  const answer = yield* call(search, { featured: true });
  yield* endPage(answer, { loaded: HomeActions.featuredRequestSuccess, failed });
}

function* latestSaga(): Workflow {
  const answer = yield* call(search, { order: 'latest' });
  yield* endPage(answer, { loaded: HomeActions.latestRequestSuccess, failed });
}

function* authenticProductSaga(): Workflow {
  // This list has a service of its own, so the page size that search would add is spread in here.
  const answer = yield* call(authenticProductService, { ...firstProducts, ...(yield* audience()) });
  yield* endPage(answer, { loaded: HomeActions.authenticRequestSuccess, failed });
}

function* recommendedSaga(): Workflow {
  // Without a stored user there is nobody to recommend for. An empty success ends the request
  // without a call and without an error.
  if (!(yield* call(storageRead<Id>, 'userId'))) {
    yield* put(HomeActions.recommendedRequestSuccess([]));
    return;
  }
  // This service takes its limit inside a JSON filter, while country and language stay plain
  // parameters beside it.
  const query = { filter: JSON.stringify({ limit: firstProducts.limit }), ...(yield* audience()) };
  const answer = yield* ownCall((userId) => getRecommendedService(userId, query));
  yield* endPage(answer, { loaded: HomeActions.recommendedRequestSuccess, failed });
}

/** Fills the strip of a category that the marketplace features. One without products doesn't show. */
function* featuredProductsSagaSearch(strip: FeaturedCategoryStrip): Workflow {
  const answer = listAnswer(yield* call(search, { order: 'modifiedOn DESC', categories: [strip.id] }));
  // Changes the strip in place. The caller has just built it and dispatches it after the searches
  // have ended, so the store never sees it half filled. A refused search leaves the products that
  // the strip came with.
  if (answer.ok) strip.products = answer.data;
}

/**
 * A category without childsCount counts as having no children: undefined gives categoryHasChild
 * false and childCount 0, while 3 gives true and 3.
 */
const stripOf = (
  { id, name, nameI18n, childsCount = 0 }: CategoryRecord,
  products: ProductRecord[] | null,
): FeaturedCategoryStrip => ({
  id,
  name,
  nameI18n,
  categoryHasChild: childsCount > 0,
  childCount: childsCount,
  products,
});

/** What a strip shows so far. It stays if its products can't be loaded again. */
const productsOf = (strips: { id: Id; products: ProductRecord[] | null }[] | null, categoryId: Id) =>
  strips?.find(({ id }) => id === categoryId)?.products ?? null;

/**
 * Works in two phases: the settings say which categories have a strip, then one search per
 * category fills them. Without settings there is nothing to search for, so a refusal ends the
 * worker with the strips untouched.
 */
function* homePageSettingSaga(): Workflow {
  const answer = recordAnswer(yield* call(getHomePageSettingsService, yield* audience()));
  if (!answer.ok) {
    yield* put(failed(serverMessage(answer)));
    return;
  }
  // Dispatched before the searches, so whatever needs the settings alone doesn't wait for the
  // products.
  yield* put(HomeActions.homePageSettingRequestSuccess(answer.data));
  // Taken before the new strips are dispatched, because the old ones are the fallback for a search
  // that fails.
  const shown = yield* select(shownStrips);
  // The settings decide which strips exist and in what order. A category shown before starts with
  // its old products, a new one with null.
  const strips = itemsOf(answer.data.featuredCategories).map((category) =>
    stripOf(category, productsOf(shown, category.id)),
  );
  // Each search has its own attempt, so one that throws leaves its strip as it was and the others
  // go on. The strips are dispatched together once the slowest has ended.
  yield* all(strips.map((strip) => attempt('Featured category', () => featuredProductsSagaSearch(strip))));
  yield* put(HomeActions.homeFeaturedCategoryProducts(strips));
}

/**
 * Always ends with a list: the new products, else those already shown for the category, else an
 * empty one. The caller drops a category whose list is empty.
 */
function* promotionalCatgoryProductsSaga(categoryId: Id): Workflow<ProductRecord[]> {
  const query = yield* audience();
  const answer = listAnswer(yield* call(getPromotionalCategoryProductsService, categoryId, query));
  return answer.ok ? answer.data : (productsOf(yield* select(shownPromotions), categoryId) ?? []);
}

function* promotionalCatgoriesSaga(): Workflow {
  const answer = listAnswer(yield* call(getPromotionalCategoriesService, yield* audience()));
  if (!answer.ok) {
    yield* put(failed(serverMessage(answer)));
    return;
  }
  const strips: PromotionalStrip[] = [];
  // Inactive categories are filtered out first, so no request is spent on their products.
  for (const category of answer.data.filter(({ active }) => active)) {
    // One after the other: these lists have no limit, and what the user sees first should not wait for them.
    const products = yield* call(promotionalCatgoryProductsSaga, category.id);
    if (products.length > 0) strips.push({ ...category, products });
  }
  // One dispatch after the loop keeps the earlier strips on the screen until the new set is
  // complete. It also happens with an empty set, when no active category has products.
  yield* put(HomeActions.setPromotionalCatProducts(strips));
}

/** The requests of a start, in the order in which they are sent: what the user sees first comes first. */
const sources = [
  featuredProductSaga,
  homePageSettingSaga,
  latestSaga,
  discountedProductSaga,
  authenticProductSaga,
  promotionalCatgoriesSaga,
];

/** The sources run side by side and end by themselves: the failure of one stops no other. */
function* homeScreenStartupSagaModified(): Workflow {
  // Read before the sources run, so the refresh is ended by a start that found it under way and
  // not by an ordinary one.
  const refreshing = yield* select(isRefreshing);
  yield* all(sources.map((source) => attempt('Home section', source)));
  // Reached even if a source throws, since attempt keeps the error from all. The loader therefore
  // doesn't depend on every section arriving.
  yield* put(HomeActions.homeScreenStartupFinished());
  if (refreshing) yield* put(HomeActions.homeRefreshFinished());
}

function* topSellerSaga(): Workflow {
  // The cast speaks to the compiler alone; the shape of the records isn't checked when the app
  // runs.
  const answer = (yield* call(getTopSeller)) as ApiResponse<TopSellerRecord[]>;
  yield* endPage(answer, { loaded: HomeActions.homeTopSellerSuccess, failed });
}

/** The delivered orders whose sellers the user has not rated yet. */
function* homeOrderRequest(): Workflow {
  // For a guest the worker ends without any action, so the orders in the store stay as they are.
  if (!(yield* call(storageRead<Id>, 'userId'))) return;
  yield* endPage(yield* ownCall(getUnratedOrders), {
    loaded: HomeActions.homeOrderGetRequestSuccess,
    failed,
  });
}

/** A link carries an id alone; the list needs the name and whether there are sub-categories. */
function* categoryDeepLinkSaga({ id }: { id: Id }): Workflow {
  const answer = recordWith('id')(yield* call(getCategoryService, id));
  // A refusal, or a record without an id, leaves the user on the present screen, and no error is
  // dispatched.
  if (answer.ok) navigate('CategoryProducts', listParams(linkedCategory(answer.data)));
}

function* brandDeepLinkSaga({ id }: { id: Id }): Workflow {
  const answer = recordWith('id')(yield* call(getBrandService, id));
  if (!answer.ok) return;
  // The name is picked for the language in use when the link is opened, and travels to the screen
  // as plain text.
  const brandName = localName(answer.data, i18n.language);
  navigate('BrandProducts', { brandId: answer.data.id, brandName, filter: false });
}

/** Asks whether this version must or may be updated. The answer starts this worker too, and asks nothing. */
function* appVersionCheckSaga({ data, isAnswer }: ReturnType<typeof HomeActions.appVersion>): Workflow {
  // The same action carries the question and the answer, so neither field can be relied on before
  // the check below.
  const { currentVersion, os } = data as Partial<AppVersionQuery>;
  // This check keeps the worker from starting itself without end: the put below dispatches
  // appVersion with isAnswer true, which comes back here and stops.
  if (isAnswer || !currentVersion || !os) return;
  const answer = recordAnswer(yield* call(getAppVersionService, { currentVersion, os }));
  if (answer.ok) yield* put(HomeActions.appVersion(answer.data, true));
}

/**
 * The third argument of an entry creates the action for a worker that throws. A start that throws
 * still reports itself finished, so its loader ends. The links, the rated orders and the version
 * check have none and fail without an action.
 */
export const homeRootSagaWatcher = watcher(
  on(HomeActions.homeScreenStartup, homeScreenStartupSagaModified, () =>
    HomeActions.homeScreenStartupFinished(),
  ),
  on(HomeActions.homeTopSeller, topSellerSaga, thrown),
  on(HomeActions.discountedRequest, discountedProductSaga, thrown),
  on(HomeActions.featuredRequest, featuredProductSaga, thrown),
  on(HomeActions.latestRequest, latestSaga, thrown),
  on(HomeActions.authenticRequest, authenticProductSaga, thrown),
  on(HomeActions.recommendedRequest, recommendedSaga, thrown),
  on(HomeActions.homePageSettingRequest, homePageSettingSaga, thrown),
  on(HomeActions.homeRatedOrderGetRequest, homeOrderRequest),
  on(HomeActions.deepLinkCategory, categoryDeepLinkSaga),
  on(HomeActions.deepLinkBrand, brandDeepLinkSaga),
  on(HomeActions.appVersion, appVersionCheckSaga),
  on(HomeActions.promotionalCategoriesRequest, promotionalCatgoriesSaga, thrown),
);
