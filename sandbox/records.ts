import type {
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
import { countries } from './data/countries';
import { idOf } from './data/deterministic';
import { conditions } from './data/phrases';
import { boxSizes, shippingMethods } from './data/settings';
import type { Account, Listing, Seller } from './marketplace';
import { picture } from './pictures';

/** The records of the marketplace as one caller sees them: in the caller's language, with the caller's favourites. */

export const named = (call: Call, { id, nameI18n }: { id: string; nameI18n: Localised }) => ({
  id,
  name: call.say(nameI18n),
  nameI18n,
});

export const brandRecord = (call: Call, brand: Brand): BrandRecord => ({
  ...named(call, brand),
  image: picture('round', brand.emblem, brand.nameI18n.en?.length),
});

export const categoryRecord = (call: Call, category: Category): CategoryRecord => ({
  ...named(call, category),
  icon: picture('round', category.picture, category.nameI18n.en?.length),
  childsCount: childrenOf(category).length,
});

export function categoryNode(call: Call, category: Category): CategoryNodeRecord {
  const children = childrenOf(category);
  return {
    data: { ...named(call, category), description: '' },
    hasChilds: children.length > 0,
    children: children.map((child) => categoryNode(call, child)),
  };
}

export const conditionRecord = (call: Call, slug: string) => {
  const condition = conditions.find((one) => one.slug === slug) ?? conditions[0];
  return {
    id: idOf('condition', condition.slug),
    slug: condition.slug,
    name: call.say(condition.name),
    description: call.say(condition.description),
  };
};

export const boxSizeRecord = (call: Call, box: (typeof boxSizes)[number]) => ({
  ...named(call, box),
  description: call.say(box.descriptionI18n),
  descriptionI18n: box.descriptionI18n,
  image: picture('round', box.picture, boxSizes.indexOf(box)),
});

const average = (values: number[]) =>
  values.length > 0
    ? Math.round((10 * values.reduce((sum, value) => sum + value, 0)) / values.length) / 10
    : 0;
export const ratingOf = (seller: Seller) => average(seller.reviews.map((review) => review.rating));
const listingsOf = (call: Call, seller: Seller) =>
  call.market.listings.filter((listing) => listing.seller === seller);
const followersOf = (call: Call, seller: Seller) =>
  seller.earlier.followers + call.market.accounts.filter((account) => account.follows.has(seller.id)).length;
const salesOf = (call: Call, seller: Seller) => seller.earlier.sales + seller.reviews.length;

export function productRecord(call: Call, listing: Listing): SellerItemRecord {
  const { seller, kind, brand } = listing;
  const { account } = seller;
  const condition = conditionRecord(call, listing.condition);
  const attribute = listing.attributes.map(({ name, value }) => ({
    name: call.say(name),
    value: call.say(value),
  }));
  const favourite = call.account?.favourites.includes(listing.id);
  const box = boxSizes.find((one) => one.slug === kind.boxSize) ?? boxSizes[0];
  const method = {
    ...named(call, shippingMethods[0]),
    description: call.say(shippingMethods[0].descriptionI18n),
  };
  return {
    id: listing.id,
    title: call.say(listing.title),
    description: call.say(listing.description),
    autoTitle: [condition.name, ...attribute.map(({ value }) => value)].join(' · '),
    slug: (listing.title.en ?? '').toLowerCase().replace(/[^a-z\d]+/g, '-'),
    images: listing.images,
    video: listing.video,
    salePrice: listing.salePrice,
    discountedPrice: listing.discountedPrice,
    sellerPrice: listing.salePrice,
    currency: listing.currency,
    country: listing.country,
    currentStock: listing.currentStock,
    sold: listing.currentStock === 0,
    brand: brand ? named(call, brand) : null,
    genericBrandName: brand ? null : call.say(listing.genericBrandName),
    category: named(call, kind),
    categoryTree: pathOf(kind)
      .slice(0, -1)
      .map((category) => named(call, category)),
    attribute,
    itemCondition: condition,
    boxSize: boxSizeRecord(call, box),
    boxSizeId: box.id,
    shippingMethodId: method.id,
    shippingMethod: method,
    acceptOffers: listing.acceptOffers,
    acceptReturns: listing.acceptReturns,
    boxAvailability: listing.boxAvailability,
    itemInWarranty: listing.itemInWarranty,
    authenticProduct: listing.authenticProduct,
    featured: listing.featured,
    promoted: false,
    freeShipping: listing.freeShipping,
    shippingByVarkoo: !listing.freeShipping,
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

const sellerFigures = (call: Call, seller: Seller) => ({
  id: seller.id,
  verified: seller.verified,
  rating: ratingOf(seller),
  ratingsCount: seller.reviews.length,
  totalListings: listingsOf(call, seller).length,
  followersCount: followersOf(call, seller),
});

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
  address: account.address,
  seller: account.seller && sellerFigures(call, account.seller),
});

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
