import { render, renderHook, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { useAppleLogin } from '#/device/use-apple-login';
import { OAuthRegisterActions } from '#/features/auth/state/oauth-slice';
import { SignupActions, signupReducer } from '#/features/auth/state/signup-slice';
import { i18n } from '#/i18n/i18n';
import { startApp } from '#/testing/app';
import { refusal, settled } from '#/testing/server';
import { AccountSetUp } from './account-set-up';

vi.mock('#/core/navigation/navigation-service', () => ({ navigate: vi.fn(), resetNavigation: vi.fn() }));
// The phone's module, above a package that answers as its native source does.
// @ts-expect-error -- only the ending names it
vi.mock('#/platform/apple-sign-in', () => import('#/platform/apple-sign-in.ts'));
const signInAsync = vi.hoisted(() => vi.fn());
vi.mock('expo-apple-authentication', () => ({ signInAsync, AppleAuthenticationScope: {} }));

const nothing = { fullName: { givenName: null, familyName: null }, email: null };
const noura = { fullName: { givenName: 'Noura', familyName: 'Sabah' }, email: 'x7@privaterelay.appleid.com' };

async function start() {
  const app = await startApp({
    answers: {
      'POST api/Users/oauth-login': refusal(404),
      'POST api/Users/verify-otp': {},
      'POST api/Users/oauth-register': { accessToken: 'new', user: { id: 'u1' } },
      'POST api/Users/register-via-otp-request': { accessToken: 'new', user: { id: 'u2' } },
      'PATCH api/Users/u1/onBoarding': { user: { id: 'u1' } },
    },
    slices: { signup: signupReducer },
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={app.store}>{children}</Provider>
  );
  const { result } = renderHook(useAppleLogin, { wrapper });
  return {
    ...app,
    async signIn(user: string, told: object = nothing) {
      signInAsync.mockResolvedValue({ identityToken: 'token', user, ...told });
      await result.current.onAppleButtonPress();
      await settled();
    },
    async formShows(...values: string[]) {
      const { unmount } = render(<AccountSetUp closeModal={vi.fn()} />, { wrapper });
      await settled();
      const fields = ['first_name', 'last_name', 'register_email'].map((name) => i18n.t(name));
      await waitFor(() =>
        expect(fields.map((name) => screen.getByLabelText<HTMLInputElement>(name).value)).toEqual(values),
      );
      return unmount;
    },
  };
}

beforeEach(() => localStorage.clear());

it('fills the set-up with what Apple has told, though the sign-up was left and begun again', async () => {
  const { dispatch, signIn, formShows } = await start();
  await signIn('apple 1', noura);
  await signIn('apple 1');
  await dispatch(OAuthRegisterActions.oauthSendOtp('123456'));
  await formShows('Noura', 'Sabah', noura.email);

  await dispatch(SignupActions.completeSignup('Noura', 'Sabah', noura.email));
  expect(localStorage.getItem('appleContact')).toBeNull();
});

it('shows nobody the name of somebody else', async () => {
  const { dispatch, signIn, formShows } = await start();
  await signIn('apple 1', noura);
  await dispatch(SignupActions.otpRequest('123456'));
  const close = await formShows('', '', '');
  close();

  await signIn('apple 2');
  await dispatch(OAuthRegisterActions.oauthSendOtp('123456'));
  await formShows('', '', '');
});

it('says at once why a name from Apple is refused, and lets in whose names it cannot read', async () => {
  const { dispatch, signIn, formShows } = await start();
  localStorage.setItem('appleContact', '{"appleUser":');
  await signIn('apple 1');
  await signIn('apple 1', { ...noura, fullName: { givenName: 'Mary Ann', familyName: null } });
  await dispatch(OAuthRegisterActions.oauthSendOtp('123456'));
  await formShows('Mary Ann', '', noura.email);
  await screen.findByText(i18n.t('no_spaces_allowed', { ns: 'validation' }));
});
