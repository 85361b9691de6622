import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { AccountDeletionRequest } from '#/core/records';

export interface CloseAccountState {
  isLoading: boolean;
  /** The key of the chosen reason, or nothing yet. */
  reason: string;
  /** The server's words on a refusal. */
  message: string | null;
  messageType: null;
  /** The server has accepted the request. */
  isAccountDeleted: boolean;
}

export const initialState: CloseAccountState = {
  isLoading: false,
  reason: '',
  message: null,
  messageType: null,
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
  resetCloseAccountMessage: () => ({ message: null, messageType: null }),
  resetCloseAccountData: () => ({ isLoading: false, message: null, reason: '', isAccountDeleted: false }),
});
