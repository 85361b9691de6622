import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { Id, OrderReturn, PickedMedia } from '#/core/records';

/** What the buyer has filled in stays for the next return: nothing empties it but the user's leaving. */
export interface ReturnRequestState extends MessageState {
  isLoading: boolean;
  /** The value of one of the reasons; empty while none is chosen. */
  reason: string;
  comment: string;
  isTermConditionAccepted: boolean;
  errorMessage?: string;
}
export const initalState: ReturnRequestState = {
  isLoading: false,
  reason: '',
  comment: '',
  isTermConditionAccepted: false,
  ...noMessage,
};

export const { Creators: ReturnRequestActions, Types: ReturnRequestTypes } = createActions({
  /** `productId` is the id of the order. */
  createReturnRequest: (productId: Id, attachments: PickedMedia[]) => ({ productId, attachments }),
  /** `showMessage`: the buyer still looks at the form. The next one would open with the news, and go back by itself. */
  createReturnRequestSuccess: (payload: OrderReturn, showMessage: boolean) => ({ payload, showMessage }),
  returnRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
  setReason: (payload: string) => ({ payload }),
  setComment: (payload: string) => ({ payload }),
  setTermConditionAccepted: () => ({}),
  resetMessage: () => ({}),
});

export const returnRequestReducer = createReducer(initalState, ReturnRequestActions, {
  createReturnRequest: () => ({ isLoading: true }),
  createReturnRequestSuccess: (_, { showMessage }) => ({
    isLoading: false,
    ...(showMessage && { message: 'request_created_successfully', messageType: 'Success' }),
  }),
  returnRequestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    errorMessage: message,
    message: (showMessage && message) || null,
  }),
  setReason: (_, { payload }) => ({ reason: payload }),
  setComment: (_, { payload }) => ({ comment: payload }),
  setTermConditionAccepted: () => ({ isTermConditionAccepted: true }),
  resetMessage,
});
