import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { AddressRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { selectDefaultUserProfile } from '#/core/session/root-selectors';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { shippingOptionsReducer } from '#/features/sell/state/shipping-options-slice';
import { i18n } from '#/i18n/i18n';
import type { OutsideCall } from '#/platform/outside-calls.web';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { later, refusal, type Answer } from '#/testing/server';
import { addAddressStateSelector } from './add-address-selectors';
import { AddAddressActions, addAddressReducer } from './add-address-slice';
import { addressMapStateSelector } from './address-map-selectors';
import { AddressMapActions, addressMapReducer } from './address-map-slice';
import { myAddressesStateSelector } from './my-addresses-selectors';
import { MyAddressActions, myAddressesReducer, type AddressTarget } from './my-addresses-slice';

/** The screens that lie open, the front one last. */
const open = vi.hoisted((): string[] => []);
vi.mock('#/core/navigation/navigation-service', () => ({
  navigateBack: () => open.pop(),
  navigateBackTo: (name: string) => open.splice(open.indexOf(name) + 1, Infinity),
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ name: open.at(-1), key: open.at(-1) }),
    getRootState: () => undefined,
  },
}));

const list = 'GET api/Users/u1/address';
const creation = 'POST api/Users/u1/address';
const change = 'PUT api/Users/u1/address/a1';
const deletion = 'DELETE api/Users/u1/address/a1';
const tokenRequest = 'POST paci/arcgis/sharing/generateToken';
const lookUp = 'POST paci/arcgisportal/rest/services/Hosted/PACIGeocoder/FeatureServer/0/query';
const geocoding = 'GET maps/api/geocode/json';

const created = { id: 'new', areaId: 'salmiya' };
const home = { id: 'a1', areaId: 'kaifan', cityId: 'asimah', block: '2', default: true } as AddressRecord;
const salmiya = { id: 'salmiya', cityId: 'hawalli', name: 'Salmiya' };
const messages = () => flashMessages.all().map(({ message }) => message);

async function start(answers: Record<string, Answer> = {}) {
  const app = await startApp({
    user: { id: 'u1', seller: { id: 's1' }, address: [home] },
    answers: { [list]: [home], [tokenRequest]: { token: 'civil' }, ...answers },
    slices: {
      myAddresses: myAddressesReducer,
      addAddress: addAddressReducer,
      addressMap: addressMapReducer,
      shippingOptions: shippingOptionsReducer,
      checkout: (state: string[] = [], { type }) => [...state, type],
    },
  });
  return {
    ...app,
    book: () => app.read(myAddressesStateSelector),
    form: () => app.read(addAddressStateSelector),
    shipping: () => app.read(shippingOptionsStateSelector),
    askedCheckout: () =>
      app.read((state: { checkout: string[] }) => state.checkout).includes('CHECKOUT_ADDRESS_REQUEST'),
  };
}

const { outsideCalls } = globalThis as unknown as { outsideCalls: OutsideCall[] };
/** What the marketing profile was told of addresses. */
const attributes = () =>
  outsideCalls.flatMap(({ call, values }) => (call === 'setAttribute' ? [values] : []));

beforeEach(() => {
  open.splice(0, Infinity, 'MyAddressScreen', 'AddressMapScreen', 'AddAddressScreen');
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
  outsideCalls.length = 0;
});

