import { createActions } from '#/core/base/actions';
import { itemsOf } from '#/core/base/items-of';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { Coupon, Id } from '#/core/records';

export interface CouponCodeState extends MessageState {
  isLoading: boolean;
  couponList: Coupon[];
  /** The list didn't come when it was last asked for. */
  hasFailed: boolean;
  /** The coupon of the last code that was good. */
  couponData: Coupon | null;
  errorMessage?: string;
}

export const initalState: CouponCodeState = {
  isLoading: false,
  couponList: [],
  hasFailed: false,
  ...noMessage,
  couponData: null,
};

/** Whether a typed code is good for the product that the buyer is about to pay. */
export interface CouponCheck {
  couponCode: string;
  productId: Id;
}

/** The list of all coupons declares the first two as well: whichever screen loads them updates both slices. */
export const { Creators: CouponCodeActions, Types: CouponCodeTypes } = createActions({
  couponRequest: () => ({}),
  couponRequestSuccess: (payload: Coupon[]) => ({ payload }),
  checkCouponRequest: (postBody: CouponCheck) => ({ postBody }),
  checkCouponRequestSuccess: (payload: Coupon) => ({ payload }),
  /** `isOfList`: the coupons didn't come. Without it, a code could not be used. */
  couponReducerRequestFail: (message?: string, showMessage?: boolean, isOfList?: boolean) => ({
    message,
    showMessage,
    isOfList,
  }),
  resetMessage: () => ({}),
  resetCouponCodeScreen: () => ({}),
});

/** Some coupons are for those who know their code. One that came without its code takes nothing off an order. */
export const listedCoupons = (coupons: Coupon[]) =>
  itemsOf(coupons).filter(({ visible, couponCode }) => visible && couponCode);

export const couponCodeReducer = createReducer(initalState, CouponCodeActions, {
  couponRequest: () => ({ isLoading: true, hasFailed: false }),
  couponRequestSuccess: (_, { payload }) => ({ isLoading: false, couponList: listedCoupons(payload) }),
  checkCouponRequest: () => ({ isLoading: true }),
  checkCouponRequestSuccess: (_, { payload }) => ({
    isLoading: false,
    couponData: payload,
    message: 'coupon_applied_successfully',
    messageType: 'Success',
  }),
  couponReducerRequestFail: ({ hasFailed }, { message, showMessage, isOfList }) => ({
    isLoading: false,
    hasFailed: isOfList ?? hasFailed,
    errorMessage: message,
    message: (showMessage && message) || null,
  }),
  resetMessage,
  resetCouponCodeScreen: () => initalState,
});
