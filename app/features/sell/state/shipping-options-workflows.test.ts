import { afterEach, expect, it, vi } from 'vitest';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { CountryRecord, SellerItemRecord } from '#/core/records';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import { startApp } from '#/testing/app';
import { later, refusal, settled } from '#/testing/server';
import { home, seller } from '#/testing/selling';
import shippingOptionsStateSelector from './shipping-options-selectors';
import { initialState, ShippingOptionsActions, shippingOptionsReducer } from './shipping-options-slice';

const front = vi.hoisted(() => ({ name: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigationRef: { isReady: () => true, getCurrentRoute: () => front },
}));
afterEach(() => void vi.clearAllMocks());

const [calculate, minimum] = ['calculate-prices', 'minimum-listing-price'].map(
  (name) => `POST api/Sellers/s1/${name}`,
);
const start = (answers = {}) =>
  startApp({
    answers,
    user: seller,
    slices: { shippingOptions: shippingOptionsReducer, myItems: myItemsReducer },
  });
const edited = {
  id: 'l1',
  currency: 'AED',
  pickupAddress: { id: 'shop', area: { id: 'hawalli' } },
} as SellerItemRecord;
const saudiArabia = { alpha2Code: 'SA', currency: [{ code: 'SAR' }] } as CountryRecord;

it.each([
  ['the edited item', 'EditShippingOptionsScreen', null, { areaId: 'hawalli', currency: 'AED' }],
  [
    'the edited item, at the address that was chosen for it',
    'EditShippingOptionsScreen',
    home,
    { areaId: 'salmiya', currency: 'AED' },
  ],
  // The seller's account is in dinars.
  [
    'the new listing, though an item was edited before',
    'ShippingOptionsScreen',
    home,
    { areaId: 'salmiya', currency: 'SAR' },
  ],
])('reckons with the area and the currency of %s', async (_, screen, chosen, terms) => {
  front.name = screen;
  const { dispatch, bodies, read } = await start({ [minimum]: { data: { price: 3 } }, [calculate]: {} });
  await dispatch(
    PreferenceActions.selectedCountry(saudiArabia),
    MyItemsActions.selectItem(edited, false),
    chosen ? ShippingOptionsActions.pickupAddress(chosen) : ShippingOptionsActions.clearPickupAddress(),
    ShippingOptionsActions.fetchMinimumPrice(),
    ShippingOptionsActions.pricePatchCall(12),
  );
  expect(bodies[minimum]).toEqual(terms);
  expect(bodies[calculate]).toEqual({ ...terms, salePrice: 12 });
  expect(read(shippingOptionsStateSelector)).toMatchObject({ minimumListingPrice: 3, isPatchCalling: false });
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
