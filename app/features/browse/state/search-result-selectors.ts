/*
 * Gives read access to the search result slice. The root selector finds the slice, the field
 * selectors each read one value from it, and the default export gathers them into one object for a
 * screen.
 */
import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './search-result-slice';

export const searchResultRootSelector = sliceSelector('searchResult', initalState);

/**
 * What is exported here is a factory: call it to get the selector, as the structured selector
 * below does.
 */
export const selectIsGridShowing = fieldSelector(searchResultRootSelector, 'isGridShowing');
export const selectViewType = fieldSelector(searchResultRootSelector, 'viewType');
export const selectFLRenderCount = fieldSelector(searchResultRootSelector, 'flRenderCount');
export const selectIsLoading = fieldSelector(searchResultRootSelector, 'isLoading');
export const selectProductData = fieldSelector(searchResultRootSelector, 'productData');
export const selectErrorMessage = fieldSelector(searchResultRootSelector, 'errorMessage');
export const selectOffset = fieldSelector(searchResultRootSelector, 'offset');
export const selectIsLastItem = fieldSelector(searchResultRootSelector, 'isLastItem');

/**
 * Reselect returns the same object until one of these fields changes, so a change elsewhere in the
 * store causes no new props.
 */
const searchResultStateSelector = createStructuredSelector({
  isGridShowing: selectIsGridShowing(),
  viewType: selectViewType(),
  flRenderCount: selectFLRenderCount(),
  isLoading: selectIsLoading(),
  productData: selectProductData(),
  errorMessage: selectErrorMessage(),
  offset: selectOffset(),
  isLastItem: selectIsLastItem(),
});
export default searchResultStateSelector;
