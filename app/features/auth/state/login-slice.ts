import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { SocialProvider, SocialUserInfo } from './oauth-slice';

/** How the screen of a login was opened, which decides how far to go back from it. */
export interface LoginOrigin {
  /** My Account opened the login screen. */
  myAccountLogin?: boolean;
  /** My Account opened the sign-up screen. */
  myAccountSignup?: boolean;
  /** The login screen, itself opened by My Account, opened the sign-up screen. */
  fromLoginScreen?: boolean;
}

export interface LoginState {
  loginIsLoading: boolean;
  skipLogin: boolean;
  missingFields: string[] | null;
  /** A key of the "validation" dictionary, or the server's text. */
  loginErrorMessage: string | null;
  /** How the last attempt signs in. It outlives the login: a sign-out leaves the provider too. */
  provider: 'server' | SocialProvider;
}

export const initialState: LoginState = {
  loginIsLoading: false,
  skipLogin: false,
  missingFields: null,
  loginErrorMessage: null,
  provider: 'server',
};

const credentials = (loginField: string, password: string, params?: boolean) => ({
  loginField,
  password,
  params,
});
const socialToken = (token: string, param?: LoginOrigin | null) => ({ token, param });

export const { Creators: LoginActions, Types: LoginTypes } = createActions({
  requestLogin: credentials,
  /** The name comes from the credential store: a mobile number has its dial code already. */
  requestBioLogin: credentials,
  googleLogin: (token: string, userInfo: SocialUserInfo, param?: LoginOrigin | null) => ({
    token,
    userInfo,
    param,
  }),
  facebookLogin: socialToken,
  appleLogin: socialToken,
  loginSetup: (missingFields: string[]) => ({ missingFields }),
  loginSuccess: () => ({}),
  skip: () => ({}),
  loginFail: (errorMessage?: string) => ({ errorMessage }),
  clearLoader: () => ({}),
  // The sign-up forms share this type: leaving one of them clears both.
  clearErrorMessage: () => ({}),
});

const attempt = (provider: LoginState['provider']) => () => ({
  loginIsLoading: true,
  loginErrorMessage: null,
  provider,
});

export const loginReducer = createReducer(initialState, LoginActions, {
  requestLogin: attempt('server'),
  requestBioLogin: attempt('server'),
  googleLogin: attempt('google'),
  facebookLogin: attempt('facebook'),
  appleLogin: attempt('apple'),
  loginSetup: (_, { missingFields }) => ({ loginIsLoading: false, missingFields }),
  loginSuccess: () => ({ loginIsLoading: false, missingFields: null, loginErrorMessage: null }),
  skip: () => ({ skipLogin: true }),
  loginFail: (_, { errorMessage }) => ({ loginIsLoading: false, loginErrorMessage: errorMessage ?? null }),
  clearLoader: () => ({ loginIsLoading: false }),
  clearErrorMessage: () => ({ loginIsLoading: false, loginErrorMessage: null }),
});
