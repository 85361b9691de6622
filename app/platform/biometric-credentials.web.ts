import type { BiometricQuestion, Credentials } from './types';

/** Browsers have no store that a page may trust with a password: they keep it themselves, if the user wants that. */
export const biometricCredentials = {
  kind: async (): Promise<string | null> => null,
  write: async (_service: string, _credentials: Credentials): Promise<void> => undefined,
  read: async (_service: string, _question: BiometricQuestion): Promise<Credentials | null> => null,
};
