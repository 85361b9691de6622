import { askProvider } from './sign-in-window.web';
import type { GoogleIdentity } from './types';

export const googleSignIn = {
  async signIn(): Promise<GoogleIdentity | null> {
    const answer = await askProvider('google');
    return answer && { token: answer.token, user: answer.user ?? {} };
  },
  signOut: async (): Promise<unknown> => undefined,
};
