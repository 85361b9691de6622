import { useDispatch } from 'react-redux';
import { LoginActions, type LoginOrigin } from '#/features/auth/state/login-slice';
import { googleSignIn } from '#/platform/google-sign-in';

export function useGoogleLogin() {
  const dispatch = useDispatch();
  return {
    /** A user who gives up, or a phone without Google's services, changes nothing on the screen. */
    async onGoogleSignIn(param: LoginOrigin | null = null) {
      const identity = await googleSignIn.signIn().catch(() => null);
      if (identity) dispatch(LoginActions.googleLogin(identity.token, identity.user, param));
    },
    googleSignOut: () => googleSignIn.signOut().catch(() => undefined),
  };
}
