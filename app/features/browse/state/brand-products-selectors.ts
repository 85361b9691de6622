import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './brand-products-slice';

export const brandProductsRootSelector = sliceSelector('brandProducts', initalState);

export const selectIsGridShowing = fieldSelector(brandProductsRootSelector, 'isGridShowing');
export const selectViewType = fieldSelector(brandProductsRootSelector, 'viewType');
export const selectIsLoading = fieldSelector(brandProductsRootSelector, 'isLoading');
export const selectErrorMessage = fieldSelector(brandProductsRootSelector, 'errorMessage');
export const selectProductList = fieldSelector(brandProductsRootSelector, 'productList');
export const selectOffest = fieldSelector(brandProductsRootSelector, 'offset');
export const selectPagingLoader = fieldSelector(brandProductsRootSelector, 'paginationLoader');
export const selectLastPageReach = fieldSelector(brandProductsRootSelector, 'lastPageReach');
export const selectRefresh = fieldSelector(brandProductsRootSelector, 'refreshLoader');

const brandProductsStateSelector = createStructuredSelector({
  isGridShowing: selectIsGridShowing(),
  viewType: selectViewType(),
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  productList: selectProductList(),
  offset: selectOffest(),
  paginationLoader: selectPagingLoader(),
  lastPageReach: selectLastPageReach(),
  refreshLoader: selectRefresh(),
});
export default brandProductsStateSelector;
