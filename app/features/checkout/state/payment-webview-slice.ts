import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';

/** How a payment can end: the key of the text, in the namespace "product", and the kind of message. */
export const paymentResults = { order_placed_successfully: 'Success', payment_failed: 'Error' } as const;
export type PaymentResult = keyof typeof paymentResults;

export interface PaymentWebviewState {
  isLoading: boolean;
  /** The result, once there is one. */
  message: PaymentResult | null;
  messageType: string | null;
}

export const initalState: PaymentWebviewState = { isLoading: true, message: null, messageType: null };

export const { Creators: PaymentWebviewActions, Types: PaymentWebviewTypes } = createActions({
  setMessage: (message: PaymentResult, messageType: string) => ({ message, messageType }),
  resetMessage: () => ({}),
  setPaymentLoading: (payload: boolean) => ({ payload }),
});

export const paymentWebviewReducer = createReducer(initalState, PaymentWebviewActions, {
  // Other slices share this action. What they have to say is no result of a payment.
  setMessage: (_, { message, messageType }) =>
    Object.hasOwn(paymentResults, message) ? { message, messageType } : undefined,
  resetMessage: () => ({ message: null, messageType: null }),
  setPaymentLoading: (_, { payload }) => ({ isLoading: payload }),
});
