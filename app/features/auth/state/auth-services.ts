import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Wrapped } from '#/core/http/response';
import type { AuthResponse, Id } from '#/core/records';
import { languageQuery } from '#/core/services/list-query';
import type { SocialProvider, SocialUserInfo } from './oauth-slice';

/** Every way into an account. Buyers and sellers share one realm; the back office has its own. */
const userRealm = 'user';
const inLanguage = () => ({ query: languageQuery() });

export interface LoginBody {
  realm?: string;
  /** A mobile number behind the digits of its dial code. It wins over an e-mail address. */
  username?: string;
  email?: string;
  password: string;
}
export interface SocialLogin {
  provider: SocialProvider;
  token: string;
  userInfo?: SocialUserInfo | null;
  realm?: string;
}
export interface SocialRegistration {
  otpSocialRequestId: string | null;
  socialToken: string | null;
  socialProvider: SocialProvider | null;
  socialUserInfo?: SocialUserInfo | null;
  realm?: string;
}
/** A number in local form, and the digits of its dial code. */
export interface MobileNumber {
  countryCode?: string;
  mobileNumber: string | null;
}

export const loginService = ({ realm = userRealm, username, email, password }: LoginBody) =>
  api.post<AuthResponse>(
    'api/Users/login',
    username ? { realm, username, password } : { realm, email, password },
    inLanguage(),
  );

export const oauthService = ({ provider, token, userInfo, realm = userRealm }: SocialLogin) =>
  api.post<AuthResponse>(
    'api/Users/oauth-login',
    { realm, provider, token, userInfo: userInfo ?? undefined },
    inLanguage(),
  );

export const oauthRegisterService = ({ realm = userRealm, ...social }: SocialRegistration) =>
  api.post<AuthResponse>('api/Users/oauth-register', {
    realm,
    provider: social.socialProvider,
    token: social.socialToken,
    otpRequestId: social.otpSocialRequestId,
    userInfo: social.socialUserInfo ?? undefined,
  });

export const sendOTPService = (body: MobileNumber & { reCaptchaToken: string }) =>
  api.post<Wrapped<{ otpRequestId: string }>>('api/Users/send-otp', body, inLanguage());

export const verifyOTPService = (body: { otpRequestId: string | null; otp: string }) =>
  api.post('api/Users/verify-otp', body, inLanguage());

/** `status` is true when the number has an account; `message` says so to the user. */
export const checkingMobileService = (body: MobileNumber) =>
  api.post<{ status?: boolean; message?: string }>('api/Users/check-mobile', body, inLanguage());

export const registerOTP = (body: { otpRequestId: string | null; password: string | null }) =>
  api.post<AuthResponse>('api/Users/register-via-otp-request', body);

export const onBoardingProfileService = (
  userId: Id,
  body: { firstName: string; lastName: string; email: string },
) => api.patch<AuthResponse>(path`api/Users/${userId}/onBoarding`, body, inLanguage());

/** `identity` is an e-mail address, or a mobile number behind the digits of its dial code. */
export const requestNewPasswordService = (body: { identity: string | null; reCaptchaToken: string }) =>
  api.post('api/Users/request-reset-password', { realm: userRealm, ...body });

export const confirmNewPassword = (body: { password: string; identity: string | null; otp: string }) =>
  api.post('api/Users/reset-password', { realm: userRealm, ...body }, inLanguage());

export const changePasswordService = (userId: Id, body: { password: string; newPassword: string }) =>
  api.post<Wrapped<AuthResponse>>(path`api/Users/${userId}/change-account-password`, body, inLanguage());
