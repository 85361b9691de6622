import WebEngage from 'react-native-webengage';
import { NativeModules } from 'react-native';

// Without its licence the SDK is not linked into the build, and every call would throw.
const client = NativeModules.webengageBridge ? new WebEngage() : null;

/** The user's profile at the marketing service. */
export const marketingProfile = {
  logout: () => client?.user.logout(),
};
