import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './sell-select-category-slice';

export const sellSelectCategoryRootSelector = sliceSelector('sellSelectCategory', initialState);

const sellSelectCategoryStateSelector = createStructuredSelector(
  fieldSelectors(sellSelectCategoryRootSelector, {
    categories: 'categories',
    isLoading: 'isLoading',
    errorMessage: 'errorMessage',
    categoryId: 'categoryId',
    moving: 'moving',
  }),
);
export default sellSelectCategoryStateSelector;
