import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './select-category-slice';

export const selectCategoryRootSelector = sliceSelector('selectCategory', initalState);

export const selectIsLoading = fieldSelector(selectCategoryRootSelector, 'isLoading');
export const selectErrorMessage = fieldSelector(selectCategoryRootSelector, 'errorMessage');
export const selectCategoryData = fieldSelector(selectCategoryRootSelector, 'categoryData');

const selectCategoryStateSelector = createStructuredSelector({
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  categoryData: selectCategoryData(),
});
export default selectCategoryStateSelector;
