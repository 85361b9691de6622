import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storageRead, storageWrite } from '#/core/base/storage';
import { onRefusedToken } from '#/core/http/clients';
import type { CountryRecord, UserProfileRecord } from '#/core/records';
import { createStore } from '#/core/store/store';
import { marketingProfile } from '#/platform/marketing-profile';
import { later, refusal, settled, startServer, type Answer } from '#/testing/server';
import { rootScreenSelector } from './root-selectors';
import { RootScreenActions } from './root-slice';

const profile: UserProfileRecord = {
  id: 'u1',
  firstName: 'Noura',
  lastName: 'A',
  email: 'n@a.kw',
  onboarded: true,
};
const kuwait = {
  id: 'c1',
  name: 'Kuwait',
  alpha2Code: 'KW',
  alpha3Code: 'KWT',
  mncc: '+965',
} as CountryRecord;
const limits = { minimumImages: 2, maximumImages: 10 };
const marketplace: Record<string, Answer> = {
  'GET api/Users/u1/profile': profile,
  'GET api/Settings/product-listing': limits,
  'GET api/Settings/countries': [kuwait],
  'DELETE api/Users/u1/devices/d1': {},
  'POST api/Users/logout': {},
};

/** The app as it runs, with what the device has stored. */
async function start(answers: Record<string, Answer> = {}, stored: Record<string, unknown> = {}) {
  for (const [key, value] of Object.entries(stored)) await storageWrite(key, value);
  const server = startServer({ ...marketplace, ...answers });
  const { store, persistor } = createStore();
  onRefusedToken(() => store.dispatch(RootScreenActions.deactivateSignout()));
  await persistor.ready;
  return {
    ...server,
    root: () => rootScreenSelector(store.getState() as never),
    state: () => store.getState() as Record<string, Record<string, unknown>>,
    async dispatch(action: { type: string }) {
      store.dispatch(action);
      await settled();
    },
  };
}
const signedIn = { accessToken: 'old', userId: 'u1', deviceInfo: { id: 'd1' } };
const storedSession = async () => [await storageRead('accessToken'), await storageRead('userId')];

beforeEach(() => localStorage.clear());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('a stored sign-in', () => {
  const restore = RootScreenActions.restoreUser('old', 'u1', true, kuwait);

  it('comes back with its profile and preferences', async () => {
    const { dispatch, root, state } = await start({}, signedIn);
    await dispatch(restore);
    expect(root()).toMatchObject({ isLoading: false, userProfile: profile, accessToken: 'old' });
    expect(root().accountModalVisible).toBe(false);
    expect(state().preference).toMatchObject({ selectedCountry: kuwait, selectedLanguage: 'en' });
  });

  it.each([{ email: '' }, { onboarded: false }])('asks to finish an account with %o', async (missing) => {
    const { dispatch, root } = await start(
      { 'GET api/Users/u1/profile': { ...profile, ...missing } },
      signedIn,
    );
    await dispatch(restore);
    expect(root().accountModalVisible).toBe(true);
  });

  it.each([
    ['no connection', () => Promise.reject(new TypeError('offline'))],
    ['a refusal', refusal(500)],
    ['an answer of another shape', ['?']],
  ])('stays, without its loader, after %s, and is tried again', async (_, answer) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const { dispatch, root, answers } = await start({ 'GET api/Users/u1/profile': answer }, signedIn);
    await dispatch(restore);
    expect(root()).toMatchObject({ isLoading: false, accessToken: 'old', userProfile: null });
    answers['GET api/Users/u1/profile'] = profile;
    await vi.advanceTimersByTimeAsync(10_000);
    await settled();
    expect(root().userProfile).toEqual(profile);
  });

  it('ends when the account is gone, and when its token is refused', async () => {
    for (const answer of [refusal(404, 'Gone', 'NOT_FOUND'), refusal(401)]) {
      const { dispatch, root } = await start({ 'GET api/Users/u1/profile': answer }, signedIn);
      await dispatch(restore);
      expect(root()).toMatchObject({ isLoading: false, accessToken: null, isSignOut: true });
      expect(await storedSession()).toEqual([null, null]);
    }
  });

  it.each([RootScreenActions.signOut(), RootScreenActions.deactivateSignout()])(
    'is not brought back by a profile that arrives after $type',
    async (signOut) => {
      const late = later<UserProfileRecord>();
      const { dispatch, root } = await start({ 'GET api/Users/u1/profile': late.wait }, signedIn);
      await dispatch(restore);
      await dispatch(RootScreenActions.accountSetupShow());
      await dispatch(signOut);
      late.answer(profile);
      await settled();
      expect(root()).toMatchObject({ isLoading: false, userProfile: null, accountModalVisible: false });
    },
  );

  it('does not end the next one when its account turns out to be gone', async () => {
    const late = later<Response>();
    const { dispatch, root } = await start({ 'GET api/Users/u1/profile': late.wait }, signedIn);
    await dispatch(restore);
    await dispatch(RootScreenActions.deactivateSignout());
    for (const [key, value] of [
      ['accessToken', 'new'],
      ['userId', 'u2'],
    ])
      await storageWrite(key, value);
    await dispatch(RootScreenActions.signIn({ ...profile, id: 'u2' }, 'new'));
    late.answer(refusal(404, 'Gone', 'NOT_FOUND'));
    await settled();
    expect(root()).toMatchObject({ isLoading: false, accessToken: 'new' });
    expect(await storedSession()).toEqual(['new', 'u2']);
  });
});

