import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { LoginActions, loginReducer } from '#/features/auth/state/login-slice';
import { googleSignIn } from '#/platform/google-sign-in';
import { startApp } from '#/testing/app';
import { refusal, settled } from '#/testing/server';
import { MyAccountList } from './my-account-list';

// Which rows lead somewhere is none of this test's business.
vi.mock('#/core/navigation/use-menu', () => ({ useMenu: (list: unknown) => list }));

it("logs out who came with Google, also where Google's services don't answer", async () => {
  vi.spyOn(googleSignIn, 'signOut').mockReturnValue(new Promise(() => undefined));
  const { store, dispatch, read } = await startApp({
    user: { id: 'u1' },
    slices: { login: loginReducer },
    answers: { 'POST api/Users/oauth-login': refusal(500) },
  });
  await dispatch(LoginActions.googleLogin('token', {}, null));
  render(
    <Provider store={store}>
      <MyAccountList list={[{ title: 'logout' }]} intlType="myaccount" />
    </Provider>,
  );
  fireEvent.click(screen.getByRole('button', { name: /log ?out/i }));
  fireEvent.click(await screen.findByRole('button', { name: /yes/i }));
  await settled();
  expect(googleSignIn.signOut).toHaveBeenCalledOnce();
  expect(read(rootScreenSelector).userId).toBeNull();
});
