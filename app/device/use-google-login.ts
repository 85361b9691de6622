import { useDispatch } from 'react-redux';
import { LoginActions, type LoginOrigin } from '#/features/auth/state/login-slice';
import { googleSignIn } from '#/platform/google-sign-in';
import { tellFailedSignIn } from './tell-failed-sign-in';

export function useGoogleLogin() {
  const dispatch = useDispatch();
  return {
    async onGoogleSignIn(param: LoginOrigin | null = null) {
      const identity = await tellFailedSignIn(googleSignIn.signIn());
      if (identity) dispatch(LoginActions.googleLogin(identity.token, identity.user, param));
    },
    googleSignOut: googleSignIn.signOut,
  };
}
