import { phoneRegExp } from '#/core/base/patterns';
import { call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { flashFailure, flashUnconfirmed, takeBackUnconfirmed } from '#/core/explain-failure';
import { mayHaveArrived } from '#/core/http/response';
import { navigate, navigateToTheTop } from '#/core/navigation/navigation-service';
import { sendingForm } from '#/core/sending-form';
import { confirmNewPassword, requestNewPasswordService } from './auth-services';
import { dialledCountrySelector } from './dial-code-selectors';
import forgetPasswordStateSelector from './forget-password-selectors';
import { ForgetPasswordActions } from './forget-password-slice';

type Of<Name extends keyof typeof ForgetPasswordActions> = ReturnType<(typeof ForgetPasswordActions)[Name]>;

function* forgetPasswordSaga({ identity, reCaptchaToken }: Of<'requestNewPassword'>): Workflow {
  const form = sendingForm('forgot_password_h');
  // The number has its account under the dial code that the sign-up sent.
  const { dialCode = '' } = yield* select(dialledCountrySelector);
  const sent = phoneRegExp.test(identity) ? dialCode + identity : identity;
  const answer = yield* call(requestNewPasswordService, { identity: sent, reCaptchaToken });
  if (!answer.ok) {
    yield* put(ForgetPasswordActions.requestNewPasswordFail(form.refusal(answer)));
    return;
  }
  yield* put(ForgetPasswordActions.requestNewPasswordSuccess(sent));
  if (form.isInFront()) navigate('Newpassword');
}

function* resendButtonSaga({ reCaptchaToken }: Of<'resendButton'>): Workflow {
  const { identity } = yield* select(forgetPasswordStateSelector);
  flashFailure(yield* call(requestNewPasswordService, { identity, reCaptchaToken }));
}

function* changeNewPasswordSaga({ otp, newPassword }: Of<'changePassword'>): Workflow {
  const form = sendingForm('new_password');
  const { identity } = yield* select(forgetPasswordStateSelector);
  const answer = yield* call(confirmNewPassword, { identity, otp, password: newPassword });
  if (mayHaveArrived(answer)) {
    yield* put(ForgetPasswordActions.changePasswordFail());
    flashUnconfirmed('password_unconfirmed', 'common');
    return;
  }
  if (!answer.ok) {
    yield* put(ForgetPasswordActions.changePasswordFail(form.refusal(answer)));
    return;
  }
  takeBackUnconfirmed('password_unconfirmed');
  yield* put(ForgetPasswordActions.changePasswordSuccess());
  if (form.isInFront()) navigateToTheTop();
  else form.finish('password_changed', { base: 'Login' });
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
