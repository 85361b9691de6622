import type { BiometricQuestion, Credentials } from './types';

/**
 * A page has no safe place for a password, so browsers get no biometric login. They offer to remember passwords
 * themselves.
 */
export const biometricCredentials = {
  kind: async (): Promise<string | null> => null,
  write: async (_service: string, _credentials: Credentials): Promise<void> => undefined,
  read: async (_service: string, _question: BiometricQuestion): Promise<Credentials | null> => null,
};
