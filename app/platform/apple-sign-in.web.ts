import { askProvider } from './sign-in-window.web';

export const appleSignIn = {
  isOffered: true,
  async signIn(): Promise<string | null> {
    return (await askProvider('apple'))?.token ?? null;
  },
};
