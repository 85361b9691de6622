import { Platform } from 'react-native';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { storageRead, storageWrite } from '#/core/base/storage';
import { flashUnconfirmed } from '#/core/explain-failure';
import { flashMessages, showFlashMessage } from '#/core/flash-messages';
import { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import type { CountryRecord, UserProfileRecord } from '#/core/records';
import { setAppBadge } from '#/platform/app-badge';
import { marketingProfile } from '#/platform/marketing-profile';
import { notePicking } from '#/platform/picking';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { rootScreenSelector } from './root-selectors';
import { RootScreenActions } from './root-slice';

vi.mock('#/platform/app-badge', () => ({ setAppBadge: vi.fn() }));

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
const profileCall = 'GET api/Users/u1/profile';
const deviceCall = 'DELETE api/Users/u1/devices/d1';
const logoutCall = 'POST api/Users/logout';
const marketplace: Record<string, Answer> = {
  [profileCall]: profile,
  'GET api/Settings/product-listing': limits,
  'GET api/Settings/countries': [kuwait],
  [deviceCall]: {},
  [logoutCall]: {},
};

/** What a device holds on which somebody has logged in before. */
const session = { accessToken: 'old', userId: 'u1', deviceInfo: { id: 'd1' } };
const storedSession = async () => [await storageRead('accessToken'), await storageRead('userId')];

async function start(answers: Record<string, Answer> = {}, stored: Record<string, unknown> = session) {
  const app = await startApp({ answers: { ...marketplace, ...answers }, stored });
  return { ...app, root: () => app.read(rootScreenSelector) };
}

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

describe('a stored sign-in', () => {
  const restore = RootScreenActions.restoreUser('old', 'u1', true, kuwait);

  it('comes back with its profile and preferences', async () => {
    const { dispatch, root, read } = await start();
    await dispatch(restore);
    expect(root()).toMatchObject({ isLoading: false, userProfile: profile, accessToken: 'old' });
    expect(root().accountModalVisible).toBe(false);
    expect(read(prefrencesRootSelector)).toMatchObject({ selectedCountry: kuwait, selectedLanguage: 'en' });
  });

  it.each([{ email: '' }, { onboarded: false }])('asks to finish an account with %o', async (missing) => {
    const { dispatch, root } = await start({ [profileCall]: { ...profile, ...missing } });
    await dispatch(restore);
    expect(root().accountModalVisible).toBe(true);
  });

  it.each([
    ['no connection', () => Promise.reject(new TypeError('offline'))],
    ['a refusal', refusal(500)],
    ['an answer of another shape', ['?']],
    ['a profile that names nobody', {}],
  ])('stays, without its loader, after %s, and is tried again until its profile comes', async (_, answer) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const { dispatch, root, answers } = await start({ [profileCall]: answer });
    await dispatch(restore);
    expect(root()).toMatchObject({ isLoading: false, accessToken: 'old', userProfile: null });
    await vi.advanceTimersByTimeAsync(60_000);
    answers[profileCall] = profile;
    await vi.advanceTimersByTimeAsync(10_000);
    expect(root().userProfile).toEqual(profile);
  });

  it('leaves the set-up sheet open while its profile is asked for again', async () => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const { dispatch, root, answers, store } = await start({ [profileCall]: refusal(500) });
    await dispatch(restore, RootScreenActions.accountSetupShow());
    let hasClosed = false;
    store.subscribe(() => (hasClosed ||= !root().accountModalVisible));
    await vi.advanceTimersByTimeAsync(30_000);
    answers[profileCall] = { ...profile, email: '' };
    await vi.advanceTimersByTimeAsync(10_000);
    expect(root().userProfile).not.toBeNull();
    expect(hasClosed).toBe(false);
  });

  it('ends when the account is gone', async () => {
    const { dispatch, root } = await start({ [profileCall]: refusal(404, 'Gone', 'NOT_FOUND') });
    await dispatch(restore);
    expect(root()).toMatchObject({ isLoading: false, accessToken: null, isSignOut: true });
    expect(await storedSession()).toEqual([null, null]);
  });

  it('ends when its token is refused, and its user is told once', async () => {
    const { dispatch, root } = await start({ [profileCall]: refusal(401), [logoutCall]: refusal(401) });
    await dispatch(restore);
    expect(root()).toMatchObject({ isLoading: false, accessToken: null, isSignOut: true });
    expect(await storedSession()).toEqual([null, null]);
    const [told] = flashMessages.all();
    expect(told.message).toBe('session_ended');
    flashMessages.remove(told.id);
    await storageWrite('userId', 'u1');
    await dispatch(RootScreenActions.signOut());
    expect(flashMessages.all()).toEqual([]);
  });

  it('ends behind the picker that an iPhone shows above its pages', async () => {
    const { OS } = Platform;
    Object.assign(Platform, { OS: 'ios' });
    const pick = later<undefined>();
    notePicking(pick.wait());
    Object.assign(Platform, { OS });
    const { dispatch, root } = await start({ [profileCall]: refusal(401) });
    await dispatch(restore);
    expect(root().isSignOut).toBe(false);
    pick.answer(undefined);
    await settled();
    expect(root().isSignOut).toBe(true);
  });

  it.each([RootScreenActions.signOut(), RootScreenActions.deactivateSignout()])(
    'is not brought back by a profile that arrives after $type',
    async (signOut) => {
      const late = later<UserProfileRecord>();
      const { dispatch, root } = await start({ [profileCall]: late.wait });
      await dispatch(restore, RootScreenActions.accountSetupShow());
      await dispatch(signOut);
      late.answer(profile);
      await settled();
      expect(root()).toMatchObject({ isLoading: false, userProfile: null, accountModalVisible: false });
    },
  );

  it('does not end the next one when its account turns out to be gone', async () => {
    const late = later<Response>();
    const { dispatch, root } = await start({ [profileCall]: late.wait });
    await dispatch(restore);
    await storageWrite('accessToken', 'new');
    await storageWrite('userId', 'u2');
    await dispatch(RootScreenActions.signIn({ ...profile, id: 'u2' }, 'new'));
    late.answer(refusal(404, 'Gone', 'NOT_FOUND'));
    await settled();
    expect(root()).toMatchObject({ isLoading: false, accessToken: 'new' });
    expect(await storedSession()).toEqual(['new', 'u2']);
  });
});

