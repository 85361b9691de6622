import { adjustEvent } from '#/core/base/constants';
import { attempt, call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { serverMessage } from '#/core/http/response';
import { navigate, resetNavigation } from '#/core/navigation/navigation-service';
import { hasContact } from '#/core/session/account-setup';
import { claimAppleContact } from '#/core/session/apple-contact';
import { RootScreenActions } from '#/core/session/root-slice';
import { useAdjust } from '#/device/attribution';
import { reportError } from '#/platform/crash-reports';
import { oauthRegisterService, verifyOTPService } from './auth-services';
import { dialled, requestCode, resendCode } from './code-request';
import { socialSignupStateSelector } from './oauth-selectors';
import { OAuthRegisterActions } from './oauth-slice';
import { openSession, sessionAnswer } from './session-steps';
import { SignupActions } from './signup-slice';

/** What the user reads when no code could be sent, and how the crash reports call it. */
const notSent = 'Social Send OTP API Failed';

type Of<Name extends keyof typeof OAuthRegisterActions> = ReturnType<(typeof OAuthRegisterActions)[Name]>;

function* OTPRequestSaga({ reCaptchaToken }: Of<'oauthMobile'>): Workflow {
  const { socialMobileNumber } = yield* select(socialSignupStateSelector);
  const number = yield* call(dialled, socialMobileNumber);
  const request = yield* call(requestCode, number, reCaptchaToken);
  if (request) yield* put(SignupActions.clearErrorMessage());
  yield* put(OAuthRegisterActions.oauthLoaderClear());
  if (request?.id) {
    navigate('OTP', { social: true });
    yield* put(OAuthRegisterActions.otpRequestId(request.id));
  } else if (request) {
    yield* put(SignupActions.signupFail(request.refusal ?? notSent));
  }
}

function* resendOtp({ reCaptchaToken }: Of<'oauthResendOtp'>): Workflow {
  yield* put(SignupActions.clearOtpMessage());
  const { socialMobileNumber } = yield* select(socialSignupStateSelector);
  yield* call(resendCode, socialMobileNumber, reCaptchaToken);
}

/** The code screen shows why a sign-up ended there. */
function* refuse(reason: string): Workflow {
  yield* put(OAuthRegisterActions.oauthLoaderClear());
  yield* put(SignupActions.otpFail(reason));
}

/** Ends the loader after an error, too. */
const refusing = (what: string, step: () => Workflow) =>
  function* (): Workflow {
    try {
      yield* call(step);
    } catch (error) {
      reportError(error, what);
      yield* call(refuse, `${what} ${errorText(error)}`);
    }
  };

function* SocialSignupSaga(): Workflow {
  const social = yield* select(socialSignupStateSelector);
  const answer = sessionAnswer(yield* call(oauthRegisterService, social));
  if (!answer.ok) {
    yield* call(refuse, serverMessage(answer) ?? 'Oauth Register API Failed');
    return;
  }
  if (social.socialProvider === 'apple') yield* call(claimAppleContact, answer.data.user);
  yield* call(openSession, answer.data);
  yield* put(OAuthRegisterActions.oauthLoaderClear());
  yield* attempt('sign_up_complete', () => useAdjust.trackEvent(adjustEvent.sign_up_complete));
  resetNavigation('MainTab', 0);
  if (!hasContact(answer.data.user)) yield* put(RootScreenActions.accountSetupShow());
}

const OTPVerifySaga = ({ otp }: Of<'oauthSendOtp'>) =>
  refusing('Social OTP error', function* () {
    const { otpSocialRequestId } = yield* select(socialSignupStateSelector);
    const answer = yield* call(verifyOTPService, { otpRequestId: otpSocialRequestId, otp });
    if (answer.ok) yield* call(refusing('Social Sign Up Error', SocialSignupSaga));
    else yield* call(refuse, serverMessage(answer) ?? 'Social Verify OTP API Failed');
  })();

export const oAuthRootWacher = watcher(
  on(
    OAuthRegisterActions.oauthMobile,
    OTPRequestSaga,
    () => OAuthRegisterActions.oauthLoaderClear(),
    notSent,
  ),
  on(OAuthRegisterActions.oauthSendOtp, OTPVerifySaga),
  on(OAuthRegisterActions.oauthResendOtp, resendOtp),
);
