import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { OrderRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { OrderSummary } from './order-summary';

it.each([
  ['numbers', { price: 37.5, priceDiscount: 2.5 }, { salePrice: 50, discountedPrice: 50 }],
  ['texts', { price: '37.500', priceDiscount: '2.500' }, { salePrice: '50.000', discountedPrice: '50.000' }],
])('leads from the price of the item to the total, which are %s', async (_, prices, productDetails) => {
  const { store, dispatch } = await startApp();
  const kuwait = { ...countryRecord('KW'), currency: [{ code: 'KWD', symbol: 'KD', digitsAfterDecimal: 3 }] };
  await dispatch(PreferenceActions.selectedCountry(kuwait));
  const order = {
    ...prices,
    productDetails,
    offerId: 'o7',
    coupon: 'TEN',
  } as unknown as OrderRecord;
  render(
    <Provider store={store}>
      <OrderSummary data={order} />
    </Provider>,
  );
  const amountOf = (label: RegExp) =>
    screen.getByText(label).nextElementSibling?.textContent?.replace(/[\u2066\u2069]/g, '');
  expect([/Item Price/, /Offer Price/i, /Coupon/, /Total/i].map(amountOf)).toEqual(
    ['50.000', '40.000', '-2.500', '37.500'].map((amount) => `${amount}\u00a0KD`),
  );
});
