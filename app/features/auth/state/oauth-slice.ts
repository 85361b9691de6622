import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';

export type SocialProvider = 'google' | 'facebook' | 'apple';
/** Google's own record of the user. It is handed on as it came. */
export type SocialUserInfo = Record<string, unknown>;

/** A social sign-in that found no account, while the user creates one. */
export interface OAuthState {
  provider: SocialProvider | null;
  token: string | null;
  userInfo: SocialUserInfo | null;
  mobileNumber: string | null;
  otpRequestId: string | null;
  socialOtpLoader: boolean;
}

export const initialState: OAuthState = {
  provider: null,
  token: null,
  userInfo: null,
  mobileNumber: null,
  otpRequestId: null,
  socialOtpLoader: false,
};

export const { Creators: OAuthRegisterActions, Types: OAuthRegisterTypes } = createActions({
  oauthInfo: (provider: SocialProvider, token: string, userInfo?: SocialUserInfo | null) => ({
    provider,
    token,
    userInfo,
  }),
  oauthMobile: (mobileNumber: string, reCaptchaToken: string) => ({ mobileNumber, reCaptchaToken }),
  // Sign-up by mobile number shares this type and names its id otherwise: each flow's request empties the other's id.
  otpRequestId: (otpRequestId?: string) => ({ otpRequestId }),
  oauthSendOtp: (otp: string) => ({ otp }),
  oauthResendOtp: (reCaptchaToken: string) => ({ reCaptchaToken }),
  oauthLoaderClear: () => ({}),
});

export const OAuthReducer = createReducer(initialState, OAuthRegisterActions, {
  oauthInfo: (_, { provider, token, userInfo }) => ({ provider, token, userInfo: userInfo ?? null }),
  oauthMobile: (_, { mobileNumber }) => ({ socialOtpLoader: true, mobileNumber }),
  otpRequestId: (_, { otpRequestId }) => ({ otpRequestId: otpRequestId ?? null }),
  oauthSendOtp: () => ({ socialOtpLoader: true }),
  oauthLoaderClear: () => ({ socialOtpLoader: false }),
});
