import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';

/** How a payment can end: the key of the text, in the namespace "product", and the kind of message. */
export const paymentResults = { order_placed_successfully: 'Success', payment_failed: 'Error' } as const;
export type PaymentResult = keyof typeof paymentResults;

export interface PaymentWebviewState extends MessageState {
  isLoading: boolean;
  /** The result, once there is one. */
  message: PaymentResult | null;
}

export const initalState: PaymentWebviewState = { ...noMessage, isLoading: true };

export const { Creators: PaymentWebviewActions, Types: PaymentWebviewTypes } = createActions({
  setMessage: (message: PaymentResult, messageType: string) => ({ message, messageType }),
  resetMessage: () => ({}),
  setPaymentLoading: (payload: boolean) => ({ payload }),
});

export const paymentWebviewReducer = createReducer(initalState, PaymentWebviewActions, {
  // Other slices share this action. What they have to say is no result of a payment.
  setMessage: (_, { message, messageType }) =>
    Object.hasOwn(paymentResults, message) ? { message, messageType } : undefined,
  resetMessage,
  setPaymentLoading: (_, { payload }) => ({ isLoading: payload }),
});
