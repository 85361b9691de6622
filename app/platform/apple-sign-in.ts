import { Platform } from 'react-native';
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';

/** Sign in with Apple. */
export const appleSignIn = {
  isOffered: Platform.OS === 'ios',

  /** Gives the identity token, or null when Apple no longer confirms it. Throws when the user gives up. */
  async signIn(): Promise<string | null> {
    const { identityToken, user } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
    });
    if (!identityToken) return null;
    const state = await getCredentialStateAsync(user);
    return state === AppleAuthenticationCredentialState.AUTHORIZED ? identityToken : null;
  },
};
