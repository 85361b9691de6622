/*
 * Gives screens read access to the categories slice, field by field or as one object. The field
 * selectors are factories built on the root selector, which is handed the slice's initial state
 * too. The default export combines six of them.
 */
import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './categories-slice';

export const categoriesRootSelector = sliceSelector('categories', initalState);

export const categoriesListData = fieldSelector(categoriesRootSelector, 'categoryList');
export const selectCategoryName = fieldSelector(categoriesRootSelector, 'categoryName');
export const selectCategoryId = fieldSelector(categoriesRootSelector, 'categoryId');
export const selectHasChild = fieldSelector(categoriesRootSelector, 'hasChilds');
export const selectIsLoading = fieldSelector(categoriesRootSelector, 'isLoading');
export const selectSearchValue = fieldSelector(categoriesRootSelector, 'searchValue');

/**
 * The factories are called once, when the module loads, so all users share one memoized selector.
 * `hasFailed` is not part of the object and has to be read through the root selector.
 */
const categoriesStateSelector = createStructuredSelector({
  categoryList: categoriesListData(),
  categoryName: selectCategoryName(),
  categoryId: selectCategoryId(),
  hasChilds: selectHasChild(),
  isLoading: selectIsLoading(),
  searchValue: selectSearchValue(),
});
export default categoriesStateSelector;
