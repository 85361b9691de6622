import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './payment-accounts-slice';

export const walletPaymentAccountsRootSelector = sliceSelector('walletPaymentAccounts', initialState);

export const walletPaymentAccountsStateSelector = createStructuredSelector(
  fieldSelectors(walletPaymentAccountsRootSelector, {
    isLoading: 'isLoading',
    accountList: 'accountList',
    hasFailed: 'hasFailed',
  }),
);
