import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { PickedMedia, ProfileChanges } from '#/core/records';

/** The body of an e-mail change; sending the code again posts it unchanged. */
export interface NewEmail {
  email: string;
}
/** A key of the namespace "validation" and the value that it names. */
export interface TakenName {
  text: string;
  value: string;
}

export interface EditProfileState {
  editLoading: boolean;
  errorMessage: string | null;
  /** Set while the display name that was checked last belongs to somebody else. */
  dublicateUserName: TakenName | null;
  newEmail: NewEmail | null;
  newMobile: string | null;
  /** The change that the next one-time code confirms. */
  requestId: string | null;
  changeEmailError: string | null;
  changeMobileError: string | null;
}

export const initialState: EditProfileState = {
  editLoading: false,
  errorMessage: null,
  dublicateUserName: null,
  newEmail: null,
  newMobile: null,
  requestId: null,
  changeEmailError: null,
  changeMobileError: null,
};

/** The server's text; a refusal may come without one. */
const failure = (error?: string) => ({ error });

export const { Creators: EditProfileActions, Types: EditProfileTypes } = createActions({
  editProfileRequest: (updatedValues: ProfileChanges) => ({ updatedValues }),
  editProfileSuccess: () => ({}),
  editProfileFailed: failure,
  changeEmailRequest: (email: NewEmail) => ({ email }),
  resendEmailOtp: () => ({}),
  changeEmailCode: (otp: string) => ({ otp }),
  changeEmailFailed: failure,
  changeMobileRequest: (mobileNumber: string, reCaptchaToken: string) => ({ mobileNumber, reCaptchaToken }),
  resendMobileOtp: (reCaptchaToken: string) => ({ reCaptchaToken }),
  changeMobileCode: (otp: string) => ({ otp }),
  changeMobileFailed: failure,
  changeValid: (requestId: string) => ({ requestId }),
  checkUserName: (username: string) => ({ username }),
  checkUserNameDone: (message: TakenName) => ({ message }),
  changeProfilePicture: (picture: PickedMedia) => ({ picture }),
});

const started = { editLoading: true, errorMessage: null, changeEmailError: null, changeMobileError: null };

export const editProfileReducer = createReducer(initialState, EditProfileActions, {
  editProfileRequest: () => ({ ...started, newEmail: null, newMobile: null }),
  editProfileSuccess: () => ({ editLoading: false }),
  editProfileFailed: (_, { error }) => ({ editLoading: false, errorMessage: error ?? null }),
  changeEmailRequest: (_, { email }) => ({ ...started, newEmail: email, newMobile: null }),
  changeEmailCode: () => started,
  changeEmailFailed: (_, { error }) => ({ editLoading: false, changeEmailError: error ?? null }),
  changeMobileRequest: (_, { mobileNumber }) => ({ ...started, newEmail: null, newMobile: mobileNumber }),
  changeMobileCode: () => started,
  changeMobileFailed: (_, { error }) => ({ editLoading: false, changeMobileError: error ?? null }),
  changeValid: (_, { requestId }) => ({ editLoading: false, requestId }),
  checkUserName: () => ({ dublicateUserName: null }),
  checkUserNameDone: (_, { message }) => ({ dublicateUserName: message }),
});
