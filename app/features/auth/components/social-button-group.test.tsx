import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { googleSignIn } from '#/platform/google-sign-in';
import { startApp } from '#/testing/app';
import { later, settled } from '#/testing/server';
import { SocialButtonGroup } from './social-button-group';

it('starts no second sign-in before the first one has ended', async () => {
  const page = later<null>();
  const signIn = vi.spyOn(googleSignIn, 'signIn').mockImplementation(page.wait);
  const { store } = await startApp();
  render(
    <Provider store={store}>
      <SocialButtonGroup />
    </Provider>,
  );
  const press = async () => {
    fireEvent.click(screen.getByRole('button', { name: /google/i }));
    await settled();
  };
  await press();
  await press();
  expect(signIn).toHaveBeenCalledOnce();
  page.answer(null);
  await settled();
  await press();
  expect(signIn).toHaveBeenCalledTimes(2);
});