describe('a sign-out', () => {
  it('tells the servers, then forgets the session and keeps the choices', async () => {
    const { dispatch, root, calls } = await start(
      {},
      { ...signedIn, boardingFinished: true, country: kuwait },
    );
    await dispatch(RootScreenActions.signOut());
    expect(calls).toEqual(['DELETE api/Users/u1/devices/d1', 'POST api/Users/logout']);
    expect(root()).toMatchObject({ isLoading: false, isSignOut: true });
    expect([...(await storedSession()), await storageRead('deviceInfo')]).toEqual([null, null, null]);
    expect(await storageRead('country')).toEqual(kuwait);
  });

  it('is finished even when every outside service fails', async () => {
    vi.spyOn(marketingProfile, 'logout').mockImplementation(() => {
      throw new Error('not linked');
    });
    const failing = { 'DELETE api/Users/u1/devices/d1': refusal(500), 'POST api/Users/logout': refusal(500) };
    const { dispatch, root } = await start(failing, signedIn);
    await dispatch(RootScreenActions.signOut());
    expect(root().isSignOut).toBe(true);
    expect(await storedSession()).toEqual([null, null]);
  });

  it.each(['DELETE api/Users/u1/devices/d1', 'POST api/Users/logout'])(
    'leaves a session alone that began while it waited for %s',
    async (call) => {
      const late = later<object>();
      const { dispatch, root, calls } = await start({ [call]: late.wait }, signedIn);
      await dispatch(RootScreenActions.signOut());
      await storageWrite('accessToken', 'new');
      await dispatch(RootScreenActions.signIn(profile, 'new'));
      late.answer({});
      await settled();
      expect(root()).toMatchObject({ isLoading: false, accessToken: 'new', userProfile: profile });
      expect(await storedSession()).toEqual(['new', 'u1']);
      expect(calls.at(-1)).toBe(call);
    },
  );

  it('asks no server for a guest, but lets the device register anew', async () => {
    const { dispatch, calls } = await start({}, { deviceInfo: { id: 'd1' } });
    await dispatch(RootScreenActions.restoreAnon(true, kuwait));
    expect(calls).toEqual([]);
    expect(await storageRead('deviceInfo')).toBeNull();
  });
});

describe('start-up', () => {
  it('loads limits and countries', async () => {
    const { dispatch, root, state } = await start({}, { skippedWalkthrough: true });
    await dispatch(RootScreenActions.onStartup());
    expect(root()).toMatchObject({
      listingSettings: limits,
      walkthroughFinished: true,
      walkthroughShown: false,
    });
    expect(state().preference).toMatchObject({ countries: [kuwait], countryCode: { mncc: '965' } });
  });

  it('decides the walkthrough while the servers hang, and notes a failed country list', async () => {
    const hanging = () => new Promise(() => undefined);
    const { dispatch, root, state } = await start({
      'GET api/Settings/product-listing': hanging,
      'GET api/Settings/countries': refusal(503, 'Closed for repairs'),
    });
    await dispatch(RootScreenActions.onStartup());
    expect(root().walkthroughShown).toBe(true);
    expect(state().preference.countriesErrorMessage).toBe('Closed for repairs');
  });
});

it('forgets the registration of a device that is answered after the sign-out', async () => {
  const late = later<object>();
  const { dispatch } = await start({ 'POST api/Users/device': late.wait }, signedIn);
  await dispatch(
    RootScreenActions.saveFCMToken({
      body: { deviceToken: 'push', deviceType: 'phone', appVersion: '2', language: 'en' },
    }),
  );
  await dispatch(RootScreenActions.deactivateSignout());
  late.answer({ id: 'd1', userId: 'u1' });
  await settled();
  expect(await storageRead('deviceInfo')).toBeNull();
});
