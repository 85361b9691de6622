import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { Coupon } from '#/core/records';
import { listedCoupons } from './coupon-code-slice';

export interface AvailableCouponState extends MessageState {
  isLoading: boolean;
  /** Stays when the screen closes, and shows at once the next time. */
  couponList: Coupon[];
  hasFailed: boolean;
  errorMessage?: string;
}

export const initalState: AvailableCouponState = {
  ...noMessage,
  isLoading: false,
  couponList: [],
  hasFailed: false,
};

export const { Creators: AvailableCouponActions, Types: AvailableCouponTypes } = createActions({
  couponRequest: () => ({}),
  couponRequestSuccess: (payload: Coupon[]) => ({ payload }),
  /** The choice of a category declares this too: a failure of either ends the loaders of both. */
  requestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
  resetMessage: () => ({}),
});

export const availableCouponReducer = createReducer(initalState, AvailableCouponActions, {
  couponRequest: () => ({ isLoading: true, hasFailed: false }),
  couponRequestSuccess: (_, { payload }) => ({
    isLoading: false,
    hasFailed: false,
    couponList: listedCoupons(payload),
  }),
  requestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    hasFailed: true,
    errorMessage: message,
    message: (showMessage && message) || null,
  }),
  resetMessage,
});
