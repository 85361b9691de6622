/*
 * Builds the records that the routes send from the marketplace's accounts, sellers and listings,
 * without changing any of these. Small builders are reused by larger ones: `named` supplies the id
 * and the translated name, `itemRecord` describes an item that may still be a draft, and
 * `productRecord` adds the seller and the caller's favourite to it. Ratings, followers, listings
 * and sales are counted anew for each record, so they follow changes to the marketplace at once,
 * but each count walks a whole list.
 */
import type {
  AddressRecord,
  BrandRecord,
  CategoryNodeRecord,
  CategoryRecord,
  Localised,
  SellerItemRecord,
  SellerProfileRecord,
  UserProfileRecord,
  UserSearchEntry,
} from '#/core/records';
import type { Call } from './call';
import type { Brand } from './data/brands';
import { childrenOf, pathOf, type Category } from './data/catalogue';
import { attributeIds } from './data/attributes';
import { cities, countries } from './data/countries';
import { idOf } from './data/deterministic';
import { conditions } from './data/phrases';
import { boxSizes, shippingMethods } from './data/settings';
import type { Account, Item, Listing, Seller } from './marketplace';
import { picture } from './pictures';

/** The records of the marketplace as one caller sees them: in the caller's language, with the caller's favourites. */

export const named = (call: Call, { id, nameI18n }: { id: string; nameI18n: Localised }) => ({
  id,
  name: call.say(nameI18n),
  nameI18n,
});

/**
 * The length of the English name serves as a steady choice of background. `picture` wraps it
 * around the eight grounds, so 11 letters give ground 3.
 */
export const brandRecord = (call: Call, brand: Brand): BrandRecord => ({
  ...named(call, brand),
  image: picture('round', brand.emblem, brand.nameI18n.en?.length),
});

/**
 * `childsCount` covers direct children only, not the levels below them.
 */
export const categoryRecord = (call: Call, category: Category): CategoryRecord => ({
  ...named(call, category),
  icon: picture('round', category.picture, category.nameI18n.en?.length),
  childsCount: childrenOf(category).length,
});

/**
 * Builds the whole tree below a category by calling itself for each child. A category without
 * children ends the descent with an empty list.
 */
export function categoryNode(call: Call, category: Category): CategoryNodeRecord {
  const children = childrenOf(category);
  return {
    data: { ...named(call, category), description: '' },
    hasChilds: children.length > 0,
    children: children.map((child) => categoryNode(call, child)),
  };
}

/**
 * An unknown slug falls back to the first condition, so there is a record in any case. The
 * `itemConditions` filter of `selectProducts` compares with the id made here, so both change
 * together.
 */
export const conditionRecord = (call: Call, slug: string) => {
  const condition = conditions.find((one) => one.slug === slug) ?? conditions[0];
  return {
    id: idOf('condition', condition.slug),
    slug: condition.slug,
    name: call.say(condition.name),
    description: call.say(condition.description),
  };
};

/**
 * `box` must be the very object from `boxSizes`. For a copy `indexOf` gives -1, and `drawPicture`
 * doesn't accept the address that results.
 */
export const boxSizeRecord = (call: Call, box: (typeof boxSizes)[number]) => ({
  ...named(call, box),
  description: call.say(box.descriptionI18n),
  descriptionI18n: box.descriptionI18n,
  image: picture('round', box.picture, boxSizes.indexOf(box)),
});

/**
 * Rounds to one decimal by working in tenths: 5, 4 and 4 give 43.3, then 43, then 4.3. An empty
 * list gives 0 instead of NaN.
 */
const average = (values: number[]) =>
  values.length > 0
    ? Math.round((10 * values.reduce((sum, value) => sum + value, 0)) / values.length) / 10
    : 0;
export const ratingOf = (seller: Seller) => average(seller.reviews.map((review) => review.rating));
const listingsOf = (call: Call, seller: Seller) =>
  call.market.listings.filter((listing) => listing.seller === seller);
