/*
 * Gives read access to the search slice: one root selector, a selector factory per field, and one
 * object that gathers the fields for the search screen. The user list is the exception to plain
 * reading, since it is filtered on its way out.
 */
import { createSelector, createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './search-slice';

export const searchRootSelector = sliceSelector('search', initalState);

export const selectIsGridShowing = fieldSelector(searchRootSelector, 'isGridShowing');
export const selectViewType = fieldSelector(searchRootSelector, 'viewType');
export const selectFLRenderCount = fieldSelector(searchRootSelector, 'flRenderCount');
export const selectIsLoading = fieldSelector(searchRootSelector, 'isLoading');
export const selectProductData = fieldSelector(searchRootSelector, 'productData');
export const selectCategoryData = fieldSelector(searchRootSelector, 'categoryData');
export const selectTagData = fieldSelector(searchRootSelector, 'tagData');
export const selectErrorMessage = fieldSelector(searchRootSelector, 'errorMessage');
export const selectSearchValue = fieldSelector(searchRootSelector, 'searchValue');

/** Only those who sell. */
export const selectUserList = () =>
  createSelector([fieldSelector(searchRootSelector, 'userList')()], (users) =>
    users.filter(({ seller }) => seller),
  );

/**
 * userList here holds sellers alone, though the state keeps every user found. The flags
 * isWithoutProducts, isFindingUsers and hasFailed are not part of this object; read them through
 * searchRootSelector.
 */
const searchStateSelector = createStructuredSelector({
  isGridShowing: selectIsGridShowing(),
  viewType: selectViewType(),
  flRenderCount: selectFLRenderCount(),
  isLoading: selectIsLoading(),
  productData: selectProductData(),
  userList: selectUserList(),
  categoryData: selectCategoryData(),
  tagData: selectTagData(),
  errorMessage: selectErrorMessage(),
  searchValue: selectSearchValue(),
});
export default searchStateSelector;
