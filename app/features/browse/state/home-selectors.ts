/*
 * Reads the home slice, field by field for single sections or as one object through the default
 * export. The field exports are factories that have to be called to get a selector, also those
 * without select in their name, such as updateModal and appVersion. homeRootSelector gives the
 * whole slice and is used directly, for example by the early start.
 */
import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './home-slice';

export const homeRootSelector = sliceSelector('home', initalState);

export const selectIsloading = fieldSelector(homeRootSelector, 'isLoading');
export const selectIsBottomLoaderVisible = fieldSelector(homeRootSelector, 'isBottomLoaderVisible');
export const selectErrorMessage = fieldSelector(homeRootSelector, 'errorMessage');
export const selectDiscountedData = fieldSelector(homeRootSelector, 'discountedData');
/**
 * An empty list here can mean not loaded yet, since this field starts as [] where discounted,
 * latest and recommended products start as null.
 */
export const selectFeaturedData = fieldSelector(homeRootSelector, 'featuredData');
export const selectLatestData = fieldSelector(homeRootSelector, 'latestData');
export const selectAuthenticProducts = fieldSelector(homeRootSelector, 'authenticData');
export const selectRecommendedData = fieldSelector(homeRootSelector, 'recommendedData');
export const selectBrandData = fieldSelector(homeRootSelector, 'brandData');
export const selectBannerData = fieldSelector(homeRootSelector, 'bannerData');
/**
 * Stays null until the home settings have come, which is one of the two things the early start
 * waits for.
 */
export const selectCategoryData = fieldSelector(homeRootSelector, 'categoriesData');
export const selectFeaturedCategories = fieldSelector(homeRootSelector, 'featuredCategoryProducts');
/**
 * The default export offers this value as featuredCategoriesUnderProducts, while the slice calls
 * it featuredProductsUnderCategory.
 */
export const selectFeaturedCategoriesUnderProducts = fieldSelector(
  homeRootSelector,
  'featuredProductsUnderCategory',
);
/**
 * Not part of the default export, so a screen that shows the failure has to use this selector
 * itself.
 */
export const selectHasFailed = fieldSelector(homeRootSelector, 'hasFailed');
export const selectHomeRefresh = fieldSelector(homeRootSelector, 'homeRefresh');
export const forceUpdateModalSelector = fieldSelector(homeRootSelector, 'forceUpdateModal');
export const updateModal = fieldSelector(homeRootSelector, 'updateModal');
export const selectUnratedOrders = fieldSelector(homeRootSelector, 'unratedOrders');
export const selectRatingLoader = fieldSelector(homeRootSelector, 'ratingLoading');
export const selectTopSeller = fieldSelector(homeRootSelector, 'topSeller');
export const appVersion = fieldSelector(homeRootSelector, 'appVersion');
export const selectPromotionalCatProducts = fieldSelector(homeRootSelector, 'promotionalCatProducts');

/**
 * Reselect keeps the same object until one of these fields changes, so any section that arrives
 * gives its readers a new one.
 */
const homeStateSelector = createStructuredSelector({
  isLoading: selectIsloading(),
  isBottomLoaderVisible: selectIsBottomLoaderVisible(),
  errorMessage: selectErrorMessage(),
  discountedData: selectDiscountedData(),
  featuredData: selectFeaturedData(),
  latestData: selectLatestData(),
  authenticData: selectAuthenticProducts(),
  recommendedData: selectRecommendedData(),
  brandData: selectBrandData(),
  bannerData: selectBannerData(),
  categoriesData: selectCategoryData(),
  featuredCategoryProducts: selectFeaturedCategories(),
  featuredCategoriesUnderProducts: selectFeaturedCategoriesUnderProducts(),
  homeRefresh: selectHomeRefresh(),
  forceUpdateModal: forceUpdateModalSelector(),
  updateModal: updateModal(),
  unratedOrders: selectUnratedOrders(),
  ratingLoading: selectRatingLoader(),
  topSeller: selectTopSeller(),
  appVersion: appVersion(),
  promotionalCatProducts: selectPromotionalCatProducts(),
});
export default homeStateSelector;
