import { useDispatch } from 'react-redux';
import { LoginActions, type LoginOrigin } from '#/features/auth/state/login-slice';
import { appleSignIn } from '#/platform/apple-sign-in';
import { tellFailedSignIn } from './tell-failed-sign-in';

export function useAppleLogin() {
  const dispatch = useDispatch();
  return {
    async onAppleButtonPress(param: LoginOrigin | null = null) {
      const token = await tellFailedSignIn(appleSignIn.signIn());
      if (token) dispatch(LoginActions.appleLogin(token, param));
    },
  };
}
