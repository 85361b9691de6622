import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './close-account-slice';

export const closeAccountRootSelector = sliceSelector('closeAccount', initialState);

export const selectIsLoading = fieldSelector(closeAccountRootSelector, 'isLoading');
export const selectReason = fieldSelector(closeAccountRootSelector, 'reason');
export const selectMessage = fieldSelector(closeAccountRootSelector, 'message');
export const selectMessageType = fieldSelector(closeAccountRootSelector, 'messageType');
export const selectIsAccountDeleted = fieldSelector(closeAccountRootSelector, 'isAccountDeleted');

export const closeAccountStateSelector = createStructuredSelector({
  isLoading: selectIsLoading(),
  reason: selectReason(),
  message: selectMessage(),
  messageType: selectMessageType(),
  isAccountDeleted: selectIsAccountDeleted(),
});
