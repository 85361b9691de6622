import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { buildSettings } from './build-settings';
import type { GoogleIdentity } from './types';

const webClientId = buildSettings.GOOGLE_WEB_CLIENT;
if (webClientId) GoogleSignin.configure({ webClientId });

/** Google Sign-In. */
export const googleSignIn = {
  /** Null when the user gives up. */
  async signIn(): Promise<GoogleIdentity | null> {
    // Without the id, the SDK crashes the app.
    if (!webClientId) throw new Error('This build has no Google client id');
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const { data } = await GoogleSignin.signIn();
    return data?.idToken ? { token: data.idToken, user: data.user } : null;
  },
  signOut: async (): Promise<void> => void (await GoogleSignin.signOut()),
};
