import { phoneRegExp } from '#/core/base/patterns';
import { call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { explainToForm, flashFailure } from '#/core/explain-failure';
import { screenInFront } from '#/core/navigation/in-front';
import { navigate, navigateToTheTop } from '#/core/navigation/navigation-service';
import { confirmNewPassword, requestNewPasswordService } from './auth-services';
import { dialledCountrySelector } from './dial-code-selectors';
import forgetPasswordStateSelector from './forget-password-selectors';
import { ForgetPasswordActions } from './forget-password-slice';

type Of<Name extends keyof typeof ForgetPasswordActions> = ReturnType<(typeof ForgetPasswordActions)[Name]>;

function* forgetPasswordSaga({ identity, reCaptchaToken }: Of<'requestNewPassword'>): Workflow {
  const isStillThere = screenInFront();
  // The number has its account under the dial code that the sign-up sent.
  const { dialCode = '' } = yield* select(dialledCountrySelector);
  const sent = phoneRegExp.test(identity) ? dialCode + identity : identity;
  const answer = yield* call(requestNewPasswordService, { identity: sent, reCaptchaToken });
  if (!answer.ok) {
    yield* put(ForgetPasswordActions.requestNewPasswordFail(explainToForm(answer, isStillThere())));
    return;
  }
  yield* put(ForgetPasswordActions.requestNewPasswordSuccess(sent));
  if (isStillThere()) navigate('Newpassword');
}

function* resendButtonSaga({ reCaptchaToken }: Of<'resendButton'>): Workflow {
  const { identity } = yield* select(forgetPasswordStateSelector);
  flashFailure(yield* call(requestNewPasswordService, { identity, reCaptchaToken }));
}

function* changeNewPasswordSaga({ otp, newPassword }: Of<'changePassword'>): Workflow {
  const isStillThere = screenInFront();
  const { identity } = yield* select(forgetPasswordStateSelector);
  const answer = yield* call(confirmNewPassword, { identity, otp, password: newPassword });
  if (!answer.ok) {
    yield* put(ForgetPasswordActions.changePasswordFail(explainToForm(answer, isStillThere())));
    return;
  }
  yield* put(ForgetPasswordActions.changePasswordSuccess());
  if (isStillThere()) navigateToTheTop();
}

export const forgetPasswordSagaWatcher = watcher(
  on(ForgetPasswordActions.requestNewPassword, forgetPasswordSaga, (error) =>
    ForgetPasswordActions.requestNewPasswordFail(errorText(error)),
  ),
  on(ForgetPasswordActions.resendButton, resendButtonSaga),
  on(ForgetPasswordActions.changePassword, changeNewPasswordSaga, (error) =>
    ForgetPasswordActions.changePasswordFail(errorText(error)),
  ),
);
