import { GoogleSignin, isErrorWithCode, statusCodes } from '@react-native-google-signin/google-signin';
import { buildSettings } from './build-settings';
import type { GoogleIdentity } from './types';

const webClientId = buildSettings.GOOGLE_WEB_CLIENT;
if (webClientId) GoogleSignin.configure({ webClientId });

/** When the button is pressed twice, the second sign-in ends the first one. That is no failure. */
const wasReplaced = (error: unknown) => isErrorWithCode(error) && error.code === statusCodes.IN_PROGRESS;

/** Google Sign-In. */
export const googleSignIn = {
  /** Null when the user gives up. Throws when it fails. */
  async signIn(): Promise<GoogleIdentity | null> {
    // Without the id, the SDK crashes the app.
    if (!webClientId) throw new Error('This build has no Google client id');
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const answer = await GoogleSignin.signIn().catch((error: unknown) => {
      if (!wasReplaced(error)) throw error;
    });
    if (!answer?.data) return null;
    const { idToken, user } = answer.data;
    if (!idToken) throw new Error('Google gave no token');
    return { token: idToken, user };
  },
  signOut: async (): Promise<void> => void (await GoogleSignin.signOut()),
};
