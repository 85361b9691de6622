import { Platform } from 'react-native';
import {
  AccessToken,
  AuthenticationToken,
  GraphRequest,
  GraphRequestManager,
  LoginManager,
} from 'react-native-fbsdk-next';
import { buildSettings } from './build-settings';

/** Facebook Login. */
export const facebookSignIn = {
  /** The token that proves who the user is; null when the user gives up. Throws when it fails. */
  async signIn(mayTrack: boolean): Promise<string | null> {
    // Without the id, the SDK crashes the app.
    if (!buildSettings.FACEBOOK_APP_ID) throw new Error('This build has no Facebook app id');
    // Facebook refuses everybody else until the last user has been logged out.
    LoginManager.logOut();
    const permissions = ['public_profile', 'email'];
    const { isCancelled } = await LoginManager.logInWithPermissions(
      permissions,
      mayTrack ? 'enabled' : 'limited',
    );
    if (isCancelled) return null;
    // Without the user's consent to tracking, an iPhone gets a token that proves who the user is and opens nothing of
    // the account.
    const token =
      Platform.OS === 'ios' && !mayTrack
        ? (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken
        : (await AccessToken.getCurrentAccessToken())?.accessToken;
    if (!token) throw new Error('Facebook gave no token');
    return token;
  },

  /** Takes back what the user allowed the app to see, then logs out. */
  signOut: (accessToken: string): Promise<void> =>
    new Promise((resolve, reject) => {
      const revoke = new GraphRequest('me/permissions/', { httpMethod: 'DELETE', accessToken }, (error) => {
        if (error) {
          reject(new Error('Facebook kept the permissions'));
          return;
        }
        LoginManager.logOut();
        resolve();
      });
      new GraphRequestManager().addRequest(revoke).start();
    }),
};
