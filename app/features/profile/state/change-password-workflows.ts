import { on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { screenInFront } from '#/core/navigation/in-front';
import { navigate } from '#/core/navigation/navigation-service';
import { changePasswordService } from '#/features/auth/state/auth-services';
import { ChangePasswordActions } from './change-password-slice';
import { renewedSession } from './renewed-session';

function* changePasswordSaga({
  data,
}: ReturnType<typeof ChangePasswordActions.requestChangePassword>): Workflow {
  const isStillThere = screenInFront();
  const answer = yield* renewedSession((userId) => changePasswordService(userId, data));
  if (!answer.ok) {
    yield* put(ChangePasswordActions.changePasswordFail(explainToForm(answer, isStillThere())));
    return;
  }
  yield* put(ChangePasswordActions.changePasswordSuccess());
  if (isStillThere()) navigate('MyAccount');
}

export const changePasswordRootWacher = ownWatcher(
  on(ChangePasswordActions.requestChangePassword, changePasswordSaga, () =>
    ChangePasswordActions.changePasswordFail(),
  ),
);
