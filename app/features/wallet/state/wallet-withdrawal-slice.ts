import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, setMessage, type MessageState } from '#/core/base/slice-message';
import type { WithdrawalAccount, WithdrawalRequest } from '#/core/records';

export interface WalletWithdrawalState extends MessageState {
  /** This visit of the form waits for the accounts, or for its own request. */
  isLoading: boolean;
  /** A request is on its way, maybe that of an earlier visit: the form waits for it, and sends no second one. */
  isSending: boolean;
  errorMessage: string;
  /** Those that the marketplace has approved. */
  withdrawalAccounts: WithdrawalAccount[];
  haveAccountsFailed: boolean;
  selectedAccount: WithdrawalAccount | null;
  /** The request of this visit was accepted: its form sends no second one. */
  isDone: boolean;
}

export const initalState: WalletWithdrawalState = {
  isLoading: false,
  isSending: false,
  errorMessage: '',
  ...noMessage,
  withdrawalAccounts: [],
  haveAccountsFailed: false,
  selectedAccount: null,
  isDone: false,
};

export const { Creators: WalletWithdrawalActions, Types: WalletWithdrawalTypes } = createActions({
  getWithdrawalAccountRequest: () => ({}),
  getWithdrawalAccountRequestSuccess: (data: WithdrawalAccount[]) => ({ data }),
  getWithdrawalAccountRequestFail: (message?: string) => ({ message }),
  selectWithdrawalAccount: (id: WithdrawalAccount) => ({ id }),
  createWithdrawalRequest: (postBody: WithdrawalRequest) => ({ postBody }),
  createWithdrawalRequestSuccess: (data?: unknown) => ({ data }),
  withdrawalRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
  resetWalletWithdrawal: () => ({}),
  resetMessage: () => ({}),
  setMessage: (message: string, messageType?: string) => ({ message, messageType }),
});

export const walletWithdrawalReducer = createReducer(initalState, WalletWithdrawalActions, {
  getWithdrawalAccountRequest: () => ({ isLoading: true, haveAccountsFailed: false }),
  getWithdrawalAccountRequestSuccess: (_, { data }) => ({ isLoading: false, withdrawalAccounts: data }),
  getWithdrawalAccountRequestFail: (_, { message }) => ({
    isLoading: false,
    haveAccountsFailed: true,
    errorMessage: message ?? '',
  }),
  selectWithdrawalAccount: (_, { id }) => ({ selectedAccount: id }),
  createWithdrawalRequest: () => ({ isLoading: true, isSending: true }),
  createWithdrawalRequestSuccess: () => ({
    isLoading: false,
    isSending: false,
    isDone: true,
    message: 'withdrawal_request_created',
    messageType: 'Success',
  }),
  withdrawalRequestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    isSending: false,
    errorMessage: message ?? '',
    message: (showMessage && message) || null,
  }),
  resetWalletWithdrawal: ({ isSending }) => ({ ...initalState, isSending }),
  resetMessage,
  setMessage,
});
