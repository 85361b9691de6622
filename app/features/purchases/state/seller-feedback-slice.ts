import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { Id, OrderRecord } from '#/core/records';

export interface SellerFeedbackState extends MessageState {
  /** A rating is being sent, or the order of a link is loading. */
  isLoading: boolean;
  errorMessage: string | null;
  /** The number of stars. */
  rating: number;
  comment: string;
  /** The order that a link has named. */
  orderData: OrderRecord | null;
  /** The order of a link didn't load, and may do so next time. */
  hasFailed: boolean;
  /** The user has no order as the link names it. */
  isUnknown: boolean;
}
export const initalState: SellerFeedbackState = {
  isLoading: false,
  errorMessage: null,
  rating: 5,
  comment: '',
  ...noMessage,
  orderData: null,
  hasFailed: false,
  isUnknown: false,
};

export const { Creators: SellerFeedbackActions, Types: SellerFeedbackTypes } = createActions({
  orderDetailSellerFeedbackRequest: (orderId: Id) => ({ orderId }),
  orderDetailSellerFeedbackRequestSuccess: (data: OrderRecord) => ({ data }),
  /** `isRefused`: the user has no such order, and asking again is no use. */
  orderDetailSellerFeedbackRequestError: (error?: string, isRefused?: boolean) => ({ error, isRefused }),
  orderFeedbackRequest: (orderId: Id) => ({ orderId }),
  /** `data` is the server's thanks. */
  orderFeedbackRequestSuccess: (data?: string | null) => ({ data }),
  orderFeedbackRequestFail: (errorMessage?: string, showMessage?: boolean) => ({ errorMessage, showMessage }),
  onReviewTextChanged: (value: string) => ({ value }),
  setRating: (value: number) => ({ value }),
  resetMessage: () => ({}),
  resetRating: () => ({}),
});

export const sellerFeedbackReducer = createReducer(initalState, SellerFeedbackActions, {
  // The order of an earlier link goes at once: it must neither show nor be rated in place of this one.
  orderDetailSellerFeedbackRequest: () => ({
    isLoading: true,
    hasFailed: false,
    isUnknown: false,
    orderData: null,
  }),
  orderDetailSellerFeedbackRequestSuccess: (_, { data }) => ({ orderData: data, isLoading: false }),
  orderDetailSellerFeedbackRequestError: (_, { error = null, isRefused = false }) => ({
    isLoading: false,
    hasFailed: !isRefused,
    isUnknown: isRefused,
    errorMessage: error,
  }),
  orderFeedbackRequest: () => ({ isLoading: true }),
  orderFeedbackRequestSuccess: (_, { data }) => ({
    isLoading: false,
    message: data || 'rating_sent',
    messageType: 'Success',
  }),
  orderFeedbackRequestFail: (_, { errorMessage = null, showMessage }) => ({
    isLoading: false,
    errorMessage,
    message: showMessage ? errorMessage : null,
  }),
  onReviewTextChanged: (_, { value }) => ({ comment: value }),
  setRating: (_, { value }) => ({ rating: value }),
  resetMessage,
  resetRating: ({ orderData }) => ({ ...initalState, orderData }),
});