describe('a sign-out', () => {
  const signOut = RootScreenActions.signOut();

  it('tells the servers, then forgets the session and keeps the choices', async () => {
    const { dispatch, root, calls } = await start(
      {},
      { ...session, boardingFinished: true, country: kuwait },
    );
    await dispatch(signOut);
    expect(calls).toEqual([deviceCall, logoutCall]);
    expect(root()).toMatchObject({ isLoading: false, isSignOut: true });
    expect([...(await storedSession()), await storageRead('deviceInfo')]).toEqual([null, null, null]);
    expect(await storageRead('country')).toEqual(kuwait);
  });

  it('is finished even when every outside service fails', async () => {
    vi.spyOn(marketingProfile, 'logout').mockImplementation(() => {
      throw new Error('not linked');
    });
    const { dispatch, root, calls } = await start({ [deviceCall]: refusal(500), [logoutCall]: refusal(500) });
    await dispatch(signOut);
    expect(calls).toEqual([deviceCall, logoutCall]);
    expect(root().isSignOut).toBe(true);
    expect(await storedSession()).toEqual([null, null]);
  });

  it('takes a few seconds at most while the servers hang', async () => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const hanging = () => new Promise(() => undefined);
    const { dispatch, root } = await start({ [deviceCall]: hanging, [logoutCall]: hanging });
    await dispatch(signOut);
    expect(root().isLoading).toBe(true);
    await vi.advanceTimersByTimeAsync(9000);
    expect(root()).toMatchObject({ isLoading: false, isSignOut: true });
  });

  it('asks nothing more with a token that was refused', async () => {
    const { dispatch, root, calls } = await start({ [deviceCall]: refusal(401) });
    await dispatch(signOut);
    expect(calls).toEqual([deviceCall]);
    expect(root()).toMatchObject({ isLoading: false, isSignOut: true });
  });

  it.each([
    [deviceCall, 'shortly before'],
    [deviceCall, 'after'],
    [logoutCall, 'shortly before'],
    [logoutCall, 'after'],
  ])(
    'leaves a session alone that began while it waited for %s, whose answer comes %s the store knows the new user',
    async (call, when) => {
      const late = later<object>();
      const { dispatch, root, calls } = await start({ [call]: late.wait });
      await dispatch(signOut);
      await storageWrite('accessToken', 'new');
      if (when === 'shortly before') late.answer({});
      await settled();
      await dispatch(RootScreenActions.signIn(profile, 'new'));
      if (when === 'after') late.answer({});
      await settled();
      expect(root()).toMatchObject({ isLoading: false, accessToken: 'new', userProfile: profile });
      expect(await storedSession()).toEqual(['new', 'u1']);
      // The marketplace has forgotten this one: without another, no push message would come any more.
      expect(await storageRead('deviceInfo')).toBeNull();
      // The new session may load its profile meanwhile.
      expect(calls.filter((sent) => !sent.startsWith('GET')).at(-1)).toBe(call);
    },
  );

  it('asks no server for a guest, but lets the device register anew', async () => {
    const { dispatch, calls } = await start({}, { deviceInfo: { id: 'd1' } });
    await dispatch(RootScreenActions.restoreAnon(true, kuwait));
    expect(calls).toEqual([]);
    expect(await storageRead('deviceInfo')).toBeNull();
  });
});

