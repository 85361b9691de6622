import { phoneRegExp } from '#/core/base/patterns';
import { attempt, call, detached, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { explainToForm } from '#/core/explain-failure';
import { isUnknown, type ApiResponse } from '#/core/http/response';
import { isInFront } from '#/core/navigation/in-front';
import { navigate, navigateBack } from '#/core/navigation/navigation-service';
import type { AuthResponse } from '#/core/records';
import { claimAppleContact } from '#/core/session/apple-contact';
import { RootScreenActions } from '#/core/session/root-slice';
import { HomeActions } from '#/features/browse/state/home-slice';
import { analytics } from '#/platform/analytics';
import { sessionRecording } from '#/platform/session-recording';
import { loginService, oauthService } from './auth-services';
import { encryptedWrite } from './credential-store';
import { dialledCountrySelector } from './dial-code-selectors';
import { loginStateSelector } from './login-selectors';
import { LoginActions, type LoginOrigin } from './login-slice';
import { OAuthRegisterActions, type SocialProvider, type SocialUserInfo } from './oauth-slice';
import { sessionAnswer, storeSession } from './session-steps';

type PasswordLogin = Pick<ReturnType<typeof LoginActions.requestLogin>, 'loginField' | 'password' | 'params'>;
type SocialLogin = { token: string; userInfo?: SocialUserInfo; param?: LoginOrigin | null };

/**
 * Signs the user in whose session is stored. Chat, selling and the seller's items show the login in the place of their
 * own screens, and bring those back by themselves as soon as there is a user.
 */
function* handOver({ user, accessToken }: AuthResponse, method: string): Workflow {
  yield* put(RootScreenActions.signIn(user, accessToken));
  yield* put(LoginActions.loginSuccess());
  yield* put(HomeActions.homeRatedOrderGetRequest());
  yield* attempt('Login event', () => analytics.event('login', { method }));
}

const isAtLogin = () => isInFront('Login', 'Signup');

/** Goes back to the screen that led to the login, unless the login has given way to another screen by itself. */
function leaveLogin(screens = 1) {
  for (let left = screens; left > 0 && isAtLogin(); left--) navigateBack();
}

/** The login screen that My Account opened can lie below the sign-up screen, and is no longer needed either. */
const screensToLeave = ({ myAccountLogin, myAccountSignup, fromLoginScreen }: LoginOrigin) =>
  fromLoginScreen && !myAccountLogin && !myAccountSignup ? 2 : 1;

/** Tells of a refusal, and completes with what is left for the form to show. Whoever leaves the form ends its loader. */
function* explain(answer: ApiResponse): Workflow<string | undefined> {
  const { loginIsLoading } = yield* select(loginStateSelector);
  return explainToForm(answer, loginIsLoading);
}

function* loginSaga({ loginField, password, params }: PasswordLogin): Workflow {
  const { dialCode = '' } = yield* select(dialledCountrySelector);
  const isMobile = phoneRegExp.test(loginField);
  const name = isMobile ? dialCode + loginField : loginField;
  const body = isMobile ? { username: name, password } : { email: name, password };
  const answer = sessionAnswer(yield* call(loginService, body));
  if (!answer.ok) {
    const message = yield* explain(answer);
    yield* put(LoginActions.loginFail(message === 'login failed' ? 'login_failed' : message));
    return;
  }
  const { user } = answer.data;
  yield* call(storeSession, answer.data);
  // Old phones need ten seconds to make a key for this.
  yield* detached('Login for biometry', () => encryptedWrite({ username: name, password }));
  yield* attempt('Session recording', () => sessionRecording.identify(user.id, user.displayName));
  yield* call(handOver, answer.data, 'varko_server');
  if (params) yield* call(leaveLogin);
}

/** Replays a kept login. A mobile number has its dial code there already. */
function* bioLoginSaga({ loginField, password, params }: PasswordLogin): Workflow {
  const isMobile = phoneRegExp.test(loginField);
  const body = isMobile ? { username: loginField, password } : { email: loginField, password };
  const answer = sessionAnswer(yield* call(loginService, body));
  if (!answer.ok) {
    yield* put(LoginActions.loginFail(yield* explain(answer)));
    return;
  }
  yield* call(storeSession, answer.data);
  yield* call(handOver, answer.data, 'varko_server');
  if (params) yield* call(leaveLogin);
}

const socialLoginSaga = (provider: SocialProvider) =>
  function* ({ token, userInfo, param }: SocialLogin): Workflow {
    const answer = sessionAnswer(yield* call(oauthService, { provider, token, userInfo }));
    if (answer.ok) {
      yield* call(storeSession, answer.data);
      if (provider === 'apple') yield* call(claimAppleContact, answer.data.user);
      yield* call(handOver, answer.data, `${provider}_login`);
      yield* call(leaveLogin, screensToLeave(param ?? {}));
    } else if (isUnknown(answer)) {
      // Nobody has signed up with this identity yet.
      yield* put(OAuthRegisterActions.oauthInfo(provider, token, userInfo));
      yield* put(LoginActions.clearLoader());
      if (isAtLogin()) navigate('OAuth');
    } else {
      yield* put(LoginActions.loginFail(yield* explain(answer)));
    }
  };

const endAttempt = (error: unknown) => LoginActions.loginFail(errorText(error));

export const loginRootWacher = watcher(
  on(LoginActions.requestLogin, loginSaga, endAttempt),
  on(LoginActions.requestBioLogin, bioLoginSaga, endAttempt),
  on(LoginActions.googleLogin, socialLoginSaga('google'), endAttempt),
  on(LoginActions.facebookLogin, socialLoginSaga('facebook'), endAttempt),
  on(LoginActions.appleLogin, socialLoginSaga('apple'), endAttempt),
);
