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

  /** Gives the identity token; null when the user gives up. Throws when it fails. */
  async signIn(): Promise<string | null> {
    try {
      const { identityToken, user } = await signInAsync({
        requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      });
      const state = await getCredentialStateAsync(user);
      if (state !== AppleAuthenticationCredentialState.AUTHORIZED)
        throw new Error('Apple doesn’t confirm it');
      return identityToken;
    } catch (error) {
      if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') return null;
      throw error;
    }
  },
};
