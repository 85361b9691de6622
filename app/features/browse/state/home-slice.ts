/*
 * Holds what the home screen shows: the sections of the feed, the loaders, the update prompts and
 * the orders that wait for a rating. A request action raises a loading flag, and the matching
 * success action stores its section and lowers it. The whole feed has its own pair of actions,
 * homeScreenStartup and homeScreenStartupFinished, with a flag apart from that of single sections.
 * A startup leaves the old sections in place, while homeRefresh empties them first.
 */
import { createActions } from '#/core/base/actions';
import { itemsOf } from '#/core/base/items-of';
import { createReducer } from '#/core/base/reducer';
import type {
  AppVersionStatus,
  Banner,
  BrandRecord,
  CategoryRecord,
  HomePageSettings,
  Id,
  Localised,
  ProductRecord,
  PromotionalCategory,
  UnratedOrder,
} from '#/core/records';

export interface FeaturedCategoryStrip {
  id: Id;
  name: string;
  nameI18n?: Localised;
  /**
   * Comes from the category's count of children: a count of 2 gives true, and a category without a
   * count gives false.
   */
  categoryHasChild: boolean;
  childCount?: number;
  /** Null until the strip's own search has ended. */
  products: ProductRecord[] | null;
}
export interface PromotionalStrip extends PromotionalCategory {
  /**
   * Promotions without products are left out of the state, so a strip that is shown has at least
   * one.
   */
  products: ProductRecord[];
}
export interface TopSellerRecord {
  userId: Id;
  sellerId: Id;
  firstName?: string;
  lastName?: string;
  displayName?: string;
  profileImage?: string;
}
/** What the server is asked about the installed app. */
export interface AppVersionQuery {
  currentVersion: string;
  os: string;
}

/** What a refresh empties. Null means not loaded yet. */
interface HomeFeed {
  discountedData: ProductRecord[] | null;
  /**
   * Starts as [] and not as null, so the early start checks its length to see whether products
   * have come.
   */
  featuredData: ProductRecord[];
  latestData: ProductRecord[] | null;
  recommendedData: ProductRecord[] | null;
  authenticData: ProductRecord[] | null;
  brandData: BrandRecord[];
  topSeller: TopSellerRecord[];
  bannerData: Banner[];
  categoriesData: CategoryRecord[] | null;
  featuredCategoryProducts: CategoryRecord[];
  featuredProductsUnderCategory: FeaturedCategoryStrip[] | null;
  promotionalCatProducts: PromotionalStrip[];
}

export interface HomeState extends HomeFeed {
  /** The whole feed is loading. */
  isBottomLoaderVisible: boolean;
  /** The feed has loaded, but the categories or the latest products, which are always part of it, did not come. */
  hasFailed: boolean;
  /** A single section is loading. */
  isLoading: boolean;
  errorMessage: string | null;
  unratedOrders: UnratedOrder[];
  ratingLoading: boolean;
  ratingErrorMessage?: string;
  /**
   * True from the action of the same name until homeRefreshFinished.
   */
  homeRefresh: boolean;
  forceUpdateModal: boolean;
  updateModal: boolean;
  /** The query first, then the server's answer in its place. */
  appVersion: (Partial<AppVersionQuery> & Partial<AppVersionStatus>) | null;
}

/**
 * Shared by the initial state and by a refresh. The type makes a new section of HomeFeed fail to
 * compile until its empty value is given here, so a refresh can't forget it.
 */
const emptyFeed: HomeFeed = {
  discountedData: null,
  featuredData: [],
  latestData: null,
  recommendedData: null,
  authenticData: null,
  brandData: [],
  topSeller: [],
  bannerData: [],
  categoriesData: null,
  featuredCategoryProducts: [],
  featuredProductsUnderCategory: null,
  promotionalCatProducts: [],
};

export const initalState: HomeState = {
  ...emptyFeed,
  isBottomLoaderVisible: false,
  hasFailed: false,
  isLoading: false,
  errorMessage: null,
  unratedOrders: [],
  ratingLoading: false,
  homeRefresh: false,
  forceUpdateModal: false,
  updateModal: false,
  appVersion: null,
};

const shown = (boolValue: boolean) => ({ boolValue });
const products = (data: ProductRecord[]) => ({ data });

