import { useDispatch } from 'react-redux';
import { LoginActions, type LoginOrigin } from '#/features/auth/state/login-slice';
import { googleSignIn } from '#/platform/google-sign-in';

export function useGoogleLogin() {
  const dispatch = useDispatch();
  const googleSignOut = () => googleSignIn.signOut().catch(() => undefined);
  return {
    /** A user who gives up, or a phone without Google's services, changes nothing on the screen. */
    async onGoogleSignIn(param: LoginOrigin | null = null) {
      // Google would sign the last user in again without asking, whoever holds the phone now.
      await googleSignOut();
      const identity = await googleSignIn.signIn().catch(() => null);
      if (identity) dispatch(LoginActions.googleLogin(identity.token, identity.user, param));
    },
    googleSignOut,
  };
}
