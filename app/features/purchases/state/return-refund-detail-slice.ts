import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id } from '#/core/records';

/** The buyer's consent to pay for sending an item back. No screen asks for it yet. */
export interface ReturnRefundDetailState {
  isLoading: boolean;
  /** What the marketplace answered to the consent, or its text on a refusal. */
  message: unknown;
  messageType: 'Success' | null;
  errorMessage?: string;
}
export const initalState: ReturnRefundDetailState = { isLoading: false, message: null, messageType: null };

export const { Creators: ReturnRefundDetailActions, Types: ReturnRefundDetailTypes } = createActions({
  acceptShippingCostRequest: (orderId: Id, returnRequestId: Id) => ({ orderId, returnRequestId }),
  acceptShippingCostRequestSuccess: (payload: unknown) => ({ payload }),
  returnRefundRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
});

export const returnRefundDetailReducer = createReducer(initalState, ReturnRefundDetailActions, {
  acceptShippingCostRequest: () => ({ isLoading: true }),
  acceptShippingCostRequestSuccess: (_, { payload }) => ({
    isLoading: false,
    message: payload,
    messageType: 'Success',
  }),
  returnRefundRequestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    errorMessage: message,
    message: (showMessage && message) || null,
  }),
});