describe('a new address', () => {
  const typed = { country: 'KW', block: '4', fullName: 'Hessa Nasser', mobileNumber: '50000001' };

  it.each<[AddressTarget, string | undefined, string]>([
    ['sell', 'Checkout', 'ShippingOptionsScreen'],
    [null, 'Checkout', 'Checkout'],
    ['edit', 'Checkout', 'Checkout'],
    ['edit', undefined, 'EditPickupAddressScreen'],
    [null, undefined, 'MyAddressScreen'],
  ])('asked for by %s and from %s, comes back to %s', async (param, from, opener) => {
    open.splice(0, Infinity, opener, 'AddressMapScreen', 'AddAddressScreen');
    const { dispatch, book, shipping, askedCheckout } = await start({ [creation]: created });
    await dispatch(
      MyAddressActions.addressCitiesSuccess([
        { id: 'hawalli', name: 'Hawalli', code: 'HAW', area: [salmiya] },
      ]),
      MyAddressActions.addressRouteParams({ param }),
      AddAddressActions.selectArea(salmiya),
      AddAddressActions.addingAddress(typed, from),
    );
    expect(open).toEqual([opener]);
    const named = { ...created, area: salmiya, city: { id: 'hawalli', name: 'Hawalli', code: 'HAW' } };
    // A new item and a stored one have addresses of their own.
    expect(shipping()).toMatchObject({
      pickupAddress: opener === 'ShippingOptionsScreen' ? named : null,
      editAddress: opener === 'EditPickupAddressScreen' ? named : null,
    });
    expect(askedCheckout()).toBe(opener === 'Checkout');
    expect(book().addresses).toEqual([home]);
  });

  it.each([
    ['Hessa', { firstName: 'Hessa' }],
    ['  Hessa   bint Nasser ', { firstName: 'Hessa', lastName: 'bint Nasser' }],
  ])(
    'of "%s" is sent with its area and point, and made the default by a call of its own',
    async (fullName, names) => {
      const makeDefault = 'POST api/Users/u1/address/new/set-default';
      const { dispatch, bodies, calls } = await start({ [creation]: created, [makeDefault]: undefined });
      await dispatch(
        AddAddressActions.selectArea(salmiya),
        AddressMapActions.locationSelected({ lat: 29, lng: 48 }),
        AddAddressActions.addingAddress({ ...typed, area: 'Salmiya', default: true, fullName }),
      );
      expect(bodies[creation]).toEqual({
        country: 'KW',
        block: '4',
        mobileNumber: '50000001',
        cityId: 'hawalli',
        areaId: 'salmiya',
        userId: 'u1',
        sellerId: 's1',
        location: { lat: 29, lng: 48 },
        ...names,
      });
      expect(calls.filter((call) => call.includes('address'))).toEqual([creation, makeDefault, list]);
      expect(attributes()).toEqual([['Default Address', created]]);
    },
  );

  it("that is refused leaves the user with the form and the server's words", async () => {
    const { dispatch, form } = await start({ [creation]: refusal(422, 'No such block') });
    await dispatch(AddAddressActions.addingAddress(typed));
    expect(form()).toMatchObject({ addAddressLoading: false, addErrorMessage: 'No such block' });
    expect(open.at(-1)).toBe('AddAddressScreen');
  });

  it('moves nobody who has left the form, and changes nothing there', async () => {
    const answer = later<unknown>();
    const { dispatch, form, shipping } = await start({ [creation]: answer.wait });
    await dispatch(
      MyAddressActions.addressRouteParams({ param: 'sell' }),
      AddAddressActions.addingAddress(typed),
    );
    open.splice(0, Infinity, 'ShippingOptionsScreen', 'PickupAddressScreen');
    answer.answer(created);
    await dispatch();
    expect(open.at(-1)).toBe('PickupAddressScreen');
    expect(shipping().pickupAddress).toBeNull();
    expect(form().addAddressLoading).toBe(false);
  });
});

describe('a saved address', () => {
  const makeDefault = 'POST api/Users/u1/address/a1/set-default';
  const edited = { ...home, area: 'Kaifan', fullName: 'Hessa', lastName: 'Nasser' };

  it.each([
    ['accepted', { ...home, block: '5' }, 'MyAddressScreen', [['Address', { ...home, block: '5' }]]],
    ['refused', refusal(422, 'No such block'), 'EditAddressScreen', []],
  ])('is made the default also when its change is %s', async (_, answer, front, told) => {
    open.splice(0, Infinity, 'MyAddressScreen', 'EditAddressScreen');
    const { dispatch, book, calls, bodies } = await start({ [change]: answer, [makeDefault]: undefined });
    await dispatch(
      MyAddressActions.selectAreaEditAddress(null),
      MyAddressActions.editAddressRequest('a1', edited),
    );
    expect(calls).toContain(makeDefault);
    expect(attributes()).toEqual(told);
    expect(open.at(-1)).toBe(front);
    expect(book()).toMatchObject({
      isLoading: false,
      errorMessage: told.length > 0 ? null : 'No such block',
    });
    // No area was chosen: the stored one stays. A name of one word has no last name any more.
    expect(bodies[change]).toEqual({ ...home, firstName: 'Hessa' });
  });

  it('leaves the list at once, and comes back with a word when the server refuses', async () => {
    const answer = later<unknown>();
    const { dispatch, book } = await start({ [deletion]: answer.wait });
    await dispatch(MyAddressActions.addressRequest());
    await dispatch(MyAddressActions.removeAddressRequest('a1'));
    expect(book().addresses).toEqual([]);
    answer.answer(refusal(409, 'A courier is on the way there'));
    await dispatch();
    expect(book().addresses).toEqual([home]);
    expect(messages()).toEqual(['A courier is on the way there']);
  });

  it('is no longer the one that selling starts from, once it is deleted', async () => {
    const { dispatch, read } = await start({ [deletion]: undefined });
    await dispatch(MyAddressActions.addressRequest());
    expect(read(selectDefaultUserProfile())).toEqual(home);
    await dispatch(MyAddressActions.removeAddressRequest('a1'));
    expect(read(selectDefaultUserProfile())).toBeUndefined();
  });

  it('stays in the list when that cannot be loaded again', async () => {
    const { dispatch, book, answers } = await start();
    await dispatch(MyAddressActions.addressRequest());
    answers[list] = refusal(500);
    await dispatch(MyAddressActions.addressRequest());
    expect(book()).toMatchObject({ isLoading: false, addresses: [home] });
  });
});

