/*
 * Answers requests for products, brands, categories, tags and favourites. A product list starts
 * from `call.market.listings`, narrowed to the subject of the route, and goes through `products`,
 * where `selectProducts` applies the caller's filter, order and page and `productRecord` shapes
 * what is left. Favourites are a list of listing ids on the account, oldest first: two POST routes
 * replace that list, while `recommended` and the favourites route read it.
 */
import { find, type Call, type Routes } from './call';
import { brands } from './data/brands';
import { categories, childrenOf, pathOf } from './data/catalogue';
import { conditions } from './data/phrases';
import { promotions, tags } from './data/settings';
import type { Listing } from './marketplace';
import { isCovered, selectProducts } from './product-search';
import { brandRecord, categoryNode, categoryRecord, conditionRecord, named, productRecord } from './records';

/**
 * Pass `ownOrder` for listings that are already ranked. Otherwise a call without keywords or an
 * order gets them sorted by date, and the ranking is lost.
 */
const products = (call: Call, listings: readonly Listing[], ownOrder?: boolean) =>
  selectProducts(call, listings, ownOrder).map((listing) => productRecord(call, listing));

/**
 * `covers` holds English category names, so changing such a name in the catalogue also changes
 * what a tag or promotion contains.
 */
const covered = (call: Call, { covers }: { covers: string[] }) =>
  call.market.listings.filter((listing) => isCovered(listing.kind, covers));

/** Other listings of the country that share a category, the closest first. */
function related(call: Call) {
  const { listings } = call.market;
  const listing = find(listings, call.path.productId);
  const path = pathOf(listing.kind);
  const shared = (other: Listing) => pathOf(other.kind).filter((category) => path.includes(category)).length;
  // With a path of three categories, a listing of the same kind scores 3 and one that shares only
  // the department scores 1. `filter` makes a new array, so the sort leaves the market's own order
  // alone.
  return listings
    .filter((other) => other !== listing && other.country === listing.country && shared(other) > 0)
    .sort((a, b) => shared(b) - shared(a));
}

/** Other listings of the departments in which the user has favourites. A user without favourites gets featured ones. */
function recommended(call: Call) {
  const { favourites } = call.owner();
  const { listings } = call.market;
  const liked = listings.filter(({ id }) => favourites.includes(id)).map(({ kind }) => pathOf(kind)[0]);
  // `liked` decides, not `favourites`: when no favourite id matches a listing, the featured
  // listings are shown.
  return listings.filter((listing) =>
    liked.length > 0
      ? liked.includes(pathOf(listing.kind)[0]) && !favourites.includes(listing.id)
      : listing.featured,
  );
}

export const productRoutes: Routes = {
  'GET api/Products': (call) => products(call, call.market.listings),
  'GET api/Products/search': (call) => products(call, call.market.listings),
  'GET api/Products/latest': (call) => products(call, call.market.listings),
  'GET api/Products/featured': (call) =>
    products(
      call,
      call.market.listings.filter(({ featured }) => featured),
    ),
  'GET api/Products/authentic': (call) =>
    products(
      call,
      call.market.listings.filter(({ authenticProduct }) => authenticProduct),
    ),
  'GET api/Products/seller/:sellerId/products': (call) =>
    products(
      call,
      call.market.listings.filter(({ seller }) => seller.id === call.path.sellerId),
    ),
  'GET api/Users/:userId/recomended-products': (call) => products(call, recommended(call)),
  'GET api/Products/:productId': (call) =>
    productRecord(call, find(call.market.listings, call.path.productId)),
  'GET api/Products/:productId/related-products': (call) => products(call, related(call), true),

  'GET api/Products/brands': (call) => brands.map((brand) => brandRecord(call, brand)),
  'GET api/Products/brands/:brandId': (call) => brandRecord(call, find(brands, call.path.brandId)),
  'GET api/Products/brands/:brandId/products': (call) => {
    // Listings refer to the brand object itself, so the filter compares identity, not ids.
    const brand = find(brands, call.path.brandId);
    return products(
      call,
      call.market.listings.filter((listing) => listing.brand === brand),
    );
  },

  'GET api/Products/categories': (call) => categories.map((category) => categoryRecord(call, category)),
  'GET api/Products/categories/tree': (call) => childrenOf().map((category) => categoryNode(call, category)),
  'GET api/Products/categories/:categoryId': (call) =>
    categoryRecord(call, find(categories, call.path.categoryId)),
  'GET api/Products/categories/:categoryId/tree': (call) =>
    categoryNode(call, find(categories, call.path.categoryId)),
  'GET api/Products/categories/:categoryId/products': (call) => {
    // The path of a kind includes the categories above it, so a department also shows what is
    // listed in its subcategories.
    const category = find(categories, call.path.categoryId);
    return products(
      call,
      call.market.listings.filter(({ kind }) => pathOf(kind).includes(category)),
    );
  },

  'GET api/Products/tags': (call) => tags.map((tag) => named(call, tag)),
  'GET api/Products/tags/:tagId/products': (call) =>
    products(call, covered(call, find(tags, call.path.tagId))),
  'GET api/Products/promotionalCategory': (call) =>
    promotions.map((promotion) => ({ ...named(call, promotion), active: promotion.active })),
  'GET api/Products/promotionalCategory/:promotionId/products': (call) =>
    products(call, covered(call, find(promotions, call.path.promotionId))),
  'GET api/Products/item-conditions': (call) => conditions.map(({ slug }) => conditionRecord(call, slug)),

  'GET api/Users/:userId/favourites': (call) => {
    const { favourites } = call.owner();
    const { listings } = call.market;
    // Goes through the favourites rather than the listings to keep the order in which they were
    // added, then reverses it: ids a, b, c come out as c, b, a. An id without a listing drops out.
    const liked = favourites.flatMap((id) => listings.filter((listing) => listing.id === id)).reverse();
    // The country is applied before `call.page`, so that a page isn't left short by listings
    // removed afterwards.
    const here = liked.filter(({ country }) => !call.country || country === call.country);
    return call.page(here).map((listing) => productRecord(call, listing));
  },
  'POST api/Users/:userId/product/:productId/add-favourite': (call) => {
    const account = call.owner();
    const { id } = find(call.market.listings, call.path.productId);
    // Taking the id out before appending it prevents duplicates and makes a repeated favourite the
    // newest: adding a to [a, b] gives [b, a].
    account.favourites = [...account.favourites.filter((one) => one !== id), id];
  },
  'POST api/Users/:userId/product/:productId/remove-favourite': (call) => {
    const account = call.owner();
    // The listing isn't looked up, so an id can be removed even when its listing is gone, and an
    // absent id changes nothing.
    account.favourites = account.favourites.filter((id) => id !== call.path.productId);
  },
  'POST api/Users/:userId/product/:productId/report': async (call) => {
    call.owner();
    find(call.market.listings, call.path.productId);
    call.requiredQuery('reason');
    await call.files();
  },
};
