import { createStructuredSelector } from 'reselect';
import { fieldSelector, fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './order-detail-slice';

export const orderDetailRootSelector = sliceSelector('orderDetail', initalState);

export const selectIsLoading = fieldSelector(orderDetailRootSelector, 'isLoading');
export const selectOrderData = fieldSelector(orderDetailRootSelector, 'orderData');
export const selectErrorMessage = fieldSelector(orderDetailRootSelector, 'errorMessage');
export const selectMessage = fieldSelector(orderDetailRootSelector, 'message');
export const selectMessageType = fieldSelector(orderDetailRootSelector, 'messageType');

export const orderDetailStateSelector = createStructuredSelector({
  isLoading: selectIsLoading(),
  errorMessage: selectErrorMessage(),
  orderData: selectOrderData(),
  message: selectMessage(),
  messageType: selectMessageType(),
  ...fieldSelectors(orderDetailRootSelector, {
    orderId: 'orderId',
    hasFailed: 'hasFailed',
    isUnknown: 'isUnknown',
  }),
});
