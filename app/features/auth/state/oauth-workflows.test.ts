import { afterEach, expect, it, vi } from 'vitest';
import { adjustEvent } from '#/core/base/constants';
import { storageRead } from '#/core/base/storage';
import { navigate, resetNavigation } from '#/core/navigation/navigation-service';
import type { UserProfileRecord } from '#/core/records';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { attribution } from '#/platform/attribution';
import { reportedErrors } from '#/platform/crash-reports.web';
import { startApp } from '#/testing/app';
import { refusal, type Answer } from '#/testing/server';
import { socialSignupStateSelector } from './oauth-selectors';
import { OAuthRegisterActions } from './oauth-slice';
import { signUpRootSelector } from './signup-selectors';
import { signupReducer } from './signup-slice';

vi.mock('#/core/navigation/navigation-service', () => ({ navigate: vi.fn(), resetNavigation: vi.fn() }));

const noura: UserProfileRecord = { id: 'u1', firstName: 'Noura', lastName: 'A', email: 'n@a.kw' };
const googleUser = { givenName: 'Noura' };
const number = OAuthRegisterActions.oauthMobile('51234567', 'captcha');
const code = OAuthRegisterActions.oauthSendOtp('123456');

/** The app after a Google login that found no account. */
async function start(answers: Record<string, Answer> = {}) {
  const app = await startApp({
    answers: {
      'POST api/Users/send-otp': { data: { otpRequestId: 'r1' } },
      'POST api/Users/verify-otp': {},
      'POST api/Users/oauth-register': { accessToken: 'new', user: noura },
      ...answers,
    },
    slices: { signup: signupReducer },
  });
  await app.dispatch(OAuthRegisterActions.oauthInfo('google', 'token', googleUser));
  return {
    ...app,
    social: () => app.read(socialSignupStateSelector),
    signup: () => app.read(signUpRootSelector),
    root: () => app.read(rootScreenSelector),
  };
}

afterEach(() => void vi.clearAllMocks());

it('registers the social identity with the confirmed number', async () => {
  const { dispatch, bodies, social, root } = await start();
  await dispatch(number);
  expect(navigate).toHaveBeenCalledWith('OTP', { social: true });
  expect(social()).toMatchObject({ otpSocialRequestId: 'r1', otpIsLoading: false });

  await dispatch(OAuthRegisterActions.oauthResendOtp('another captcha'));
  await dispatch(code);
  expect(bodies['POST api/Users/verify-otp']).toEqual({ otpRequestId: 'r1', otp: '123456' });
  expect(bodies['POST api/Users/oauth-register']).toEqual({
    realm: 'user',
    provider: 'google',
    token: 'token',
    otpRequestId: 'r1',
    userInfo: googleUser,
  });
  expect([await storageRead('accessToken'), await storageRead('userId')]).toEqual(['new', 'u1']);
  expect(resetNavigation).toHaveBeenCalledWith('MainTab', 0);
  expect(root()).toMatchObject({ accessToken: 'new', userProfile: noura, accountModalVisible: false });
  expect(social().otpIsLoading).toBe(false);
});

it('counts as a sign-up for the attribution', async () => {
  const counted = vi.spyOn(attribution, 'event');
  const { dispatch } = await start();
  await dispatch(code);
  expect(counted).toHaveBeenCalledWith(adjustEvent.sign_up_complete);
});

it('names an error by its step in the crash reports, and ends the loader', async () => {
  vi.mocked(navigate).mockImplementationOnce(() => {
    throw new Error('No such screen');
  });
  const { dispatch, social } = await start();
  await dispatch(number);
  expect(reportedErrors.at(-1)?.name).toBe('Social Send OTP API Failed');
  expect(social().otpIsLoading).toBe(false);
});

it('keeps the set-up sheet open where another screen has opened it already', async () => {
  const answer = { accessToken: 'new', user: { id: 'u1' } };
  const { dispatch, root } = await start({ 'POST api/Users/oauth-register': answer });
  await dispatch(RootScreenActions.accountSetupShow());
  await dispatch(code);
  expect(root().accountModalVisible).toBe(true);
});

it.each([
  ['send-otp', number, 'signupErrorMessage', 'Social Send OTP API Failed'],
  ['verify-otp', code, 'otpErrorMessage', 'Social Verify OTP API Failed'],
  ['oauth-register', code, 'otpErrorMessage', 'Oauth Register API Failed'],
])('ends the loader and says why after a failed %s', async (call, action, field, withoutWords) => {
  for (const [answer, text] of [
    [refusal(422, 'Not this one'), 'Not this one'],
    [refusal(500), withoutWords],
  ]) {
    const { dispatch, social, signup, root } = await start({ [`POST api/Users/${call}`]: answer });
    await dispatch(action);
    expect(social().otpIsLoading).toBe(false);
    expect(signup()).toMatchObject({ [field]: text });
    expect(root().accessToken).toBeNull();
  }
});
