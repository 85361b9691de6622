import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import type { UserProfileRecord } from '#/core/records';
import { i18n } from '#/i18n/i18n';
import { startApp } from '#/testing/app';
import { AccountSetUp } from './account-set-up';

const names = { firstName: 'Noura', lastName: 'Sabah' };

it.each<[string, Partial<UserProfileRecord>, string, object]>([
  ['a new account', {}, 'PATCH api/Users/u1/onBoarding', { ...names, email: 'n@a.kw' }],
  [
    'an onboarded one without an address',
    { ...names, onboarded: true },
    'PATCH api/Users/u1/onBoarding',
    { ...names, email: 'n@a.kw' },
  ],
  ['an onboarded one without names', { email: 'n@a.kw', onboarded: true }, 'PATCH api/Users/u1/', names],
])('asks for what completes %s', async (_, profile, call, sent) => {
  const { store, bodies } = await startApp({
    answers: { [call]: { user: { id: 'u1' } } },
    user: { id: 'u1', ...profile },
  });
  render(
    <Provider store={store}>
      <AccountSetUp closeModal={vi.fn()} />
    </Provider>,
  );
  const fields = { first_name: 'Noura', last_name: 'Sabah', register_email: 'n@a.kw' };
  for (const [name, value] of Object.entries(fields)) {
    const field = screen.queryByLabelText(i18n.t(name));
    if (field) fireEvent.change(field, { target: { value } });
  }
  const save = screen.getByRole('button');
  await waitFor(() => expect(save).toHaveProperty('disabled', false));
  fireEvent.click(save);
  await waitFor(() => expect(bodies[call]).toEqual(sent));
});
