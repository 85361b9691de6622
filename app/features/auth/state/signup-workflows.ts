import { adjustEvent } from '#/core/base/constants';
import { storageRead } from '#/core/base/storage';
import { attempt, call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { recordAnswer, serverMessage } from '#/core/http/response';
import { navigate, resetNavigation } from '#/core/navigation/navigation-service';
import type { AuthResponse, CountryRecord, UserProfileRecord } from '#/core/records';
import { termsConditionService, updateProfileService } from '#/core/services/profile';
import { isSetUp } from '#/core/session/account-setup';
import { forgetAppleContact } from '#/core/session/apple-contact';
import { ownCall } from '#/core/session/own-call';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { useAdjust } from '#/device/attribution';
import { logMarketingEvent } from '#/device/marketing';
import { analytics } from '#/platform/analytics';
import { reportError } from '#/platform/crash-reports';
import type { EventValues } from '#/platform/types';
import {
  checkingMobileService,
  onBoardingProfileService,
  registerOTP,
  verifyOTPService,
} from './auth-services';
import { dialled, requestCode, resendCode } from './code-request';
import { openSession, sessionAnswer } from './session-steps';
import { signupStateSelector } from './signup-selectors';
import { SignupActions } from './signup-slice';

type Of<Name extends keyof typeof SignupActions> = ReturnType<(typeof SignupActions)[Name]>;

/** What the user reads, and how the crash reports call it. */
const failed = {
  send: 'Send OTP API Failed',
  verify: 'Verify OTP API Failed',
  register: 'Register via OTP API Failed',
  onBoarding: 'Onboarding Profile API Failed',
  update: 'Update Profile API Failed',
};
/** Tells the outside services of a step. None of them can undo it. */
function* report(
  analyticsName: string,
  marketingName: string,
  values: EventValues,
  marketing = values,
): Workflow {
  yield* attempt(analyticsName, () => analytics.event(analyticsName, values));
  yield* attempt(marketingName, () => logMarketingEvent(marketingName, marketing));
}
/** The marketing profile can sort users by a date only if it gets a date, not a text. */
const dated = (user: UserProfileRecord): EventValues => ({
  ...user,
  registeredOn: user.registeredOn && new Date(user.registeredOn),
});

function* checkupPhoneSaga({ countryCode, mobileNumber }: Of<'checkMobileNumber'>): Workflow {
  const answer = yield* call(checkingMobileService, { countryCode, mobileNumber });
  // A check that fails must not keep anybody out: the server refuses a taken number later, too.
  const isTaken = answer.ok && answer.data?.status === true;
  yield* put(
    isTaken ? SignupActions.mobileCheckupFail(answer.data.message) : SignupActions.mobileCheckupSuccess(),
  );
}

function* OTPRequestSaga({ reCaptchaToken }: Of<'credentials'>): Workflow {
  const { mobileNumberSelected } = yield* select(signupStateSelector);
  const number = yield* call(dialled, mobileNumberSelected);
  const request = yield* call(requestCode, number, reCaptchaToken);
  if (!request?.id) {
    yield* put(SignupActions.signupFail(request && (request.refusal ?? failed.send)));
    return;
  }
  yield* put(SignupActions.otpRequestId(request.id));
  navigate('OTP', { social: false });
  yield* call(report, 'Signup_start', 'Signup Start', { ...number });
}

function* OTPSagaEdited({ otp }: Of<'otpRequest'>): Workflow {
  const { mobileNumberSelected, passwordSelected, otpRequestId } = yield* select(signupStateSelector);
  const answer = yield* call(verifyOTPService, { otpRequestId, otp });
  if (answer.ok) {
    yield* call(registerViaOtpSaga, otpRequestId, passwordSelected);
    yield* put(SignupActions.otpSuccess());
  } else {
    yield* put(SignupActions.otpFail(serverMessage(answer) ?? failed.verify));
  }
  const name = answer.ok ? 'OTP Completed' : 'OTP Failed';
  yield* attempt(name, () => logMarketingEvent(name, { 'Mobile Number Used': mobileNumberSelected }));
}

function* registerViaOtpSaga(otpRequestId: string | null, password: string | null): Workflow {
  try {
    const answer = sessionAnswer(yield* call(registerOTP, { otpRequestId, password }));
    if (answer.ok) yield* call(welcome, answer.data);
    else yield* put(SignupActions.signupFail(serverMessage(answer) ?? failed.register));
  } catch (error) {
    reportError(error, failed.register);
    yield* put(SignupActions.signupFail(`Sign Up error ${errorText(error)}`));
  }
}

/** Signs a new user in and opens the app anew, so that no way leads back to the sign-up screens. */
function* welcome(session: AuthResponse): Workflow {
  const { user } = session;
  yield* call(openSession, session);
  yield* put(SignupActions.registerSuccess());
  yield* attempt('Terms acceptance', () => termsConditionService(user.id));
  yield* attempt('sign_up_complete', () => useAdjust.trackEvent(adjustEvent.sign_up_complete));
  yield* call(report, 'Signup_Completion', 'Signup Completion', { ...user }, dated(user));
  resetNavigation('MainTab', 0);
  if (!isSetUp(user)) yield* put(RootScreenActions.accountSetupShow());
}

function* resendOTP({ reCaptchaToken }: Of<'resendOtp'>): Workflow {
  const { mobileNumberSelected } = yield* select(signupStateSelector);
  yield* call(resendCode, mobileNumberSelected, reCaptchaToken);
}

function* onBoardingSaga({ firstName, lastName, email }: Of<'completeSignup'>): Workflow {
  const answer = recordAnswer(
    yield* ownCall((userId) => onBoardingProfileService(userId, { firstName, lastName, email })),
  );
  if (!answer.ok || !answer.data.user?.id) {
    yield* put(SignupActions.signupFail(serverMessage(answer) ?? failed.onBoarding));
    return;
  }
  const { accessToken, user } = answer.data;
  const root = yield* select(rootStateSelector);
  // The old token stops working, and payment and chat read theirs from the store.
  const isRenewed = accessToken && accessToken !== root.accessToken;
  if (isRenewed) yield* call(openSession, answer.data);
  else yield* put(RootScreenActions.updatedProfile(user));
  yield* put(SignupActions.completeSignupSuccess());
  yield* put(RootScreenActions.accountSetupHide());
  yield* call(report, 'onBoarding_completion', 'OnBoarding Completion', { ...user }, dated(user));
}

/** Saves the names alone. The reload of the profile opens the sheet again when something is still missing. */
function* updateSaga({ firstName, lastName }: Of<'fillupDataSignup'>): Workflow {
  const { userProfile, accessToken, onBoardingFinished } = yield* select(rootStateSelector);
  const userId = userProfile?.id ?? '';
  const answer = yield* ownCall(() => updateProfileService(userId, { firstName, lastName }));
  if (!answer.ok) {
    yield* put(SignupActions.signupFail(serverMessage(answer) ?? failed.update));
    return;
  }
  const country = yield* call(storageRead<CountryRecord>, 'country');
  yield* put(RootScreenActions.restoreUser(accessToken, userId, onBoardingFinished, country));
  yield* put(SignupActions.completeSignupSuccess());
  yield* put(RootScreenActions.accountSetupHide());
}

export const signupRootSagaWatcher = watcher(
  on(SignupActions.credentials, OTPRequestSaga, () => SignupActions.signupFail(failed.send), failed.send),
  on(
    SignupActions.otpRequest,
    OTPSagaEdited,
    (error) => SignupActions.otpFail(`OTP error ${errorText(error)}`),
    failed.verify,
  ),
  on(SignupActions.checkMobileNumber, checkupPhoneSaga, () => SignupActions.mobileCheckupSuccess()),
  on(SignupActions.completeSignup, onBoardingSaga, () => SignupActions.signupFail(failed.onBoarding)),
  on(
    SignupActions.fillupDataSignup,
    updateSaga,
    () => SignupActions.signupFail(failed.update),
    failed.update,
  ),
  on(SignupActions.completeSignupSuccess, () => call(forgetAppleContact)),
  on(SignupActions.resendOtp, resendOTP),
);
