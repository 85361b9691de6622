import { createActions } from '#/core/base/actions';
import { createReducer, type Reducer } from '#/core/base/reducer';
import { noMessage, resetMessage, setMessage, type MessageState } from '#/core/base/slice-message';
import { PreferenceTypes } from '#/core/preference/preference-slice';
import type { WalletBalance } from '#/core/records';

export interface WalletState extends MessageState {
  isLoading: boolean;
  errorMessage: string;
  /** Whether the last load failed: a balance that was never loaded is not zero. */
  hasFailed: boolean;
  /** In the money of the chosen country. The first entry is the wallet. */
  walletData: WalletBalance[];
  /** The device's time of the last successful load, in milliseconds. */
  lastUpdated: number | null;
}

export const initalState: WalletState = {
  isLoading: false,
  errorMessage: '',
  hasFailed: false,
  ...noMessage,
  walletData: [],
  lastUpdated: null,
};

/** The smallest amount that can be withdrawn, in any currency. */
export const minimumWithdrawal = 2.5;

export const { Creators: WalletActions, Types: WalletTypes } = createActions({
  getUserWalletRequest: () => ({}),
  getUserWalletRequestSuccess: (data: WalletBalance[]) => ({ data }),
  walletRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
  resetMessage: () => ({}),
  setMessage: (message: string, messageType?: string) => ({ message, messageType }),
});

const change = createReducer(initalState, WalletActions, {
  getUserWalletRequest: () => ({ isLoading: true }),
  getUserWalletRequestSuccess: (_, { data }) => ({
    isLoading: false,
    hasFailed: false,
    walletData: data,
    lastUpdated: Date.now(),
  }),
  walletRequestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    hasFailed: true,
    errorMessage: message ?? '',
    message: (showMessage && message) || null,
  }),
  resetMessage,
  setMessage,
});

/** Another country shows its own money: the old amount must not stand beside the new currency. */
export const walletReducer: Reducer<WalletState> = (state, action) =>
  action.type === PreferenceTypes.SELECTED_COUNTRY ? initalState : change(state, action);
