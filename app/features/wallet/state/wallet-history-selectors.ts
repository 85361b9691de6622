import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './wallet-history-slice';

export const walletHistoryRootSelector = sliceSelector('walletHistory', initalState);

export const walletHistoryStateSelector = createStructuredSelector(
  fieldSelectors(walletHistoryRootSelector, {
    isLoading: 'isLoading',
    errorMessage: 'errorMessage',
    hasFailed: 'hasFailed',
    message: 'message',
    messageType: 'messageType',
    walletHistoryData: 'walletHistoryData',
  }),
);
