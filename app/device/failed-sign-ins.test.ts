import { renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { useAppleLogin } from './use-apple-login';
import { useFacebookLogin } from './use-facebook-login';
import { useGoogleLogin } from './use-google-login';

const dispatch = vi.hoisted(() => vi.fn());
const signIn = vi.hoisted(() => vi.fn());
const google = vi.hoisted(() => ({ hasPlayServices: vi.fn(), signOut: vi.fn() }));
vi.mock('react-redux', () => ({ useDispatch: () => dispatch }));
vi.mock('#/platform/build-settings', () => ({
  buildSettings: { GOOGLE_WEB_CLIENT: 'web', FACEBOOK_APP_ID: '4711' },
}));
// The phones' own modules, above packages that answer as their native sources do.
const phone = vi.hoisted(() => (name: string) => import(`../platform/${name}.ts`));
vi.mock('#/platform/google-sign-in', () => phone('google-sign-in'));
vi.mock('#/platform/facebook-sign-in', () => phone('facebook-sign-in'));
vi.mock('#/platform/apple-sign-in', () => phone('apple-sign-in'));
vi.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: vi.fn(), ...google, signIn },
  isErrorWithCode: (error: object) => 'code' in error,
  statusCodes: { IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS' },
}));
vi.mock('react-native-fbsdk-next', () => ({
  LoginManager: { logOut: vi.fn(), logInWithPermissions: signIn },
}));
vi.mock('expo-apple-authentication', () => ({
  signInAsync: signIn,
  AppleAuthenticationScope: {},
}));

beforeEach(() => {
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
  google.signOut.mockResolvedValue(null);
});

const error = (code: string) => () => Promise.reject(Object.assign(new Error(code), { code }));
const useSignIns = () => ({
  google: useGoogleLogin().onGoogleSignIn,
  facebook: useFacebookLogin().onFacebookLogin,
  apple: useAppleLogin().onAppleButtonPress,
});

it.each<[string, keyof ReturnType<typeof useSignIns>, () => Promise<unknown>, number]>([
  ['given up', 'google', async () => ({ type: 'cancelled', data: null }), 0],
  ['pressed twice', 'google', error('ASYNC_OP_IN_PROGRESS'), 0],
  ['without a network', 'google', error('7'), 1],
  ['without a token', 'google', async () => ({ type: 'success', data: { idToken: null } }), 1],
  ['given up', 'facebook', async () => ({ isCancelled: true }), 0],
  ['without a network', 'facebook', error('EUNSPECIFIED'), 1],
  ['given up', 'apple', error('ERR_REQUEST_CANCELED'), 0],
  ['failed', 'apple', error('ERR_REQUEST_FAILED'), 1],
])('a sign-in is told of only if it fails: %s, %s', async (_, provider, answer, messages) => {
  signIn.mockImplementation(answer);
  await renderHook(useSignIns).result.current[provider]();
  expect(flashMessages.all()).toHaveLength(messages);
  expect(dispatch).not.toHaveBeenCalled();
});

it("says so where Google's services are missing, though they never answer", async () => {
  google.hasPlayServices.mockImplementationOnce(error('PLAY_SERVICES_NOT_AVAILABLE'));
  google.signOut.mockReturnValue(new Promise(() => undefined));
  await renderHook(useSignIns).result.current.google();
  expect(flashMessages.all()).toHaveLength(1);
});