export const { Creators: HomeActions, Types: HomeTypes } = createActions({
  homeScreenStartup: () => ({}),
  homeScreenStartupFinished: () => ({}),
  homeRefresh: () => ({}),
  homeRefreshFinished: () => ({}),
  showForceUpdateModal: shown,
  showUpdateModal: shown,
  /** Home asks with a query. The workflow puts the marketplace's answer, marked as such, in the query's place. */
  appVersion: (data: AppVersionQuery | AppVersionStatus, isAnswer = false) => ({ data, isAnswer }),
  deepLinkCategory: (id: Id) => ({ id }),
  deepLinkBrand: (id: Id) => ({ id }),
  homePageSettingRequest: () => ({}),
  homePageSettingRequestSuccess: (data: Partial<HomePageSettings>) => ({ data }),
  homeFeaturedCategoryProducts: (data: FeaturedCategoryStrip[]) => ({ data }),
  discountedRequest: () => ({}),
  discountedRequestSuccess: products,
  featuredRequest: () => ({}),
  featuredRequestSuccess: products,
  latestRequest: () => ({}),
  latestRequestSuccess: products,
  authenticRequest: () => ({}),
  authenticRequestSuccess: products,
  recommendedRequest: () => ({}),
  recommendedRequestSuccess: products,
  promotionalCategoriesRequest: () => ({}),
  setPromotionalCatProducts: (data: PromotionalStrip[]) => ({ data }),
  homeTopSeller: () => ({}),
  homeTopSellerSuccess: (data: TopSellerRecord[]) => ({ data }),
  homeRequestFail: (errorMessage?: string) => ({ errorMessage }),
  homeRatedOrderGetRequest: () => ({}),
  homeOrderGetRequestSuccess: (data: UnratedOrder[]) => ({ data }),
  homeRatedOrderClear: () => ({}),
  // The action carries a callback, which is called once the rating is stored, so that the sheet
  // stays open when storing fails. A function can't be serialised, so this action can't be saved
  // and replayed.
  homeOrderRequest: (orderId: Id, rating: number, comment: string, visibleFun: () => void) => ({
    orderId,
    rating,
    comment,
    visibleFun,
  }),
  homeOrderRated: (orderId: Id) => ({ orderId }),
  homeOrderRatedFailed: (errorMessage?: string) => ({ errorMessage }),
});

/**
 * All single sections share this flag, so the first one that ends lowers it even while another is
 * still loading.
 */
const loading = () => ({ isLoading: true });

/**
 * Each handler returns just the fields that change. deepLinkCategory, deepLinkBrand and
 * homeRatedOrderGetRequest have no handler here, as they start work without touching the state
 * themselves.
 */
export const homeReducer = createReducer(initalState, HomeActions, {
  homeScreenStartup: () => ({ isBottomLoaderVisible: true, hasFailed: false }),
  // Judges by what the state holds and not by how the last load went. If a second load fails, the
  // lists of the first are still there and hasFailed stays false. An empty list counts as loaded,
  // since [] is truthy.
  homeScreenStartupFinished: ({ categoriesData, latestData }) => ({
    isBottomLoaderVisible: false,
    hasFailed: !categoriesData || !latestData,
  }),
  // Empties the feed but keeps the unrated orders, the update prompts and the app version, which
  // are not part of emptyFeed.
  homeRefresh: () => ({ ...emptyFeed, homeRefresh: true, isLoading: false, errorMessage: null }),
  homeRefreshFinished: () => ({ homeRefresh: false }),
  showForceUpdateModal: (_, { boolValue }) => ({ forceUpdateModal: boolValue }),
  showUpdateModal: (_, { boolValue }) => ({ updateModal: boolValue }),
  // Question and answer land in the same field, and isAnswer is not stored. The mark is for the
  // workflow, which would otherwise take the stored answer for a new question.
  appVersion: (_, { data }) => ({ appVersion: data }),
  homePageSettingRequest: loading,
  // One answer fills four sections. Its fields may be missing or broken, so each goes through
  // itemsOf; banners of null and brands of [null] are both expected to end as [].
  homePageSettingRequestSuccess: (_, { data }) => ({
    isLoading: false,
    bannerData: itemsOf(data.banners),
    categoriesData: itemsOf(data.categories),
    brandData: itemsOf(data.brands),
    featuredCategoryProducts: itemsOf(data.featuredCategories),
  }),
  homeFeaturedCategoryProducts: (_, { data }) => ({ featuredProductsUnderCategory: data }),
  discountedRequest: loading,
  discountedRequestSuccess: (_, { data }) => ({ isLoading: false, discountedData: data }),
  featuredRequest: loading,
  featuredRequestSuccess: (_, { data }) => ({ isLoading: false, featuredData: data }),
  latestRequest: loading,
  latestRequestSuccess: (_, { data }) => ({ isLoading: false, latestData: data }),
  authenticRequest: loading,
  authenticRequestSuccess: (_, { data }) => ({ isLoading: false, authenticData: data }),
  recommendedRequest: loading,
  recommendedRequestSuccess: (_, { data }) => ({ isLoading: false, recommendedData: data }),
  promotionalCategoriesRequest: loading,
  setPromotionalCatProducts: (_, { data }) => ({ isLoading: false, promotionalCatProducts: data }),
  homeTopSeller: loading,
  homeTopSellerSuccess: (_, { data }) => ({ isLoading: false, topSeller: data }),
  // Leaves the sections as they are: one that never loaded stays null, and one that shows keeps
  // its products. A failure without a message is stored as null.
  homeRequestFail: (_, { errorMessage }) => ({ isLoading: false, errorMessage: errorMessage ?? null }),
  homeOrderGetRequestSuccess: (_, { data }) => ({ unratedOrders: data }),
  homeRatedOrderClear: () => ({ unratedOrders: [] }),
  homeOrderRequest: () => ({ ratingLoading: true }),
  // Takes the rated order out of the list without loading it again: with o1 and o2 waiting, rating
  // o1 leaves o2. Ids are compared strictly, so the string '1' would not remove an order with the
  // number 1.
  homeOrderRated: ({ unratedOrders }, { orderId }) => ({
    ratingLoading: false,
    unratedOrders: unratedOrders.filter(({ id }) => id !== orderId),
  }),
  // The order stays in unratedOrders, so the user can try again.
  homeOrderRatedFailed: (_, { errorMessage }) => ({ ratingLoading: false, ratingErrorMessage: errorMessage }),
});
