import { on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { flashFailure } from '#/core/explain-failure';
import { takeBackFailures } from '#/core/flash-messages';
import { serverMessage, type ApiResponse, type Wrapped } from '#/core/http/response';
import { navigate } from '#/core/navigation/navigation-service';
import { oneAfterAnother } from '#/core/one-after-another';
import { sendingForm } from '#/core/sending-form';
import {
  confirmMobileNumberService,
  confirmUpdatedEmailService,
  getUsernameService,
  updateEmailService,
  updateMobileNumberService,
  updateProfileService,
  uploadProfileImageService,
} from '#/core/services/profile';
import { getAuthenticatedUser } from '#/core/session/authenticated-user';
import { ownCall } from '#/core/session/own-call';
import { selectUserProfile } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { editProfileStateSelector } from './edit-profile-selectors';
import { EditProfileActions as Actions, type NewEmail } from './edit-profile-slice';
import { renewedSession } from './renewed-session';

type Of<Name extends keyof typeof Actions> = ReturnType<(typeof Actions)[Name]>;

const profileOf = selectUserProfile();

/** A refusal shows at the foot of the form, far below the picture. So a message tells of it, too. */
function* uploadPictureSaga({ picture }: Of<'changeProfilePicture'>): Workflow {
  const answer = yield* oneAfterAnother('picture', (userId) => uploadProfileImageService(userId, picture));
  const url = answer.ok && answer.data?.data?.url;
  if (url) {
    yield* put(RootScreenActions.updateProfilePicture(url));
    return;
  }
  yield* put(Actions.editProfileFailed(serverMessage(answer)));
  flashFailure(answer.ok ? { ok: false, status: answer.status } : answer);
}

/** A check that fails must not keep anybody from saving: the server refuses a taken name then, too. */
function* checkUserNameSaga({ username }: Of<'checkUserName'>): Workflow {
  const answer = yield* ownCall((userId) => getUsernameService(userId, username));
  if (answer.ok && answer.data?.status === true) {
    yield* put(Actions.checkUserNameDone({ text: 'username_isnt_available', value: username }));
  }
}

function* updateProfileSaga({ updatedValues }: Of<'editProfileRequest'>): Workflow {
  const form = sendingForm('edit_profile');
  const answer = yield* ownCall((userId) => updateProfileService(userId, updatedValues));
  if (!answer.ok) {
    yield* put(Actions.editProfileFailed(form.refusal(answer)));
    return;
  }
  const before = yield* select(profileOf);
  const isReloaded = yield* getAuthenticatedUser({ userId: before?.id });
  // The changes are saved, whether or not the marketplace could say so once more.
  if (!isReloaded && before) yield* put(RootScreenActions.updatedProfile({ ...before, ...updatedValues }));
  form.finish('profile_saved');
  yield* put(Actions.editProfileSuccess());
}

type CodeRequest = ApiResponse<Wrapped<{ requestId: string }>>;

/** Without the id of its request, no code can be confirmed. */
const codeRequest = (answer: CodeRequest): CodeRequest =>
  answer.ok && !answer.data?.data?.requestId ? { ok: false, status: answer.status } : answer;

const sendEmailCode = (email: NewEmail) => ownCall((userId) => updateEmailService(userId, email));

/** The new number keeps the dial code of the old one. */
function* sendMobileCode(mobileNumber: string, reCaptchaToken: string): Workflow<CodeRequest> {
  const countryCode = (yield* select(profileOf))?.mobileNumberCountryCode ?? '';
  return yield* ownCall((userId) =>
    updateMobileNumberService(userId, { countryCode, mobileNumber, reCaptchaToken }),
  );
}

type Failed = (
  error?: string,
) => ReturnType<typeof Actions.changeEmailFailed | typeof Actions.changeMobileFailed>;

/**
 * Has a code sent to the new e-mail address or number, and opens the page that takes it. Whoever looks at another page by
 * then comes back to the form, and gets a new code.
 */
function* requestCode(request: Workflow<CodeRequest>, route: 'email' | 'mobile', failed: Failed): Workflow {
  const form = sendingForm(route === 'email' ? 'change_email' : 'change_mobile_number');
  const answer = codeRequest(yield* request);
  if (!answer.ok) {
    yield* put(failed(form.refusal(answer)));
    return;
  }
  yield* put(Actions.changeValid(answer.data.data.requestId));
  if (form.isInFront()) navigate('OTPProfileScreen', { route });
}

/** Has another code sent. Only the page below has room for a refusal, so a message tells of it. */
function* requestCodeAgain(request: Workflow<CodeRequest>, failed: Failed): Workflow {
  const answer = codeRequest(yield* request);
  if (answer.ok) {
    yield* put(Actions.changeValid(answer.data.data.requestId));
  } else {
    yield* put(failed(serverMessage(answer)));
    flashFailure(answer);
  }
}

const requestChangeEmailSaga = ({ email }: Of<'changeEmailRequest'>) =>
  requestCode(sendEmailCode(email), 'email', Actions.changeEmailFailed);

const requestChangeMobileSaga = ({ mobileNumber, reCaptchaToken }: Of<'changeMobileRequest'>) =>
  requestCode(sendMobileCode(mobileNumber, reCaptchaToken), 'mobile', Actions.changeMobileFailed);

function* resendEmailOtp(): Workflow {
  const { newEmail } = yield* select(editProfileStateSelector);
  if (newEmail) yield* requestCodeAgain(sendEmailCode(newEmail), Actions.changeEmailFailed);
}

function* resendMobileOtp({ reCaptchaToken }: Of<'resendMobileOtp'>): Workflow {
  const { newMobile } = yield* select(editProfileStateSelector);
  if (newMobile) {
    yield* requestCodeAgain(sendMobileCode(newMobile, reCaptchaToken), Actions.changeMobileFailed);
  }
}

/** Confirms a change with its code. The page of the code has no room for a refusal, so a message tells of it. */
const confirmBy = (service: typeof confirmUpdatedEmailService) =>
  function* confirmChange({ otp }: { otp: string }): Workflow {
    const form = sendingForm('edit_profile');
    takeBackFailures();
    const { requestId } = yield* select(editProfileStateSelector);
    const answer = yield* renewedSession((userId) => service(userId, requestId ?? '', otp));
    if (!answer.ok) {
      yield* put(Actions.editProfileFailed(serverMessage(answer)));
      flashFailure(answer, form.headline());
      return;
    }
    yield* put(Actions.editProfileSuccess());
    form.finish('profile_saved', { base: 'EditProfileScreen' });
  };

const editFailed = (error: unknown) => Actions.editProfileFailed(errorText(error));

export const editProfileRootSagaWatcher = ownWatcher(
  on(Actions.changeProfilePicture, uploadPictureSaga, editFailed),
  on(Actions.editProfileRequest, updateProfileSaga, editFailed),
  on(Actions.changeEmailRequest, requestChangeEmailSaga, (error) =>
    Actions.changeEmailFailed(errorText(error)),
  ),
  on(Actions.changeMobileRequest, requestChangeMobileSaga, (error) =>
    Actions.changeMobileFailed(errorText(error)),
  ),
  on(Actions.resendEmailOtp, resendEmailOtp),
  on(Actions.resendMobileOtp, resendMobileOtp),
  on(Actions.changeEmailCode, confirmBy(confirmUpdatedEmailService), editFailed),
  on(Actions.changeMobileCode, confirmBy(confirmMobileNumberService), editFailed),
  on(Actions.checkUserName, checkUserNameSaga),
);
