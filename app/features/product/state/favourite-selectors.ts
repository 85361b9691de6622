import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './favourite-slice';

export const favouriteRootSelector = sliceSelector('favourite', initalState);

export const selectViewType = fieldSelector(favouriteRootSelector, 'viewType');
export const selectIsLoading = fieldSelector(favouriteRootSelector, 'isLoading');
export const selectProductData = fieldSelector(favouriteRootSelector, 'productData');
export const selectErrorMessage = fieldSelector(favouriteRootSelector, 'errorMessage');
export const selectOffset = fieldSelector(favouriteRootSelector, 'offset');
export const selectIsLastItem = fieldSelector(favouriteRootSelector, 'isLastItem');
export const selectListPagingLoading = fieldSelector(favouriteRootSelector, 'paginationLoader');

export const favouriteStateSelector = createStructuredSelector({
  viewType: selectViewType(),
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  productData: selectProductData(),
  offset: selectOffset(),
  isLastItem: selectIsLastItem(),
  paginationLoader: selectListPagingLoading(),
});
