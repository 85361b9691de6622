import { GoogleSignin, isErrorWithCode, statusCodes } from '@react-native-google-signin/google-signin';
import { buildSettings } from './build-settings';
import type { GoogleIdentity } from './types';

const webClientId = buildSettings.GOOGLE_WEB_CLIENT;
if (webClientId) GoogleSignin.configure({ webClientId });

const longestSignOut = 3000;

/** When the button is pressed twice, the second sign-in ends the first one. That is no failure. */
const wasReplaced = (error: unknown) => isErrorWithCode(error) && error.code === statusCodes.IN_PROGRESS;

/** Google Sign-In. */
export const googleSignIn = {
  /** Null when the user gives up. Throws when it fails. */
  async signIn(): Promise<GoogleIdentity | null> {
    // Without the id, the SDK crashes the app.
    if (!webClientId) throw new Error('This build has no Google client id');
    // Where Google's services are missing, switched off or too old, a window of theirs says so. All that follows would wait
    // for them without end.
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    // Google would sign the last user in again without asking, whoever holds the phone now.
    await Promise.race([googleSignIn.signOut(), new Promise((wake) => setTimeout(wake, longestSignOut))]);
    const answer = await GoogleSignin.signIn().catch((error: unknown) => {
      if (!wasReplaced(error)) throw error;
    });
    if (!answer?.data) return null;
    const { idToken, user } = answer.data;
    if (!idToken) throw new Error('Google gave no token');
    return { token: idToken, user };
  },
  /** Without Google's services, this never ends. */
  signOut: (): Promise<unknown> => GoogleSignin.signOut().catch(() => undefined),
};
