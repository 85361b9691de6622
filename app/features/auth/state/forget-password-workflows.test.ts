import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { navigate, navigateToTheTop } from '#/core/navigation/navigation-service';
import { currentLocation } from '#/core/preference/current-location';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { later, refusal, settled, type Answer } from '#/testing/server';
import forgetPasswordStateSelector from './forget-password-selectors';
import { ForgetPasswordActions, forgetPasswordReducer } from './forget-password-slice';

const front = vi.hoisted(() => ({ key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn(),
  navigateToTheTop: vi.fn(),
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ ...front }),
    getRootState: () => undefined,
  },
}));

const ask = 'POST api/Users/request-reset-password';
const reset = 'POST api/Users/reset-password';

async function start(answers: Record<string, Answer> = {}) {
  const app = await startApp({
    answers: { [ask]: {}, [reset]: {}, ...answers },
    slices: { forgetPassword: forgetPasswordReducer },
  });
  await app.dispatch(
    PreferenceActions.countriesSuccess([countryRecord('KW', '+965')], currentLocation),
    PreferenceActions.selectedCountry(countryRecord('SA', '+966')),
  );
  return { ...app, state: () => app.read(forgetPasswordStateSelector) };
}

/** The message at the top of the screen, which this takes away. */
function flashed() {
  const [shown] = flashMessages.all();
  if (shown) flashMessages.remove(shown.id);
  return shown?.description ?? shown?.message;
}

beforeEach(() => {
  front.key = 'request';
});
afterEach(() => void vi.clearAllMocks());

it('resets under the dial code of the sign-up, whatever country is chosen', async () => {
  const { dispatch, bodies, state } = await start();
  await dispatch(ForgetPasswordActions.requestNewPassword('50000001', 'human'));
  const identity = '96550000001';
  expect(bodies[ask]).toEqual({ realm: 'user', identity, reCaptchaToken: 'human' });
  expect(state()).toEqual({ isLoading: false, identity, errorMessage: null });
  expect(navigate).toHaveBeenCalledWith('Newpassword');

  await dispatch(ForgetPasswordActions.resendButton('still human'));
  expect(bodies[ask]).toMatchObject({ identity, reCaptchaToken: 'still human' });
  await dispatch(ForgetPasswordActions.changePassword('123456', 'Secret123'));
  expect(bodies[reset]).toEqual({ realm: 'user', identity, otp: '123456', password: 'Secret123' });
  expect(navigateToTheTop).toHaveBeenCalledOnce();
});

it.each<[string, Answer, object, string | undefined]>([
  ['moved by an accepted request', {}, { identity: 'dana@example.com', errorMessage: null }, undefined],
  ['met by an old refusal', refusal(404, 'Unknown'), { identity: null, errorMessage: null }, 'Unknown'],
])('nobody who has left the form is %s', async (_, answer, outcome, flash) => {
  const late = later<Answer>();
  const { dispatch, state } = await start({ [ask]: late.wait });
  await dispatch(ForgetPasswordActions.requestNewPassword('dana@example.com', 'human'));
  front.key = 'login';
  late.answer(answer);
  await settled();
  expect(state()).toEqual({ isLoading: false, ...outcome });
  expect(flashed()).toBe(flash);
  expect(navigate).not.toHaveBeenCalled();
});

const unconfirmed = 'password_unconfirmed_hint';

it.each([
  ['a refusal', refusal(422, 'This code is not right.'), 'This code is not right.', undefined, undefined],
  ['a list in place of an error', new Response('[]', { status: 500 }), null, 'error', unconfirmed],
  ['no answer', () => Promise.reject(new Error('offline')), null, 'connect_to_the_internet', unconfirmed],
])('ends the loader and says why after %s', async (_, answer, errorMessage, flash, lost) => {
  const { dispatch, state } = await start({ [ask]: answer, [reset]: answer });
  const ended = { isLoading: false, identity: null, errorMessage };
  await dispatch(ForgetPasswordActions.requestNewPassword('50000001', 'human'));
  expect(state()).toEqual(ended);
  expect(flashed()).toBe(flash);
  await dispatch(ForgetPasswordActions.errorMessageClear());
  await dispatch(ForgetPasswordActions.changePassword('', 'Secret123'));
  expect(state()).toEqual(ended);
  expect(flashed()).toBe(lost);
  // No form waits for the answer to a resend.
  await dispatch(ForgetPasswordActions.resendButton('human'));
  expect(flashed()).toBe(flash ?? errorMessage);
  expect(navigate).not.toHaveBeenCalled();
  expect(navigateToTheTop).not.toHaveBeenCalled();
});
