import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { WalletActions, walletReducer } from '#/features/wallet/state/wallet-slice';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { WalletBalanceList } from './wallet-balance-list';

it('shows pending sums without the errors of their addition, and without further zeros', async () => {
  const { store, dispatch } = await startApp({ slices: { wallet: walletReducer } });
  const kuwait = { ...countryRecord('KW'), currency: [{ code: 'KWD', symbol: 'KD', digitsAfterDecimal: 3 }] };
  const entry = { currency: 'KWD', amount: 1, earnings: 5.300000000000001, withdrawalRequest: 12.345 };
  await dispatch(
    PreferenceActions.selectedCountry(kuwait),
    WalletActions.getUserWalletRequestSuccess([entry]),
  );
  const { container } = render(
    <Provider store={store}>
      <WalletBalanceList loading={false} />
    </Provider>,
  );
  expect(container.textContent).toMatch(/5\.3 KWD.*12\.345 KWD/);
});
