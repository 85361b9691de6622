import { createStructuredSelector } from 'reselect';
import { fieldSelector, fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './seller-feedback-slice';

export const sellerFeedbackRootSelector = sliceSelector('sellerFeedback', initalState);

export const selectIsLoading = fieldSelector(sellerFeedbackRootSelector, 'isLoading');
export const selectErrorMessage = fieldSelector(sellerFeedbackRootSelector, 'errorMessage');
export const selectRating = fieldSelector(sellerFeedbackRootSelector, 'rating');
export const selectReview = fieldSelector(sellerFeedbackRootSelector, 'comment');
export const selectMessage = fieldSelector(sellerFeedbackRootSelector, 'message');
export const selectMessageType = fieldSelector(sellerFeedbackRootSelector, 'messageType');
export const selectOrderData = fieldSelector(sellerFeedbackRootSelector, 'orderData');

export const sellerFeedbackStateSelector = createStructuredSelector({
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  rating: selectRating(),
  comment: selectReview(),
  message: selectMessage(),
  messageType: selectMessageType(),
  orderData: selectOrderData(),
  ...fieldSelectors(sellerFeedbackRootSelector, { hasFailed: 'hasFailed', isUnknown: 'isUnknown' }),
});
