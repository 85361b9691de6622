import { call, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { sendingForm } from '#/core/sending-form';
import { closeAccountService } from '#/core/services/users';
import { forgetAppleContact } from '#/core/session/apple-contact';
import { ownCall } from '#/core/session/own-call';
import { RootScreenActions } from '#/core/session/root-slice';
import { CloseAccountActions } from './close-account-slice';

function* closeAccountSaga({
  reqBody,
}: ReturnType<typeof CloseAccountActions.closeAccountRequest>): Workflow {
  const form = sendingForm('close_account');
  const answer = yield* ownCall((userId) => closeAccountService(userId, reqBody));
  if (!answer.ok) {
    yield* put(CloseAccountActions.closeAccountRequestFail(form.refusal(answer)));
    return;
  }
  // What the phone has kept for the set-up goes with the account. It is found only while its user is signed in.
  yield* call(forgetAppleContact);
  if (form.isInFront()) {
    // The screen signs the user out, and goes on to say so.
    yield* put(CloseAccountActions.closeAccountRequestSuccess());
    return;
  }
  form.finish('account_deleted_successfully', { ns: 'myaccount', base: 'MainTab' });
  yield* put(RootScreenActions.deactivateSignout());
}

export const closeAccountRootWacher = ownWatcher(
  on(CloseAccountActions.closeAccountRequest, closeAccountSaga, () =>
    CloseAccountActions.closeAccountRequestFail(),
  ),
);
