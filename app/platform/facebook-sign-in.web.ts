import { askProvider } from './sign-in-window.web';

export const facebookSignIn = {
  async signIn(_mayTrack: boolean): Promise<string | null> {
    return (await askProvider('facebook'))?.token ?? null;
  },
  signOut: async (_accessToken: string): Promise<void> => undefined,
};
