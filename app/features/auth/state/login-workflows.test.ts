import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storageRead } from '#/core/base/storage';
import { flashMessages } from '#/core/flash-messages';
import { navigate, navigateBack } from '#/core/navigation/navigation-service';
import { currentLocation } from '#/core/preference/current-location';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { UserProfileRecord } from '#/core/records';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { biometricCredentials } from '#/platform/biometric-credentials';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { loginStateSelector } from './login-selectors';
import { LoginActions, loginReducer } from './login-slice';
import { socialSignupStateSelector } from './oauth-selectors';

/** The screens that lie open, the front one last. */
const open = vi.hoisted((): string[] => []);
vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn(),
  navigateBack: vi.fn(() => open.pop()),
  navigationRef: { isReady: () => true, getCurrentRoute: () => ({ name: open.at(-1) }) },
}));

const kuwait = countryRecord('KW', '+965');
const emirates = countryRecord('AE', '+971');
const user: UserProfileRecord = { id: 'u1', displayName: 'dana' };
const session = { accessToken: 'new', user };

async function start(answers: Record<string, Answer> = {}, countries = [kuwait]) {
  const app = await startApp({
    answers: { 'POST api/Users/login': session, 'POST api/Users/oauth-login': session, ...answers },
    slices: { login: loginReducer },
  });
  await app.dispatch(
    PreferenceActions.countriesSuccess(countries, currentLocation),
    PreferenceActions.selectedCountry(emirates),
  );
  return {
    ...app,
    login: () => app.read(loginStateSelector),
    social: () => app.read(socialSignupStateSelector),
    root: () => app.read(rootScreenSelector),
  };
}

beforeEach(() => {
  open.splice(0, open.length, 'MyAccount', 'Login');
  vi.spyOn(biometricCredentials, 'write');
});
afterEach(() => void vi.clearAllMocks());

it('signs in with a password, keeps it for biometry alone, and goes back to My Account', async () => {
  const { dispatch, login, root } = await start();
  await dispatch(LoginActions.requestLogin('dana@example.com', 'Secret123', true));
  expect(root()).toMatchObject({ userProfile: user, accessToken: 'new', isSignOut: false });
  expect([await storageRead('accessToken'), await storageRead('userId')]).toEqual(['new', 'u1']);
  expect(login()).toMatchObject({ loginIsLoading: false, errorMessage: null, provider: 'server' });
  expect(JSON.stringify(localStorage)).not.toContain('Secret123');
  expect(open).toEqual(['MyAccount']);
});

it.each([
  [
    'a mobile number behind the dial code that the form shows',
    '50000001',
    [kuwait],
    { username: '96550000001' },
  ],
  ['one of the chosen country, without a local one', '501234567', [emirates], { username: '971501234567' }],
  ['an e-mail address', 'dana@example.com', [kuwait], { email: 'dana@example.com' }],
])('sends %s, and keeps it so', async (_, typed, countries, name) => {
  const { dispatch, bodies } = await start({}, countries);
  await dispatch(LoginActions.requestLogin(typed, 'Secret123'));
  expect(bodies['POST api/Users/login']).toEqual({ realm: 'user', password: 'Secret123', ...name });
  const [username] = Object.values(name);
  const kept = { username, password: 'Secret123' };
  expect(biometricCredentials.write).toHaveBeenCalledWith('login-credintials', kept);
  expect(open).toEqual(['MyAccount', 'Login']);

  await dispatch(LoginActions.requestBioLogin(username, 'Secret123'));
  expect(bodies['POST api/Users/login']).toEqual({ realm: 'user', password: 'Secret123', ...name });
  expect(biometricCredentials.write).toHaveBeenCalledTimes(1);
});

