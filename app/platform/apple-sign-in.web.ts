import { askProvider } from './sign-in-window.web';
import type { AppleIdentity } from './types';

export const appleSignIn = {
  isOffered: true,
  async signIn(): Promise<AppleIdentity | null> {
    const answer = await askProvider('apple');
    if (!answer) return null;
    const { givenName, familyName, email } = (answer.user ?? {}) as Record<string, string | undefined>;
    const contact = { firstName: givenName, lastName: familyName, email };
    return { token: answer.token, user: email ?? answer.token, contact };
  },
};
