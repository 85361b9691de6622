import { expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { storageRead } from '#/core/base/storage';
import { rootScreenSelector } from '#/core/session/root-selectors';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { closeAccountStateSelector } from './close-account-selectors';
import { CloseAccountActions, closeAccountReducer } from './close-account-slice';

const front = vi.hoisted(() => ({ key: '' }));
vi.mock('#/core/navigation/navigation-service', () => ({
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ ...front }),
    getRootState: () => undefined,
  },
}));

const call = 'POST api/Users/u1/request-account-deletion';
const request = CloseAccountActions.closeAccountRequest({
  password: 'Secret123',
  reason: 'privacy_concerns',
  note: '',
});

/** Somebody who has signed up with Apple, and hasn't completed the account. */
async function start(answer: Answer) {
  front.key = 'form';
  const app = await startApp({
    user: { id: 'u1' },
    stored: { appleContact: { appleUser: 'a1', contact: { firstName: 'Noura' }, userId: 'u1' } },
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
  expect(await storageRead('appleContact')).not.toBeNull();

  answers[call] = {};
  await dispatch(request);
  expect(state()).toMatchObject({ isLoading: false, message: null, isAccountDeleted: true });
  expect(await storageRead('appleContact')).toBeNull();
});

it('signs out whoever has left the screen before the account was closed', async () => {
  const late = later<object>();
  const { dispatch, read, state } = await start(late.wait);
  await dispatch(request);
  await dispatch(CloseAccountActions.resetCloseAccountData());
  front.key = 'settings';
  late.answer({});
  await settled();
  expect(read(rootScreenSelector)).toMatchObject({ userProfile: null, accessToken: null });
  expect(state().isAccountDeleted).toBe(false);
  expect(await storageRead('appleContact')).toBeNull();
  expect(flashMessages.all()).toMatchObject([{ type: 'success', message: 'account_deleted_successfully' }]);
});
