/*
 * Reads the filter slice, field by field or as one object. The field exports are factories: each
 * has to be called, as in selectIsLoading(), to get the selector that takes the state.
 * filterStateSelector is built from those calls and is itself a ready selector, so it is passed on
 * without a call.
 */
import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './filter-slice';

export const filterRootSelector = sliceSelector('filter', initalState);

export const selectIsLoading = fieldSelector(filterRootSelector, 'isLoading');
export const selectErrorMessage = fieldSelector(filterRootSelector, 'errorMessage');
/**
 * After a list has come its key may remain with the value undefined, so test the value and not
 * whether the key exists.
 */
export const selectRequests = fieldSelector(filterRootSelector, 'requests');
export const selectCategoryData = fieldSelector(filterRootSelector, 'categoryData');
export const selectSelectedCategoryData = fieldSelector(filterRootSelector, 'selectedCategoryData');
export const selectBrandData = fieldSelector(filterRootSelector, 'brandData');
export const selectSelectedBrandData = fieldSelector(filterRootSelector, 'selectedBrandData');
export const selectItemConditionsData = fieldSelector(filterRootSelector, 'itemConditionData');
export const selectSelectedItemConditionData = fieldSelector(filterRootSelector, 'selectedItemConditionData');
export const selectIsHideSoldOut = fieldSelector(filterRootSelector, 'isHideSoldOut');
export const selectIsDiscountedItem = fieldSelector(filterRootSelector, 'isDiscountedItem');
export const selectIsAuthenticItem = fieldSelector(filterRootSelector, 'isAuthenticItem');
export const selectPriceRange = fieldSelector(filterRootSelector, 'priceRange');
/**
 * Holds the applied filter, unlike the selected fields above, which change with each choice.
 */
export const selectSelectedFilterData = fieldSelector(filterRootSelector, 'selectedFilterData');
export const selectSortBy = fieldSelector(filterRootSelector, 'sortBy');

/**
 * Reselect hands back the same object while no field changes. A field added to FilterState has to
 * be added here as well to reach the readers of this object.
 */
export const filterStateSelector = createStructuredSelector({
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  requests: selectRequests(),
  categoryData: selectCategoryData(),
  selectedCategoryData: selectSelectedCategoryData(),
  brandData: selectBrandData(),
  selectedBrandData: selectSelectedBrandData(),
  itemConditionData: selectItemConditionsData(),
  selectedItemConditionData: selectSelectedItemConditionData(),
  isHideSoldOut: selectIsHideSoldOut(),
  isDiscountedItem: selectIsDiscountedItem(),
  priceRange: selectPriceRange(),
  selectedFilterData: selectSelectedFilterData(),
  sortBy: selectSortBy(),
  isAuthenticItem: selectIsAuthenticItem(),
});