describe('a civil number', () => {
  const found = { blockenglish: '3', blockarabic: '٣', floor_no: '2' };
  const knows = { [lookUp]: { features: [{ attributes: found }] } };

  it.each(['', '12a4', '12 34', "1' OR '1'='1", '١٢٣٤', '1234\n'])('"%s" is never sent', async (number) => {
    const { dispatch, form, calls } = await start(knows);
    await dispatch(AddAddressActions.paciRequest(number));
    expect(calls.filter((call) => call.includes('paci'))).toEqual([]);
    expect(form().paciLoader).toBe(false);
  });

  it.each([
    ['en', 'english', '3'],
    ['ar', 'arabic', '٣'],
  ] as const)(
    'is looked up in "%s", with a token that is asked for once',
    async (language, suffix, block) => {
      onTestFinished(() => i18n.changeLanguage('en'));
      await i18n.changeLanguage(language);
      const queries: object[] = [];
      const { dispatch, form, calls } = await start({
        [lookUp]: ({ query }) => {
          queries.push(Object.fromEntries(query));
          return knows[lookUp];
        },
      });
      await dispatch(AddAddressActions.paciRequest('12345678'));
      await dispatch(AddAddressActions.paciRequest('12345678'));
      expect(calls.filter((call) => call.includes('paci'))).toEqual([tokenRequest, lookUp, lookUp]);
      expect(queries[0]).toEqual({
        where: "civilid='12345678'",
        returnGeometry: 'false',
        f: 'pjson',
        token: 'civil',
        outFields: `governorate${suffix},neighborhood${suffix},street${suffix},block${suffix},location,buildingname${suffix},unit_no,floor_no`,
      });
      expect(form()).toMatchObject({ paciLoader: false, varkooPaciData: { block, floor: '2' } });
    },
  );

  it.each<[string, Record<string, Answer>]>([
    ['is unknown', { [lookUp]: { features: [] } }],
    ['meets an error that comes as a success', { [lookUp]: { error: { code: 498 } } }],
    ['gets no token', { ...knows, [tokenRequest]: refusal(500) }],
  ])('that %s fills nothing', async (_, answers) => {
    const { dispatch, form } = await start(answers);
    await dispatch(AddAddressActions.paciRequest('12345678'));
    expect(form()).toMatchObject({ paciLoader: false, varkooPaciData: undefined });
  });

  it('that is looked up while the address is saved leaves "save" disabled', async () => {
    const { dispatch, form } = await start({ ...knows, [creation]: later().wait });
    await dispatch(
      AddAddressActions.addingAddress({ block: '3' }),
      AddAddressActions.paciRequest('12345678'),
    );
    expect(form()).toMatchObject({ paciLoader: false, addAddressLoading: true });
  });

  it('that was typed into an earlier form fills no other', async () => {
    const answer = later<unknown>();
    const { dispatch, form } = await start({ [lookUp]: answer.wait });
    await dispatch(AddAddressActions.paciRequest('12345678'));
    await dispatch(AddAddressActions.paciResponse(null));
    answer.answer(knows[lookUp]);
    await dispatch();
    expect(form()).toMatchObject({ paciLoader: false, varkooPaciData: undefined });
  });
});

describe('a point on the map', () => {
  const at = AddressMapActions.reverseGeoLocation({ latitude: 29.3, longitude: 48.1 });
  const results = [{ address_components: [{ short_name: '4' }] }];

  it.each<[string, Answer, unknown]>([
    ['with an address', { status: 'OK', results }, results],
    ['without one', { status: 'ZERO_RESULTS', results: [] }, null],
    ['that cannot be looked up', refusal(500), null],
  ])('%s ends the search', async (_, answer, placeDetails) => {
    const { dispatch, read } = await start({ [geocoding]: answer });
    await dispatch(at);
    expect(read(addressMapStateSelector)).toMatchObject({ placeDetails, modalLoader: false });
  });
});

it('offers no areas of the country before, also when those of the new one cannot be loaded', async () => {
  const areas = 'GET api/Settings/cities';
  const hawalli = { id: 'hawalli', name: 'Hawalli', area: [salmiya] };
  const { dispatch, book, answers } = await start({ [areas]: [hawalli] });
  await dispatch(MyAddressActions.addressMetaRequest());
  expect(book().cities).toEqual([hawalli]);

  const late = later<unknown>();
  answers[areas] = late.wait;
  await dispatch(MyAddressActions.addressMetaRequest());
  await dispatch(PreferenceActions.selectedCountry(countryRecord('SA')));
  late.answer([hawalli]);
  await dispatch();
  expect(book().cities).toEqual([]);

  answers[areas] = refusal(500);
  await dispatch(MyAddressActions.addressMetaRequest());
  expect(book()).toMatchObject({ cities: [], citiesFailed: true });
});

it('loads nothing for a user who has left', async () => {
  const answer = later<unknown>();
  const { dispatch, book } = await start({ [list]: answer.wait });
  await dispatch(MyAddressActions.addressRequest());
  await dispatch(RootScreenActions.deactivateSignout());
  answer.answer([home]);
  await dispatch();
  expect(book()).toMatchObject({ isLoading: false, addresses: null });
});
