import { Linking } from 'react-native';
import { untilOpenerIsKnown } from './app-activity';

/** Links: those with which other apps open this one, and those that this one opens. */
export const addresses = {
  async initial() {
    await untilOpenerIsKnown();
    return (await Linking.getInitialURL()) ?? null;
  },
  onOpened(listener: (address: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: (address: string) => Linking.canOpenURL(address),
  open: async (address: string) => void (await Linking.openURL(address)),
};
