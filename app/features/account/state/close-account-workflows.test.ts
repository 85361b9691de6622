import { expect, it } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { closeAccountStateSelector } from './close-account-selectors';
import { CloseAccountActions, closeAccountReducer } from './close-account-slice';

const call = 'POST api/Users/u1/request-account-deletion';
const request = CloseAccountActions.closeAccountRequest({
  password: 'Secret123',
  reason: 'privacy_concerns',
  note: '',
});

async function start(answer: Answer) {
  const app = await startApp({
    user: { id: 'u1' },
    answers: { [call]: answer },
    slices: { closeAccount: closeAccountReducer },
  });
  await app.dispatch(CloseAccountActions.chooseReason('privacy_concerns'));
  return { ...app, state: () => app.read(closeAccountStateSelector) };
}

it('asks the marketplace to close the account, and shows a refusal with the reason kept', async () => {
  const { dispatch, state, bodies, answers } = await start(refusal(422, 'Wrong password'));
  await dispatch(request);
  expect(bodies[call]).toEqual({ password: 'Secret123', reason: 'privacy_concerns', note: '' });
  const kept = { isLoading: false, reason: 'privacy_concerns', isAccountDeleted: false };
  expect(state()).toMatchObject({ ...kept, message: 'Wrong password' });

  answers[call] = {};
  await dispatch(request);
  expect(state()).toMatchObject({ isLoading: false, message: null, isAccountDeleted: true });
});

it('signs out whoever has left the screen before the account was closed', async () => {
  const late = later<object>();
  const { dispatch, read, state } = await start(late.wait);
  await dispatch(request);
  await dispatch(CloseAccountActions.resetCloseAccountData());
  late.answer({});
  await settled();
  expect(read(rootScreenSelector)).toMatchObject({ userProfile: null, accessToken: null });
  expect(state().isAccountDeleted).toBe(false);
  expect(flashMessages.all()).toMatchObject([{ type: 'success', message: 'account_deleted_successfully' }]);
});
