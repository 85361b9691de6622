import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, setMessage, type MessageState } from '#/core/base/slice-message';
import type { WalletTransaction } from '#/core/records';

export interface WalletHistoryState extends MessageState {
  isLoading: boolean;
  errorMessage: string;
  hasFailed: boolean;
  /** In the money of the chosen country, as the server ordered them. */
  walletHistoryData: WalletTransaction[];
}

export const initalState: WalletHistoryState = {
  isLoading: false,
  errorMessage: '',
  hasFailed: false,
  ...noMessage,
  walletHistoryData: [],
};

export const { Creators: WalletHistoryActions, Types: WalletHistoryTypes } = createActions({
  getUserWalletHistoryRequest: () => ({}),
  getUserWalletHistoryRequestSuccess: (data: WalletTransaction[]) => ({ data }),
  walletHistoryRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
  resetWalletHistory: () => ({}),
  resetMessage: () => ({}),
  setMessage: (message: string, messageType?: string) => ({ message, messageType }),
});

export const walletHistoryReducer = createReducer(initalState, WalletHistoryActions, {
  getUserWalletHistoryRequest: () => ({ isLoading: true, hasFailed: false }),
  getUserWalletHistoryRequestSuccess: (_, { data }) => ({ isLoading: false, walletHistoryData: data }),
  walletHistoryRequestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    hasFailed: true,
    errorMessage: message ?? '',
    message: (showMessage && message) || null,
  }),
  resetWalletHistory: () => initalState,
  resetMessage,
  setMessage,
});