/**
 * `earlier` holds followers known only as a number. Those with an account are counted on top, so
 * nobody should be in both.
 */
const followersOf = (call: Call, seller: Seller) =>
  seller.earlier.followers + call.market.accounts.filter((account) => account.follows.has(seller.id)).length;
/**
 * Each review stands for one sale, added to the earlier ones.
 */
const salesOf = (call: Call, seller: Seller) => seller.earlier.sales + seller.reviews.length;

const defined = <T extends { id: string }>(list: readonly T[], id: string | undefined) =>
  list.find((one) => one.id === id);

export const shippingMethodRecord = (call: Call, method: (typeof shippingMethods)[number]) => ({
  ...named(call, method),
  description: call.say(method.descriptionI18n),
});

/** An answer to an attribute. Its ids are those under which the marketplace asks for it. */
const attributeRecord = (call: Call, { name, value }: Item['attributes'][number]) => ({
  ...attributeIds(name, value),
  name: call.say(name),
  value: call.say(value),
});

/** What the seller has told of an item, which can be anything but complete in a draft. */
export function itemRecord(call: Call, item: Partial<Item>) {
  const { kind, brand } = item;
  // The seller's own choice wins over the usual box of the kind. A draft with neither a box nor a
  // kind gets no box.
  const box = defined(boxSizes, item.boxSizeId) ?? boxSizes.find(({ slug }) => slug === kind?.boxSize);
  // Has no default here, so a draft shows that the method is still to be chosen; `productRecord`
  // supplies one for listings.
  const method = defined(shippingMethods, item.shippingMethodId);
  return {
    title: call.say(item.title),
    description: call.say(item.description),
    images: item.images ?? [],
    video: item.video,
    videoThumbnail: item.videoThumbnail,
    salePrice: item.salePrice ?? 0,
    currency: item.currency,
    currentStock: item.currentStock,
    brand: brand ? named(call, brand) : null,
    genericBrandName: brand ? null : call.say(item.genericBrandName),
    category: kind && named(call, kind),
    attribute: (item.attributes ?? []).map((attribute) => attributeRecord(call, attribute)),
    itemCondition: item.condition ? conditionRecord(call, item.condition) : undefined,
    boxSize: box && boxSizeRecord(call, box),
    boxSizeId: box?.id,
    shippingMethod: method && shippingMethodRecord(call, method),
    shippingMethodId: method?.id,
    acceptOffers: item.acceptOffers,
    acceptReturns: item.acceptReturns,
    boxAvailability: item.boxAvailability,
    itemInWarranty: item.itemInWarranty,
    freeShipping: item.freeShipping,
    shippingByVarkoo: !item.freeShipping,
  };
}

export function productRecord(call: Call, listing: Listing): SellerItemRecord {
  const { seller, kind } = listing;
  const { account } = seller;
  // The listing is spread after the default, so its own shipping method replaces the first one.
  const item = itemRecord(call, { shippingMethodId: shippingMethods[0].id, ...listing });
  // Undefined when nobody is signed in, which leaves `wishlist` empty just as for a listing that
  // isn't a favourite.
  const favourite = call.account?.favourites.includes(listing.id);
  // The slug joins the letters and digits of the English title with hyphens: "Blue Cup, 2 pcs"
  // becomes "blue-cup-2-pcs". `categoryTree` stops above the kind itself, which is already in
  // `category`.
  return {
    ...item,
    id: listing.id,
    autoTitle: [item.itemCondition?.name, ...item.attribute.map(({ value }) => value)].join(' · '),
    slug: (listing.title.en ?? '').toLowerCase().replace(/[^a-z\d]+/g, '-'),
    discountedPrice: listing.discountedPrice,
    sellerPrice: listing.salePrice,
    country: listing.country,
    sold: listing.currentStock === 0,
    categoryTree: pathOf(kind)
      .slice(0, -1)
      .map((category) => named(call, category)),
    authenticProduct: listing.authenticProduct,
    featured: listing.featured,
    promoted: isPromoted(listing),
    modifiedOn: listing.modifiedOn,
    userId: account.id,
    sellerId: seller.id,
    user: { displayName: account.displayName, profileImage: account.profileImage },
    seller: {
      id: seller.id,
      name: account.displayName,
      rating: ratingOf(seller),
      ratingsCount: seller.reviews.length,
      feedbacksCount: seller.reviews.length,
      followersCount: followersOf(call, seller),
      totalListings: listingsOf(call, seller).length,
      totalSales: salesOf(call, seller),
    },
    wishlist: favourite ? [{ productId: listing.id }] : [],
  };
}

