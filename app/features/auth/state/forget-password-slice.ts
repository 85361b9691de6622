import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';

export interface ForgetPasswordState {
  isLoading: boolean;
  /** A key of the "validation" dictionary, or the server's text. */
  errorMessage: string | null;
  /** Whom the last code was sent to: an e-mail address, or a mobile number behind its dial code. */
  identity: string | null;
}

export const initialState: ForgetPasswordState = { isLoading: false, errorMessage: null, identity: null };

export const { Creators: ForgetPasswordActions, Types: ForgetPasswordTypes } = createActions({
  requestNewPassword: (identity: string, reCaptchaToken: string) => ({ identity, reCaptchaToken }),
  requestNewPasswordSuccess: (identity: string) => ({ identity }),
  requestNewPasswordFail: (error?: string) => ({ error }),
  changePassword: (otp: string, newPassword: string, identity?: string) => ({ otp, newPassword, identity }),
  // The profile's change of a password shares these two types.
  changePasswordSuccess: () => ({}),
  changePasswordFail: (error?: string) => ({ error }),
  errorMessageClear: () => ({}),
  resendButton: (reCaptchaToken: string) => ({ reCaptchaToken }),
});

const begin = () => ({ isLoading: true, errorMessage: null });
const fail = (_: ForgetPasswordState, { error }: { error?: string }) => ({
  isLoading: false,
  errorMessage: error ?? null,
});

export const forgetPasswordReducer = createReducer(initialState, ForgetPasswordActions, {
  requestNewPassword: begin,
  requestNewPasswordSuccess: (_, { identity }) => ({ isLoading: false, identity }),
  requestNewPasswordFail: fail,
  changePassword: begin,
  changePasswordSuccess: () => ({ isLoading: false }),
  changePasswordFail: fail,
  errorMessageClear: () => ({ errorMessage: null }),
});
