import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './payment-webview-slice';

export const paymentWebviewRootSelector = sliceSelector('paymentWebview', initalState);

export const paymentWebviewStateSelector = createStructuredSelector(
  fieldSelectors(paymentWebviewRootSelector, {
    isLoading: 'isLoading',
    message: 'message',
    messageType: 'messageType',
  }),
);