/**
 * Compares the dates as text, which matches their order in time as long as both are ISO dates in
 * UTC. A listing without a date isn't promoted.
 */
const isPromoted = ({ promotedTill }: Listing) => (promotedTill ?? '') > new Date().toISOString();

/**
 * Shared by the profile of a user and that of a seller, so that both show the same figures.
 */
const sellerFigures = (call: Call, seller: Seller) => ({
  id: seller.id,
  verified: seller.verified,
  rating: ratingOf(seller),
  ratingsCount: seller.reviews.length,
  totalListings: listingsOf(call, seller).length,
  followersCount: followersOf(call, seller),
});

/** An address with the names of its city and area. */
export function addressRecord(call: Call, address: AddressRecord): AddressRecord {
  const city = cities.find(({ id }) => id === address.cityId);
  // Searched within the city found above, so an area id of another city finds nothing. What isn't
  // found keeps the name that the address already has.
  const area = city?.areas.find(({ id }) => id === address.areaId);
  return {
    ...address,
    city: city ? { id: city.id, name: call.say(city.nameI18n), code: city.code } : address.city,
    area: area ? { id: area.id, name: call.say(area.nameI18n) } : address.area,
  };
}

/**
 * The currency isn't kept on the account but follows from its country, and is undefined for a
 * country that isn't in the list. `seller` stays empty for accounts that don't sell.
 */
export const profileRecord = (call: Call, account: Account): UserProfileRecord => ({
  id: account.id,
  firstName: account.firstName,
  lastName: account.lastName,
  displayName: account.displayName,
  email: account.email,
  mobileNumber: account.mobileNumber,
  mobileNumberCountryCode: account.mobileNumberCountryCode,
  profileImage: account.profileImage,
  bio: call.say(account.bio),
  gender: account.gender,
  dob: account.dob,
  registeredOn: account.registeredOn,
  country: account.country,
  currency: countries.find((country) => country.alpha2Code === account.country)?.currency[0].code,
  language: account.language,
  onboarded: account.onboarded,
  following: account.follows.size,
  address: account.address.map((address) => addressRecord(call, address)),
  seller: account.seller && sellerFigures(call, account.seller),
});

/**
 * `follows` holds seller ids but `blocked` holds account ids, hence the two different lookups.
 * Without a signed-in account both flags are false.
 */
export const sellerProfileRecord = (call: Call, seller: Seller): SellerProfileRecord => ({
  ...sellerFigures(call, seller),
  userId: seller.account.id,
  displayName: seller.account.displayName,
  profileImage: seller.account.profileImage,
  bio: call.say(seller.account.bio),
  registeredOn: seller.account.registeredOn,
  following: seller.account.follows.size,
  followed: call.account?.follows.has(seller.id) ?? false,
  blocked: call.account?.blocked.has(seller.account.id) ?? false,
});

export const userEntry = (
  call: Call,
  { id, displayName, profileImage, seller }: Account,
): UserSearchEntry => ({
  id,
  displayName,
  profileImage,
  seller: seller && {
    id: seller.id,
    totalListings: listingsOf(call, seller).length,
    totalSales: salesOf(call, seller),
  },
});
