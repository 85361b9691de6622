import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './view-all-slice';

export const viewAllRootSelector = sliceSelector('viewAllReducer', initialState);

export const selectViewType = fieldSelector(viewAllRootSelector, 'viewType');
export const selectIsLoading = fieldSelector(viewAllRootSelector, 'isLoading');
export const selectIsRefreshing = fieldSelector(viewAllRootSelector, 'refreshLoader');
export const selectListPagingLoading = fieldSelector(viewAllRootSelector, 'paginationLoader');
export const selectErrorMessage = fieldSelector(viewAllRootSelector, 'errorMessage');
export const selectProductList = fieldSelector(viewAllRootSelector, 'productList');
export const selectOffset = fieldSelector(viewAllRootSelector, 'offset');
export const selectIsLastItem = fieldSelector(viewAllRootSelector, 'isLastItem');

const viewAllStateSelector = createStructuredSelector({
  viewType: selectViewType(),
  isLoading: selectIsLoading(),
  refreshLoader: selectIsRefreshing(),
  errorMessage: selectErrorMessage(),
  productList: selectProductList(),
  offset: selectOffset(),
  isLastItem: selectIsLastItem(),
  paginationLoader: selectListPagingLoading(),
});
export default viewAllStateSelector;
