import {
  ACCESS_CONTROL,
  ACCESSIBLE,
  getGenericPassword,
  getSupportedBiometryType,
  setGenericPassword,
  STORAGE_TYPE,
} from 'react-native-keychain';
import { afterLastChange } from './keychain';
import type { BiometricQuestion, Credentials } from './types';

/** One pair of name and password for each service, which only the user's face or finger opens. */
export const biometricCredentials = {
  /** The name of the device's biometry, as "FaceID" or "Fingerprint"; null without any. */
  kind: async (): Promise<string | null> => getSupportedBiometryType(),

  write: (service: string, { username, password }: Credentials) =>
    afterLastChange(() =>
      setGenericPassword(username, password, {
        service,
        accessControl: ACCESS_CONTROL.BIOMETRY_ANY,
        accessible: ACCESSIBLE.WHEN_PASSCODE_SET_THIS_DEVICE_ONLY,
        // Android's default would ask for the finger when it writes, too. This one asks only when it reads, and fails on
        // a device without biometry, where the default would store the password unguarded.
        storage: STORAGE_TYPE.RSA,
      }),
    ),

  /** Throws when the user declines. */
  async read(service: string, authenticationPrompt: BiometricQuestion): Promise<Credentials | null> {
    const entry = await getGenericPassword({
      service,
      accessControl: ACCESS_CONTROL.BIOMETRY_ANY,
      authenticationPrompt,
    });
    return entry ? { username: entry.username, password: entry.password } : null;
  },
};
