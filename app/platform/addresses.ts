import { Linking } from 'react-native';

/** Addresses that other apps hand to this one, and that this one hands to the system. */
export const addresses = {
  initial: () => Linking.getInitialURL(),
  onOpened(listener: (address: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: (address: string) => Linking.canOpenURL(address),
  open: async (address: string) => void (await Linking.openURL(address)),
};