it.each([
  ['ends by itself', true, [RootScreenActions.deactivateSignout()]],
  [
    'goes on after a new login',
    true,
    [RootScreenActions.deactivateSignout(), RootScreenActions.signIn(profile, 'new')],
  ],
  [
    'ends by itself, before Android draws the app anew',
    true,
    [RootScreenActions.deactivateSignout(), RootScreenActions.restoreAnon(true, kuwait)],
  ],
  ['is ended by the user', false, [RootScreenActions.signOut()]],
  [
    'is followed by that of another user',
    false,
    [RootScreenActions.deactivateSignout(), RootScreenActions.signIn({ ...profile, id: 'u2' }, 'other')],
  ],
])('keeps what stays until it is tapped in a session that %s: %s', async (_, keeps, actions) => {
  const { dispatch } = await start();
  await dispatch(RootScreenActions.signIn(profile, 'old'));
  flashUnconfirmed('withdrawal_unconfirmed', 'wallet');
  showFlashMessage({ type: 'danger', message: 'There was a problem with Red lamp', autoHide: false });
  vi.mocked(setAppBadge).mockClear();
  for (const action of actions) await dispatch(action);
  expect(flashMessages.all()).toHaveLength(keeps ? 2 : 0);
  expect(setAppBadge).toHaveBeenCalledExactlyOnceWith(0);
});

