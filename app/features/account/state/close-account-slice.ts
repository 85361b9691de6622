import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { AccountDeletionRequest } from '#/core/records';

export interface CloseAccountState extends MessageState {
  isLoading: boolean;
  /** The key of the chosen reason, or nothing yet. */
  reason: string;
  /** The server has accepted the request. */
  isAccountDeleted: boolean;
}

export const initialState: CloseAccountState = {
  isLoading: false,
  reason: '',
  ...noMessage,
  isAccountDeleted: false,
};

export const { Creators: CloseAccountActions, Types: CloseAccountTypes } = createActions({
  closeAccountRequest: (reqBody: AccountDeletionRequest) => ({ reqBody }),
  closeAccountRequestFail: (errorMessage?: string) => ({ errorMessage }),
  closeAccountRequestSuccess: () => ({}),
  chooseReason: (data: string) => ({ data }),
  resetCloseAccountMessage: () => ({}),
  resetCloseAccountData: () => ({}),
});

export const closeAccountReducer = createReducer(initialState, CloseAccountActions, {
  closeAccountRequest: () => ({ isLoading: true, message: null }),
  closeAccountRequestFail: (_, { errorMessage }) => ({ isLoading: false, message: errorMessage ?? null }),
  closeAccountRequestSuccess: () => ({ isLoading: false, isAccountDeleted: true }),
  chooseReason: (_, { data }) => ({ reason: data }),
  resetCloseAccountMessage: resetMessage,
  resetCloseAccountData: () => ({ isLoading: false, message: null, reason: '', isAccountDeleted: false }),
});
