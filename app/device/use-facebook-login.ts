import { useDispatch } from 'react-redux';
import { storageRead, storageWrite } from '#/core/base/storage';
import { LoginActions, type LoginOrigin } from '#/features/auth/state/login-slice';
import { facebookSignIn } from '#/platform/facebook-sign-in';
import { tellFailedSignIn } from './tell-failed-sign-in';
import { usePermissions } from './use-permissions';

const tokenKey = 'FBAccessToken';

export function useFacebookLogin() {
  const dispatch = useDispatch();
  const { trackingPermissionCheck } = usePermissions();
  return {
    async onFacebookLogin(param: LoginOrigin | null = null) {
      const mayTrack = (await trackingPermissionCheck()) === 'granted';
      const token = await tellFailedSignIn(facebookSignIn.signIn(mayTrack));
      if (!token) {
        if (__DEV__) console.log('User cancelled the login process');
        return;
      }
      await storageWrite(tokenKey, token);
      dispatch(LoginActions.facebookLogin(token, param));
    },
    /** Facebook keeps the login where the permissions can't be taken back, as after one without tracking. */
    async onFacebookLogout() {
      const token = await storageRead<string>(tokenKey);
      if (token) await facebookSignIn.signOut(token).catch(() => undefined);
    },
  };
}
