import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { currentLocation } from '#/core/preference/current-location';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { CountryRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { Amount } from './amount';

const country = (code: string, symbol: string, digitsAfterDecimal: number) =>
  ({ id: code, alpha2Code: code, currency: [{ code, symbol, digitsAfterDecimal }] }) as CountryRecord;
const countries = [country('KWD', 'KD', 3), country('INR', '₹', 0)];

it.each([
  [undefined, '11 ₹'],
  ['INR', '11 ₹'],
  ['KWD', '10.500 KD'],
  ['XXX', '11 ₹'],
])('writes 10.5 in %s as %s to a user in India', async (currencyCode, text) => {
  const { store, dispatch } = await startApp();
  await dispatch(
    PreferenceActions.countriesSuccess(countries, currentLocation),
    PreferenceActions.selectedCountry(countries[1]),
  );
  const { container } = render(
    <Provider store={store}>
      <Amount price={10.5} currencyCode={currencyCode} />
    </Provider>,
  );
  expect(container.textContent).toBe(text);
});
