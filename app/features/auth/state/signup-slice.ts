import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';

export interface SignupState {
  signupIsLoading: boolean;
  signupErrorMessage: string | null;
  otpRequestId: string | null;
  /** In local form: the dial code goes out apart from it. */
  mobileNumber: string | null;
  /** Needed for the registration, after the number is confirmed. It is only kept in memory. */
  password: string | null;
  dublicateErrorMessage: string | null;
  otpErrorMessage: string | null;
  checkMobileLoader: boolean;
  setupLoader: boolean;
}

export const initalState: SignupState = {
  signupIsLoading: false,
  signupErrorMessage: null,
  otpRequestId: null,
  mobileNumber: null,
  password: null,
  dublicateErrorMessage: null,
  otpErrorMessage: null,
  checkMobileLoader: false,
  setupLoader: false,
};

type Refusal = string | null | undefined;

export const { Creators: SignupActions, Types: SignupTypes } = createActions({
  credentials: (mobileNumber: string, password: string, reCaptchaToken: string) => ({
    mobileNumber,
    password,
    reCaptchaToken,
  }),
  // Social sign-up shares this type and names its id otherwise: each flow's request empties the other's id.
  otpRequestId: (otpId?: string) => ({ otpId }),
  otpRequest: (otp: string) => ({ otp }),
  otpSuccess: () => ({}),
  otpFail: (errorMessage: Refusal) => ({ errorMessage }),
  registerSuccess: () => ({}),
  signupFail: (errorMessage: Refusal) => ({ errorMessage }),
  checkMobileNumber: (countryCode: string | undefined, mobileNumber: string) => ({
    countryCode,
    mobileNumber,
  }),
  mobileCheckupSuccess: () => ({}),
  mobileCheckupFail: (errorMessage: Refusal) => ({ errorMessage }),
  resendOtp: (reCaptchaToken: string) => ({ reCaptchaToken }),
  clearOtpMessage: () => ({}),
  // The login form's slice shares this type: leaving either form clears both.
  clearErrorMessage: () => ({}),
  completeSignup: (firstName: string, lastName: string, email: string) => ({ firstName, lastName, email }),
  fillupDataSignup: (firstName: string, lastName: string) => ({ firstName, lastName }),
  completeSignupSuccess: () => ({}),
});

const noErrors = { signupErrorMessage: null, dublicateErrorMessage: null, otpErrorMessage: null };
const saving = { ...noErrors, setupLoader: true, signupIsLoading: false, checkMobileLoader: false };

export const signupReducer = createReducer(initalState, SignupActions, {
  credentials: (_, { mobileNumber, password }) => ({
    signupIsLoading: true,
    signupErrorMessage: null,
    mobileNumber,
    password,
  }),
  otpRequestId: (_, { otpId }) => ({ otpRequestId: otpId ?? null, signupIsLoading: false }),
  otpRequest: () => ({ ...noErrors, signupIsLoading: true, checkMobileLoader: false }),
  otpFail: (_, { errorMessage }) => ({ signupIsLoading: false, otpErrorMessage: errorMessage ?? null }),
  // From here on, the access token speaks for the user.
  registerSuccess: () => ({ signupIsLoading: false, password: null }),
  signupFail: (_, { errorMessage }) => ({
    signupIsLoading: false,
    setupLoader: false,
    signupErrorMessage: errorMessage ?? null,
  }),
  checkMobileNumber: () => ({ checkMobileLoader: true, dublicateErrorMessage: null }),
  mobileCheckupSuccess: () => ({ checkMobileLoader: false, dublicateErrorMessage: null }),
  mobileCheckupFail: (_, { errorMessage }) => ({
    checkMobileLoader: false,
    dublicateErrorMessage: errorMessage ?? null,
  }),
  clearOtpMessage: () => ({ otpErrorMessage: null }),
  clearErrorMessage: () => ({ dublicateErrorMessage: null, signupErrorMessage: null }),
  completeSignup: () => saving,
  fillupDataSignup: () => saving,
  completeSignupSuccess: () => ({ ...saving, setupLoader: false }),
});
