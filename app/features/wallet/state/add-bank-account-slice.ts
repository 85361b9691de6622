import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { WithdrawalAccount } from '#/core/records';

/** What the form of a new withdrawal account sends: its country, and every field that was filled. */
export type BankAccountBody = Omit<WithdrawalAccount, 'id' | 'verified' | 'rejectionReason'>;

export interface AddBankAccountState extends MessageState {
  isLoading: boolean;
  /** The server's text of the last refusal; it stays until the screen closes. */
  errorMessage: string | null;
  /** The account of this visit was added: its form adds no second one. */
  isDone: boolean;
}

export const initialState: AddBankAccountState = {
  isLoading: false,
  ...noMessage,
  errorMessage: null,
  isDone: false,
};

export const { Creators: WalletAddBankAccountActions, Types: WalletAddBankAccountTypes } = createActions({
  addAccountsRequest: (postBody: BankAccountBody) => ({ postBody }),
  addAccountsRequestSuccess: (payload?: unknown) => ({ payload }),
  addAccountRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
  resetMessage: () => ({}),
  // New support tickets share this type and name their text otherwise, which empties this slice's.
  setErrorMessage: (message?: string) => ({ message }),
  walletAddAccountReset: () => ({}),
});

export const walletAddBankAccountReducer = createReducer(initialState, WalletAddBankAccountActions, {
  addAccountsRequest: () => ({ isLoading: true }),
  addAccountsRequestSuccess: () => ({
    isLoading: false,
    isDone: true,
    message: 'account_added_successfully',
    messageType: 'Success',
  }),
  // The form can have closed before its answer came. The next one starts afresh all the same.
  addAccountRequestFail: ({ isLoading }, { message = null, showMessage }) =>
    isLoading ? { isLoading: false, errorMessage: message, message: showMessage ? message : null } : {},
  resetMessage,
  setErrorMessage: (_, { message = null }) => ({ errorMessage: message }),
  walletAddAccountReset: () => initialState,
});
