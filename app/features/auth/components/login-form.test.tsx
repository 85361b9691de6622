import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { Form } from '#/core/validation/form';
import { useYup } from '#/core/validation/use-yup';
import { LoginActions, loginReducer } from '#/features/auth/state/login-slice';
import { i18n } from '#/i18n/i18n';
import { startApp } from '#/testing/app';
import { later, settled } from '#/testing/server';
import { LoginForm } from './login-form';

function Login({ onSubmit }: { onSubmit: () => void }) {
  const { loginFormSchema } = useYup();
  return (
    <Form
      initialValues={{ loginField: 'dana@example.com', password: 'Secret123' }}
      schema={loginFormSchema}
      onSubmit={onSubmit}
    >
      <LoginForm />
    </Form>
  );
}

it("logs in by the keyboard's button, but not while a login runs", async () => {
  const { store, dispatch } = await startApp({
    answers: { 'POST api/Users/login': later().wait },
    slices: { login: loginReducer },
  });
  const logIn = vi.fn();
  render(
    <Provider store={store}>
      <Login onSubmit={logIn} />
    </Provider>,
  );
  const enter = async () => {
    fireEvent.keyDown(screen.getByLabelText(i18n.t('password')), { key: 'Enter' });
    await act(settled);
  };
  await enter();
  expect(logIn).toHaveBeenCalledTimes(1);
  await act(() => dispatch(LoginActions.requestLogin('dana@example.com', 'Secret123')));
  await enter();
  expect(logIn).toHaveBeenCalledTimes(1);
});
