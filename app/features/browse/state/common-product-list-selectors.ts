/*
 * Gives screens read access to the product list slice that is kept under
 * `commonProductListWithFilter`. Each field selector is a factory over the root selector, and the
 * structured selector at the end joins six fields into one object.
 */
import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './common-product-list-slice';

export const commonProductListWithFilterRootSelector = sliceSelector(
  'commonProductListWithFilter',
  initalState,
);

export const selectViewType = fieldSelector(commonProductListWithFilterRootSelector, 'viewType');
export const selectIsLoading = fieldSelector(commonProductListWithFilterRootSelector, 'isLoading');
export const selectErrorMessage = fieldSelector(commonProductListWithFilterRootSelector, 'errorMessage');
export const selectProductList = fieldSelector(commonProductListWithFilterRootSelector, 'productList');
export const selectOffset = fieldSelector(commonProductListWithFilterRootSelector, 'offset');
export const selectIsLastItem = fieldSelector(commonProductListWithFilterRootSelector, 'isLastItem');

/**
 * Reselect returns the same object until one of these fields changes. `hasFailed` is not among
 * them, so a failure shows here through `errorMessage`, which the fail action may leave out.
 */
export const commonProductListWithFilterStateSelector = createStructuredSelector({
  viewType: selectViewType(),
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  productList: selectProductList(),
  offset: selectOffset(),
  isLastItem: selectIsLastItem(),
});
