import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './coupon-code-slice';

export const couponCodeRootSelector = sliceSelector('couponCode', initalState);

export const couponCodeStateSelector = createStructuredSelector(
  fieldSelectors(couponCodeRootSelector, {
    isLoading: 'isLoading',
    couponList: 'couponList',
    hasFailed: 'hasFailed',
    message: 'message',
    messageType: 'messageType',
    couponData: 'couponData',
  }),
);
