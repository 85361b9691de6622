import { Platform } from 'react-native';
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
  type AppleAuthenticationCredential,
} from 'expo-apple-authentication';
import { keyValueStorage } from './storage';

const contactKey = 'appleContact';

/**
 * Apple tells name and address only when a user first agrees, and refuses apps that ask for them again. The sign-up may end
 * before it needs them, and go on another day.
 */
async function keepContact({ user, fullName, email }: AppleAuthenticationCredential) {
  if (email) {
    const contact = { user, firstName: fullName?.givenName, lastName: fullName?.familyName, email };
    await keyValueStorage.write(contactKey, JSON.stringify(contact));
    return;
  }
  const kept = await keyValueStorage.read(contactKey);
  if (kept && (JSON.parse(kept) as { user: string }).user !== user) await keyValueStorage.remove(contactKey);
}

/** Sign in with Apple. */
export const appleSignIn = {
  isOffered: Platform.OS === 'ios',

  /** Gives the identity token; null when the user gives up. Throws when it fails. */
  async signIn(): Promise<string | null> {
    try {
      const credential = await signInAsync({
        requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      });
      await keepContact(credential).catch(() => undefined);
      const state = await getCredentialStateAsync(credential.user);
      if (state !== AppleAuthenticationCredentialState.AUTHORIZED)
        throw new Error('Apple doesn’t confirm it');
      return credential.identityToken;
    } catch (error) {
      if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') return null;
      throw error;
    }
  },
};
