import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';

/**
 * Keeps secrets, each under the name of its service. It never asks for a face or finger, since every request reads the
 * access token.
 */
export const keychain = {
  read: async (service: string) => {
    const entry = await getGenericPassword({ service });
    return entry ? entry.password : null;
  },
  write: async (service: string, secret: string) => {
    await setGenericPassword(service, secret, { service });
  },
  remove: async (service: string) => {
    await resetGenericPassword({ service });
  },
};
