import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storageRead } from '#/core/base/storage';
import { navigate, resetNavigation } from '#/core/navigation/navigation-service';
import { currentLocation } from '#/core/preference/current-location';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { UserProfileRecord } from '#/core/records';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { reportedErrors } from '#/platform/crash-reports.web';
import type { OutsideCall } from '#/platform/outside-calls.web';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { signUpRootSelector } from './signup-selectors';
import { SignupActions, signupReducer } from './signup-slice';

vi.mock('#/core/navigation/navigation-service', () => ({ navigate: vi.fn(), resetNavigation: vi.fn() }));

const newcomer: UserProfileRecord = { id: 'u1', registeredOn: '2026-01-05T10:00:00.000Z' };
const complete = { ...newcomer, firstName: 'Noura', lastName: 'A', email: 'n@a.kw', onboarded: true };
const offline = () => Promise.reject(new TypeError('offline'));

async function start(answers: Record<string, Answer> = {}, user?: UserProfileRecord) {
  const app = await startApp({
    answers: {
      'POST api/Users/send-otp': { data: { otpRequestId: 'r1' } },
      'POST api/Users/verify-otp': {},
      'POST api/Users/register-via-otp-request': { accessToken: 'new', user: newcomer },
      'POST api/Users/u1/accept-terms': {},
      ...answers,
    },
    slices: { signup: signupReducer },
    user,
  });
  await app.dispatch(PreferenceActions.countriesSuccess([countryRecord('KW', '+965')], currentLocation));
  return {
    ...app,
    signup: () => app.read(signUpRootSelector),
    root: () => app.read(rootScreenSelector),
  };
}
const credentials = SignupActions.credentials('51234567', 'Secret123', 'captcha');
const code = SignupActions.otpRequest('123456');

const { outsideCalls } = globalThis as unknown as { outsideCalls: OutsideCall[] };
const marketingEvents = () =>
  outsideCalls.flatMap(({ service, call, values }) =>
    service === 'marketing' && call === 'event' ? [values[0]] : [],
  );

beforeEach(() => {
  outsideCalls.length = 0;
});
afterEach(() => void vi.clearAllMocks());

it('signs a new user up, from the number to the open app', async () => {
  const { dispatch, bodies, calls, signup, root } = await start();
  await dispatch(credentials);
  expect(bodies['POST api/Users/send-otp']).toEqual({
    countryCode: '965',
    mobileNumber: '51234567',
    reCaptchaToken: 'captcha',
  });
  expect(navigate).toHaveBeenCalledWith('OTP', { social: false });
  expect(signup()).toMatchObject({ signupIsLoading: false, otpRequestId: 'r1' });

  await dispatch(code);
  expect(bodies['POST api/Users/verify-otp']).toEqual({ otpRequestId: 'r1', otp: '123456' });
  expect(bodies['POST api/Users/register-via-otp-request']).toEqual({
    otpRequestId: 'r1',
    password: 'Secret123',
  });
  expect(calls).toContain('POST api/Users/u1/accept-terms');
  expect([await storageRead('accessToken'), await storageRead('userId')]).toEqual(['new', 'u1']);
  expect(resetNavigation).toHaveBeenCalledWith('MainTab', 0);
  expect(root()).toMatchObject({ accessToken: 'new', userProfile: newcomer, accountModalVisible: true });
  expect(signup().signupIsLoading).toBe(false);
  expect(marketingEvents()).toEqual(['Signup Start', 'Signup Completion', 'OTP Completed']);
});

it('opens the app once the terms are accepted, and also when that fails', async () => {
  for (const answer of [{}, refusal(500)]) {
    vi.mocked(resetNavigation).mockClear();
    const late = later<Answer>();
    const { dispatch, root } = await start({ 'POST api/Users/u1/accept-terms': late.wait });
    await dispatch(credentials);
    await dispatch(code);
    expect(root().accessToken).toBe('new');
    expect(resetNavigation).not.toHaveBeenCalled();
    late.answer(answer);
    await settled();
    expect(resetNavigation).toHaveBeenCalledWith('MainTab', 0);
  }
});

it('names an error by its step in the crash reports, and ends the loader', async () => {
  vi.mocked(navigate).mockImplementationOnce(() => {
    throw new Error('No such screen');
  });
  const { dispatch, signup } = await start();
  await dispatch(credentials);
  expect(reportedErrors.at(-1)?.name).toBe('Send OTP API Failed');
  expect(signup()).toMatchObject({ signupIsLoading: false, signupErrorMessage: 'Send OTP API Failed' });
});

it('does not ask a complete account for more', async () => {
  const answer = { accessToken: 'new', user: complete };
  const { dispatch, root } = await start({ 'POST api/Users/register-via-otp-request': answer });
  await dispatch(credentials);
  await dispatch(code);
  expect(root()).toMatchObject({ userProfile: complete, accountModalVisible: false });
});

it('verifies the code of a second message with the first request', async () => {
  let sent = 0;
  const { dispatch, bodies } = await start({
    'POST api/Users/send-otp': () => ({ data: { otpRequestId: `r${++sent}` } }),
  });
  await dispatch(credentials);
  await dispatch(SignupActions.resendOtp('another captcha'));
  expect(bodies['POST api/Users/send-otp']).toMatchObject({ reCaptchaToken: 'another captcha' });
  await dispatch(code);
  expect([sent, bodies['POST api/Users/verify-otp']]).toEqual([2, { otpRequestId: 'r1', otp: '123456' }]);
});