describe('start-up', () => {
  it('loads limits and countries', async () => {
    const { dispatch, root, read } = await start({}, { skippedWalkthrough: true });
    await dispatch(RootScreenActions.onStartup());
    expect(root()).toMatchObject({
      listingSettings: limits,
      walkthroughFinished: true,
      walkthroughShown: false,
    });
    expect(read(prefrencesRootSelector)).toMatchObject({
      countries: [kuwait],
      countryCode: { mncc: '965' },
    });
  });

  const asked = { ...kuwait, bankAccountFields: [{ field: 'branch', required: true }] };
  const chosen = () => RootScreenActions.restoreAnon(true, kuwait);
  it.each([
    ['before', [chosen(), RootScreenActions.onStartup()]],
    ['after', [RootScreenActions.onStartup(), chosen()]],
  ])('renews the chosen country, which the device brings %s the list, and only once', async (_, actions) => {
    const { dispatch, read, store } = await start({ 'GET api/Settings/countries': [asked] }, {});
    for (const action of actions) await dispatch(action);
    const renewed = read(prefrencesRootSelector).selectedCountry;
    expect(renewed).toEqual(asked);
    const stored = await storageRead<CountryRecord>('country');
    expect(stored).toMatchObject(asked);

    // All prices are drawn anew with the record.
    let changes = 0;
    store.subscribe(() => (changes += Number(read(prefrencesRootSelector).selectedCountry !== renewed)));
    await dispatch(RootScreenActions.onStartup());
    expect(changes).toBe(0);
    // The same country, as the sheet of the settings gives it to somebody who reads Arabic.
    const picked = { ...stored!, name: 'الكويت' };
    await dispatch(RootScreenActions.restoreAnon(true, picked));
    await dispatch(RootScreenActions.onStartup());
    expect(read(prefrencesRootSelector).selectedCountry).toBe(picked);
  });

  it('keeps a country that is no longer served', async () => {
    const { dispatch, read } = await start({
      'GET api/Settings/countries': [{ ...kuwait, alpha2Code: 'SA' }],
    });
    await dispatch(chosen(), RootScreenActions.onStartup());
    expect(read(prefrencesRootSelector).selectedCountry).toEqual(kuwait);
  });

  it('decides the walkthrough while the servers hang, and notes a failed country list', async () => {
    const { dispatch, root, read } = await start({
      'GET api/Settings/product-listing': () => new Promise(() => undefined),
      'GET api/Settings/countries': refusal(503, 'Closed for repairs'),
    });
    await dispatch(RootScreenActions.onStartup());
    expect(root().walkthroughShown).toBe(true);
    expect(read(prefrencesRootSelector).countriesErrorMessage).toBe('Closed for repairs');
  });
});

it.each([
  ['signed out', RootScreenActions.deactivateSignout()],
  ['given way to another', RootScreenActions.signIn({ ...profile, id: 'u2' }, 'other')],
])('forgets the registration of a device whose user has %s since', async (_, leave) => {
  const late = later<object>();
  const { dispatch } = await startApp({ user: profile, answers: { 'POST api/Users/device': late.wait } });
  await dispatch(
    RootScreenActions.saveFCMToken({
      body: { deviceToken: 'push', deviceType: 'phone', appVersion: '2', language: 'en' },
    }),
  );
  await dispatch(leave);
  late.answer({ id: 'd1', userId: 'u1' });
  await settled();
  expect(await storageRead('deviceInfo')).toBeNull();
});

it("attaches its user to a device that was registered as nobody's, and keeps what it has sent", async () => {
  const device = { deviceToken: 'push', deviceType: 'phone', appVersion: '2', language: 'en' };
  // The sessions of other tests may still be asking for the profile of u1.
  const user = { ...profile, id: 'u2' };
  const attach = 'PUT api/Users/u2/devices/d1';
  const { dispatch, calls } = await startApp({
    user,
    answers: { 'POST api/Users/device': { id: 'd1', language: null }, [attach]: null },
  });
  await dispatch(RootScreenActions.saveFCMToken({ body: device }));
  expect(calls).toContain(attach);
  expect(await storageRead('deviceInfo')).toEqual({ id: 'd1', userId: 'u2', ...device });
});

it('forgets a registration that the marketplace no longer knows, so that the next start makes a new one', async () => {
  const device = { deviceToken: 'push', deviceType: 'phone', appVersion: '2', language: 'ar' };
  const { dispatch } = await startApp({
    user: { ...profile, id: 'u3' },
    stored: { deviceInfo: { id: 'd1', ...device } },
    answers: { 'PUT api/Users/u3/devices/d1': refusal(404, 'No such device') },
  });
  await dispatch(RootScreenActions.updateFCMToken({ userId: 'u3', deviceId: 'd1', body: device }));
  expect(await storageRead('deviceInfo')).toBeNull();
});

it('registers a phone that has no connection as soon as it has one', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const device = { deviceToken: 'push', deviceType: 'phone', appVersion: '2', language: 'en' };
  const register = 'POST api/Users/device';
  const { dispatch, answers } = await startApp({
    answers: { [register]: () => Promise.reject(new TypeError('offline')) },
  });
  await dispatch(RootScreenActions.saveFCMToken({ body: device }));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await storageRead('deviceInfo')).toBeNull();
  answers[register] = { id: 'd1' };
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await storageRead('deviceInfo')).toMatchObject({ id: 'd1' });
});
