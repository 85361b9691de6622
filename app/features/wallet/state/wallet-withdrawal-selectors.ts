import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './wallet-withdrawal-slice';

export const walletWithdrawalRootSelector = sliceSelector('walletWithdrawal', initalState);

export const walletWithdrawalStateSelector = createStructuredSelector(
  fieldSelectors(walletWithdrawalRootSelector, {
    isLoading: 'isLoading',
    isSending: 'isSending',
    errorMessage: 'errorMessage',
    message: 'message',
    messageType: 'messageType',
    withdrawalAccounts: 'withdrawalAccounts',
    haveAccountsFailed: 'haveAccountsFailed',
    selectedAccount: 'selectedAccount',
    isDone: 'isDone',
  }),
);
