import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, WithdrawalAccount } from '#/core/records';

export interface PaymentAccountsState {
  isLoading: boolean;
  /** As the server ordered them. */
  accountList: WithdrawalAccount[];
  hasFailed: boolean;
  errorMessage?: string;
  message?: string;
}

export const initialState: PaymentAccountsState = { isLoading: false, accountList: [], hasFailed: false };

export const { Creators: WalletPaymentAccountsActions, Types: WalletPaymentAccountsTypes } = createActions({
  getAccountsRequest: () => ({}),
  getAccountsRequestSuccess: (payload: WithdrawalAccount[]) => ({ payload }),
  /** `index` is the account's place in the list at this moment. */
  deleteAccountRequest: (accountId: Id, index: number) => ({ accountId, index }),
  walletPaymentRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
});

export const walletPaymentAccountsReducer = createReducer(initialState, WalletPaymentAccountsActions, {
  getAccountsRequest: () => ({ isLoading: true }),
  getAccountsRequestSuccess: (_, { payload }) => ({
    isLoading: false,
    hasFailed: false,
    accountList: payload,
  }),
  deleteAccountRequest: ({ accountList }, { index }) => ({
    isLoading: false,
    accountList: accountList.filter((_, place) => place !== index),
  }),
  walletPaymentRequestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    hasFailed: true,
    errorMessage: message,
    message: showMessage ? message : undefined,
  }),
});