it('lets the user in while the phone still makes a key for biometry', async () => {
  vi.spyOn(biometricCredentials, 'write').mockReturnValueOnce(new Promise(() => {}));
  const { dispatch, login, root } = await start();
  await dispatch(LoginActions.requestLogin('dana@example.com', 'Secret123', true));
  expect(root().userProfile).toEqual(user);
  expect(login().loginIsLoading).toBe(false);
  expect(open).toEqual(['MyAccount']);
});

describe('a refused login', () => {
  const byPassword = LoginActions.requestLogin('dana@example.com', 'x', true);
  beforeEach(() => flashMessages.all().forEach(({ id }) => flashMessages.remove(id)));

  it.each([
    ['a wrong password', byPassword, refusal(401, 'login failed'), 'login_failed', []],
    [
      'a replayed one',
      LoginActions.requestBioLogin('d@e.kw', 'x'),
      refusal(401, 'login failed'),
      'login failed',
      [],
    ],
    ['a closed account', byPassword, refusal(403, 'Closed'), 'Closed', []],
    ['an answer without a session', byPassword, { user }, null, ['error']],
    ['no connection', byPassword, () => Promise.reject(new TypeError()), null, ['connect_to_the_internet']],
  ])('tells why: %s', async (_, action, answer, errorMessage, flashes) => {
    const { dispatch, login, root } = await start({ 'POST api/Users/login': answer });
    await dispatch(action);
    expect(login()).toMatchObject({ loginIsLoading: false, errorMessage });
    expect(flashMessages.all().map(({ message }) => message)).toEqual(flashes);
    expect(root().userProfile).toBeNull();
    expect(biometricCredentials.write).not.toHaveBeenCalled();
    expect(navigateBack).not.toHaveBeenCalled();
  });

  it('is no news for the form that opens next', async () => {
    const late = later<Answer>();
    const { dispatch, login } = await start({ 'POST api/Users/login': late.wait });
    await dispatch(byPassword);
    await dispatch(LoginActions.clearErrorMessage());
    late.answer(refusal(403, 'Closed'));
    await settled();
    expect(login().errorMessage).toBeNull();
    expect(flashMessages.all()).toMatchObject([{ message: 'Closed' }]);
  });
});

describe('a social login', () => {
  it.each([
    ['the login screen', ['MyAccount', 'Login'], { myAccountLogin: true }, ['MyAccount']],
    ['sign-up', ['MyAccount', 'Signup'], { myAccountSignup: true }, ['MyAccount']],
    ['sign-up after login', ['MyAccount', 'Login', 'Signup'], { fromLoginScreen: true }, ['MyAccount']],
    ['sign-up after a login in the chats', ['Chat', 'Signup'], { fromLoginScreen: undefined }, ['Chat']],
    ['a screen that has been left', ['MyAccount'], { myAccountLogin: true }, ['MyAccount']],
  ])('leads back from %s', async (_, screens, param, left) => {
    open.splice(0, open.length, ...screens);
    const { dispatch, bodies, login, root } = await start();
    await dispatch(LoginActions.facebookLogin('fb', param));
    expect(bodies['POST api/Users/oauth-login']).toEqual({
      realm: 'user',
      provider: 'facebook',
      token: 'fb',
    });
    expect(root().userProfile).toEqual(user);
    expect(login()).toMatchObject({ loginIsLoading: false, provider: 'facebook' });
    expect(open).toEqual(left);
  });

  it('without an account goes on to sign up with what it knows', async () => {
    const { dispatch, login, social } = await start({ 'POST api/Users/oauth-login': refusal(404, 'None') });
    await dispatch(LoginActions.googleLogin('g', { email: 'salma@example.com' }));
    expect(login()).toMatchObject({ loginIsLoading: false, errorMessage: null });
    expect(social()).toMatchObject({
      socialProvider: 'google',
      socialToken: 'g',
      socialUserInfo: { email: 'salma@example.com' },
    });
    expect(navigate).toHaveBeenCalledWith('OAuth');

    open.pop();
    await dispatch(LoginActions.googleLogin('g', {}));
    expect(navigate).toHaveBeenCalledOnce();
  });
});
