import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './my-purchases-slice';

export const myPurchasesRootSelector = sliceSelector('myPurchases', initalState);

export const selectIsLoading = fieldSelector(myPurchasesRootSelector, 'isLoading');
export const selectOrderData = fieldSelector(myPurchasesRootSelector, 'orderData');
export const selectErrorMessage = fieldSelector(myPurchasesRootSelector, 'errorMessage');
export const selectIsLastItem = fieldSelector(myPurchasesRootSelector, 'isLastItem');
export const selectOffset = fieldSelector(myPurchasesRootSelector, 'offset');

export const myPurchasesStateSelector = createStructuredSelector({
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  orderData: selectOrderData(),
  isLastItem: selectIsLastItem(),
  offset: selectOffset(),
});
