import { useDispatch } from 'react-redux';
import { keepAppleContact } from '#/core/session/apple-contact';
import { LoginActions, type LoginOrigin } from '#/features/auth/state/login-slice';
import { appleSignIn } from '#/platform/apple-sign-in';
import { tellFailedSignIn } from './tell-failed-sign-in';

export function useAppleLogin() {
  const dispatch = useDispatch();
  return {
    async onAppleButtonPress(param: LoginOrigin | null = null) {
      const identity = await tellFailedSignIn(appleSignIn.signIn());
      if (!identity) return;
      await keepAppleContact(identity);
      dispatch(LoginActions.appleLogin(identity.token, param));
    },
  };
}
