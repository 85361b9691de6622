import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './wallet-slice';

export const walletRootSelector = sliceSelector('wallet', initalState);

export const walletStateSelector = createStructuredSelector(
  fieldSelectors(walletRootSelector, {
    isLoading: 'isLoading',
    errorMessage: 'errorMessage',
    hasFailed: 'hasFailed',
    message: 'message',
    messageType: 'messageType',
    walletData: 'walletData',
    lastUpdated: 'lastUpdated',
  }),
);
