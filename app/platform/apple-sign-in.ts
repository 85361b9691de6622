import { Platform } from 'react-native';
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import type { AppleIdentity } from './types';

/** Sign in with Apple. */
export const appleSignIn = {
  isOffered: Platform.OS === 'ios',

  /** Null when the user gives up. Throws when it fails. */
  async signIn(): Promise<AppleIdentity | null> {
    try {
      const { identityToken, user, fullName, email } = await signInAsync({
        requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      });
      if (!identityToken) throw new Error('Apple gave no token');
      const contact = { firstName: fullName?.givenName, lastName: fullName?.familyName, email };
      return { token: identityToken, user, contact };
    } catch (error) {
      if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') return null;
      throw error;
    }
  },
};
