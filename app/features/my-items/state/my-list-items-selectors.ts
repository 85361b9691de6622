import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './my-list-items-slice';

export const myListItemsRootSelector = sliceSelector('myListItems', initialState);

export const selectorListedItems = fieldSelector(myListItemsRootSelector, 'listedItems');
export const selectIsloading = fieldSelector(myListItemsRootSelector, 'listLoading');
export const selectRefreshloading = fieldSelector(myListItemsRootSelector, 'listRefreshLoader');
export const selectListPagingloading = fieldSelector(myListItemsRootSelector, 'listPagingLoader');
export const selectLastPageReached = fieldSelector(myListItemsRootSelector, 'lastListPageReach');
export const selectErrorMessage = fieldSelector(myListItemsRootSelector, 'errorMessage');
export const listOffsetSelector = fieldSelector(myListItemsRootSelector, 'listOffset');

export const myListItemsStateSelector = createStructuredSelector({
  listedItems: selectorListedItems(),
  listIsLoading: selectIsloading(),
  listRefreshLoader: selectRefreshloading(),
  listPagingLoader: selectListPagingloading(),
  lastListPageReached: selectLastPageReached(),
  errorMessage: selectErrorMessage(),
  listOffset: listOffsetSelector(),
});
