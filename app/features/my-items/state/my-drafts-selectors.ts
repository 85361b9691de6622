import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './my-drafts-slice';

export const myDraftsRootSelector = sliceSelector('myDrafts', initialState);

export const selectorDrafts = fieldSelector(myDraftsRootSelector, 'draftsItems');
export const selectDraftloading = fieldSelector(myDraftsRootSelector, 'draftsLoader');
export const selectRefreshloading = fieldSelector(myDraftsRootSelector, 'draftRefreshLoader');
export const selectDraftPagingloading = fieldSelector(myDraftsRootSelector, 'draftPagingLoader');
export const selectLastPageReached = fieldSelector(myDraftsRootSelector, 'lastDraftPageReach');
export const selectErrorMessage = fieldSelector(myDraftsRootSelector, 'draftErrorMessage');
export const draftOffsetSelector = fieldSelector(myDraftsRootSelector, 'draftOffset');

export const myDraftsStateSelector = createStructuredSelector({
  drafts: selectorDrafts(),
  draftsLoader: selectDraftloading(),
  draftRefreshLoader: selectRefreshloading(),
  draftPagingLoader: selectDraftPagingloading(),
  lastDraftPageReached: selectLastPageReached(),
  errorMessage: selectErrorMessage(),
  draftOffset: draftOffsetSelector(),
});
