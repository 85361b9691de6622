import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './return-request-slice';

export const returnRequestRootSelector = sliceSelector('returnRequest', initalState);

export const selectIsloading = fieldSelector(returnRequestRootSelector, 'isLoading');
export const selectMessage = fieldSelector(returnRequestRootSelector, 'message');
export const selectMessageType = fieldSelector(returnRequestRootSelector, 'messageType');
export const selectReason = fieldSelector(returnRequestRootSelector, 'reason');
export const selectComment = fieldSelector(returnRequestRootSelector, 'comment');
export const selectIsTermConditionAccepted = fieldSelector(
  returnRequestRootSelector,
  'isTermConditionAccepted',
);

export const returnRequestStateSelector = createStructuredSelector({
  isLoading: selectIsloading(),
  message: selectMessage(),
  messageType: selectMessageType(),
  reason: selectReason(),
  comment: selectComment(),
  isTermConditionAccepted: selectIsTermConditionAccepted(),
});
