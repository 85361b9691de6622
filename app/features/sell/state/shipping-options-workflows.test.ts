import { expect, it } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { CountryRecord } from '#/core/records';
import { startApp } from '#/testing/app';
import { later, refusal, settled } from '#/testing/server';
import { home, seller } from '#/testing/selling';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { initialState, ShippingOptionsActions, shippingOptionsReducer } from './shipping-options-slice';

const [calculate, minimum] = ['calculate-prices', 'minimum-listing-price'].map(
  (name) => `POST api/Sellers/s1/${name}`,
);
const start = (answers = {}) =>
  startApp({ answers, user: seller, slices: { shippingOptions: shippingOptionsReducer } });
const saudiArabia = { alpha2Code: 'SA', currency: [{ code: 'SAR' }] } as CountryRecord;

// The seller's account is in dinars.
it('reckons with the area of the pickup address, and the currency beside the price', async () => {
  const { dispatch, bodies, read } = await start({ [minimum]: { data: { price: 3 } }, [calculate]: {} });
  await dispatch(
    PreferenceActions.selectedCountry(saudiArabia),
    ShippingOptionsActions.pickupAddress(home),
    ShippingOptionsActions.fetchMinimumPrice(),
    ShippingOptionsActions.pricePatchCall(12),
  );
  const terms = { areaId: 'salmiya', currency: 'SAR' };
  expect(bodies[minimum]).toEqual(terms);
  expect(bodies[calculate]).toEqual({ ...terms, salePrice: 12 });
  expect(read(shippingOptionsStateSelector)).toMatchObject({ minimumListingPrice: 3, isPatchCalling: false });
});

it('keeps the way of delivery that was chosen before the others came again', async () => {
  const [courier, van] = ['courier', 'van'].map((id) => ({ id, name: id }));
  const call = 'GET api/Settings/shipping-methods';
  const { dispatch, read, answers } = await start({ [call]: [courier, van] });
  const chosen = () => read(shippingOptionsStateSelector).shipMethod;
  await dispatch(ShippingOptionsActions.fetchShippingMethods());
  expect(chosen()).toEqual(courier);
  await dispatch(ShippingOptionsActions.shippingType(van), ShippingOptionsActions.fetchShippingMethods());
  expect(chosen()).toEqual(van);
  answers[call] = [courier];
  await dispatch(ShippingOptionsActions.fetchShippingMethods());
  expect(chosen()).toEqual(courier);
});

it('keeps a price out of the form that was cleared meanwhile', async () => {
  const late = later<unknown>();
  const { dispatch, read } = await start({ [calculate]: late.wait });
  await dispatch(ShippingOptionsActions.pricePatchCall(12), ShippingOptionsActions.clearSellingForm());
  late.answer({ salePrice: 12 });
  await settled();
  expect(read(shippingOptionsStateSelector).patchPriceData).toEqual(initialState.patchPriceData);
});

it('says that nothing is delivered from here, once the marketplace has answered', async () => {
  const call = 'GET api/Settings/shipping-methods';
  const { dispatch, read, answers } = await start({ [call]: refusal(500) });
  await dispatch(ShippingOptionsActions.fetchShippingMethods());
  expect(read(shippingOptionsStateSelector)).toMatchObject({ hasNoMethods: false, errorMessage: 'error' });
  answers[call] = [];
  await dispatch(ShippingOptionsActions.fetchShippingMethods());
  expect(read(shippingOptionsStateSelector)).toMatchObject({ hasNoMethods: true, errorMessage: null });
});

it.each([
  ['takes a delivery that nobody prices for none', 404, { deliveryCharges: 0, hasDeliveryFailed: false }],
  ['says nothing about a delivery whose price did not come', 500, { hasDeliveryFailed: true }],
])('%s', async (_, status, outcome) => {
  const { dispatch, read } = await start({ 'GET api/Settings/shipping-price': refusal(status) });
  await dispatch(
    ShippingOptionsActions.deliveryCharges(2),
    ShippingOptionsActions.fetchDeliveryCharges(home, null, null),
  );
  expect(read(shippingOptionsStateSelector)).toMatchObject({ pricingLoader: false, ...outcome });
});
