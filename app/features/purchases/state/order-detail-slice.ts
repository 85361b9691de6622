import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, setMessage, type MessageState } from '#/core/base/slice-message';
import type { Id, OrderRecord } from '#/core/records';

export interface OrderDetailState extends MessageState {
  /** The order that was asked for last. The slice never holds another one's record. */
  orderId: Id | null;
  /** The order is loading, or its invoice. */
  isLoading: boolean;
  /** The last load failed, and may do better next time. An order that was there before stays. */
  hasFailed: boolean;
  /** The user has no such order. */
  isUnknown: boolean;
  errorMessage: string | null;
  orderData: OrderRecord | null;
}
export const initalState: OrderDetailState = {
  orderId: null,
  isLoading: false,
  hasFailed: false,
  isUnknown: false,
  errorMessage: null,
  orderData: null,
  ...noMessage,
};

export const { Creators: OrderDetailActions, Types: OrderDetailTypes } = createActions({
  /** `isRenewal`: nobody has asked. The order that shows stays free to be used, and a failure isn't told. */
  orderDetailRequest: (orderId: Id, isRenewal = false) => ({ orderId, isRenewal }),
  orderDetailRequestSuccess: (data: OrderRecord) => ({ data }),
  /** `isRefused`: the user has no such order, and asking again is no use. */
  orderDetailRequestFail: (errorMessage?: string, isRefused?: boolean) => ({ errorMessage, isRefused }),
  downloadInvoiceRequest: (orderId: Id, orderNumber: string) => ({ orderId, orderNumber }),
  downloadInvoiceRequestSuccess: (data?: unknown) => ({ data }),
  setMessage: (message: string, messageType: string | null) => ({ message, messageType }),
  resetMessage: () => ({}),
  resetOrderDetail: () => ({}),
});

export const orderDetailReducer = createReducer(initalState, OrderDetailActions, {
  orderDetailRequest: (state, { orderId, isRenewal }) => ({
    ...(state.orderId === orderId ? {} : initalState),
    orderId,
    isLoading: state.isLoading || !isRenewal || !state.orderData,
    hasFailed: false,
    isUnknown: false,
  }),
  orderDetailRequestSuccess: (_, { data }) => ({ orderData: data, isLoading: false }),
  orderDetailRequestFail: (_, { errorMessage = null, isRefused = false }) => ({
    isLoading: false,
    hasFailed: !isRefused,
    isUnknown: isRefused,
    errorMessage,
  }),
  downloadInvoiceRequest: () => ({ isLoading: true }),
  downloadInvoiceRequestSuccess: () => ({ isLoading: false }),
  setMessage,
  resetMessage,
  resetOrderDetail: () => initalState,
});