it.each([
  ['send-otp', [credentials], 'signupErrorMessage', 'Send OTP API Failed'],
  ['verify-otp', [credentials, code], 'otpErrorMessage', 'Verify OTP API Failed'],
  ['register-via-otp-request', [credentials, code], 'signupErrorMessage', 'Register via OTP API Failed'],
])('ends the loader and says why after a failed %s', async (call, actions, field, withoutWords) => {
  for (const [answer, text] of [
    [refusal(422, 'Not this one'), 'Not this one'],
    [offline, withoutWords],
  ]) {
    const { dispatch, signup, root } = await start({ [`POST api/Users/${call}`]: answer });
    for (const action of actions) await dispatch(action);
    expect(signup()).toMatchObject({ signupIsLoading: false, [field]: text, mobileNumber: '51234567' });
    expect(root().accessToken).toBeNull();
  }
  expect(resetNavigation).not.toHaveBeenCalled();
});

it('takes no answer for a success that lacks what it is for', async () => {
  const { dispatch, signup, root } = await start({ 'POST api/Users/register-via-otp-request': {} });
  await dispatch(credentials);
  await dispatch(code);
  expect(signup().signupErrorMessage).toBe('Register via OTP API Failed');
  expect(root().accessToken).toBeNull();
});

it('opens no code screen for a user who has left the form', async () => {
  const late = later<object>();
  const { dispatch, signup } = await start({ 'POST api/Users/send-otp': late.wait });
  await dispatch(credentials);
  await dispatch(SignupActions.clearErrorMessage());
  late.answer({ data: { otpRequestId: 'r1' } });
  await settled();
  expect(navigate).not.toHaveBeenCalled();
  expect(signup()).toMatchObject({ signupIsLoading: false, signupErrorMessage: null });
});

it.each<[string, Answer, string | null]>([
  ['a taken number', { status: true, message: 'Taken' }, 'Taken'],
  ['a free number', { status: false, message: '' }, null],
  ['no answer', offline, null],
])('checks the number while it is typed: %s', async (_, answer, message) => {
  const { dispatch, signup, bodies } = await start({ 'POST api/Users/check-mobile': answer });
  await dispatch(SignupActions.checkMobileNumber('965', '51234567'));
  expect(bodies['POST api/Users/check-mobile']).toEqual({ countryCode: '965', mobileNumber: '51234567' });
  expect(signup()).toMatchObject({ checkMobileLoader: false, dublicateErrorMessage: message });
});

describe('the set-up sheet', () => {
  const save = SignupActions.completeSignup('Noura', 'A', 'n@a.kw');
  const signedIn = async (answers: Record<string, Answer>, user = newcomer) => {
    const app = await start(answers, user);
    await app.dispatch(RootScreenActions.accountSetupShow());
    return app;
  };

  it.each(['token of u1', 'renewed'])(
    'completes the account and keeps the token that it is given: %s',
    async (token) => {
      const { dispatch, root, signup } = await signedIn({
        'PATCH api/Users/u1/onBoarding': { accessToken: token, user: complete },
      });
      await dispatch(save);
      expect(root()).toMatchObject({ accessToken: token, userProfile: complete, accountModalVisible: false });
      expect(await storageRead('accessToken')).toBe(token);
      expect(signup().setupLoader).toBe(false);
    },
  );

  it('saves the names of an onboarded account and asks on while something is missing', async () => {
    const onboarded = { ...newcomer, onboarded: true };
    const { dispatch, root, bodies } = await signedIn(
      { 'PATCH api/Users/u1/': {}, 'GET api/Users/u1/profile': { ...complete, email: '' } },
      onboarded,
    );
    await dispatch(SignupActions.fillupDataSignup('Noura', 'A'));
    expect(bodies['PATCH api/Users/u1/']).toEqual({ firstName: 'Noura', lastName: 'A' });
    expect(root()).toMatchObject({ userProfile: { firstName: 'Noura' }, accountModalVisible: true });
  });

  it('stays open after an answer that names nobody, and keeps the user', async () => {
    const { dispatch, root, signup } = await signedIn({ 'PATCH api/Users/u1/onBoarding': { user: {} } });
    await dispatch(save);
    expect(signup().signupErrorMessage).toBe('Onboarding Profile API Failed');
    expect(root()).toMatchObject({ userProfile: { id: 'u1' }, accountModalVisible: true });
  });

  it.each([
    [save, 'PATCH api/Users/u1/onBoarding', { accessToken: 'renewed', user: complete }],
    [SignupActions.fillupDataSignup('Noura', 'A'), 'PATCH api/Users/u1/', {}],
  ])('brings nobody back whose session has ended meanwhile: $type', async (action, call, answer) => {
    const late = later<object>();
    const { dispatch, root } = await signedIn({ [call]: late.wait });
    await dispatch(action, RootScreenActions.deactivateSignout());
    late.answer(answer);
    await settled();
    expect(root()).toMatchObject({ userProfile: null, accessToken: null });
    expect(await storageRead('accessToken')).toBeNull();
  });

  it.each([
    [save, 'PATCH api/Users/u1/onBoarding', 'Onboarding Profile API Failed'],
    [SignupActions.fillupDataSignup('Noura', 'A'), 'PATCH api/Users/u1/', 'Update Profile API Failed'],
  ])('stays open after a failure: $type', async (action, call, withoutWords) => {
    for (const [answer, text] of [
      [refusal(422, 'Taken'), 'Taken'],
      [offline, withoutWords],
    ]) {
      const { dispatch, root, signup } = await signedIn({ [call]: answer });
      await dispatch(action);
      expect(signup()).toMatchObject({ setupLoader: false, signupErrorMessage: text });
      expect(root().accountModalVisible).toBe(true);
    }
  });
});
