import { on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { flashUnconfirmed, takeBackUnconfirmed } from '#/core/explain-failure';
import { mayHaveArrived } from '#/core/http/response';
import { navigate } from '#/core/navigation/navigation-service';
import { sendingForm } from '#/core/sending-form';
import { changePasswordService } from '#/features/auth/state/auth-services';
import { ChangePasswordActions } from './change-password-slice';
import { renewedSession } from './renewed-session';

function* changePasswordSaga({
  data,
}: ReturnType<typeof ChangePasswordActions.requestChangePassword>): Workflow {
  const form = sendingForm('change_password');
  const answer = yield* renewedSession((userId) => changePasswordService(userId, data));
  if (mayHaveArrived(answer)) {
    yield* put(ChangePasswordActions.changePasswordFail());
    flashUnconfirmed('password_unconfirmed', 'common');
    return;
  }
  if (!answer.ok) {
    yield* put(ChangePasswordActions.changePasswordFail(form.refusal(answer)));
    return;
  }
  takeBackUnconfirmed('password_unconfirmed');
  yield* put(ChangePasswordActions.changePasswordSuccess());
  if (form.isInFront()) navigate('MyAccount');
  else form.finish('password_changed');
}

export const changePasswordRootWacher = ownWatcher(
  on(ChangePasswordActions.requestChangePassword, changePasswordSaga, () =>
    ChangePasswordActions.changePasswordFail(),
  ),
);
