import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './available-coupon-slice';

export const availableCouponRootSelector = sliceSelector('availableCoupon', initalState);

export const availableCouponStateSelector = createStructuredSelector(
  fieldSelectors(availableCouponRootSelector, {
    isLoading: 'isLoading',
    couponList: 'couponList',
    hasFailed: 'hasFailed',
  }),
);
