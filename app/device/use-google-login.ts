import { useDispatch } from 'react-redux';
import { LoginActions, type LoginOrigin } from '#/features/auth/state/login-slice';
import { googleSignIn } from '#/platform/google-sign-in';
import { tellFailedSignIn } from './tell-failed-sign-in';

export function useGoogleLogin() {
  const dispatch = useDispatch();
  const googleSignOut = () => googleSignIn.signOut().catch(() => undefined);
  return {
    async onGoogleSignIn(param: LoginOrigin | null = null) {
      // Google would sign the last user in again without asking, whoever holds the phone now.
      await googleSignOut();
      const identity = await tellFailedSignIn(googleSignIn.signIn());
      if (identity) dispatch(LoginActions.googleLogin(identity.token, identity.user, param));
    },
    googleSignOut,
  };
}
