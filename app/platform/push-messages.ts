import {
  getInitialNotification,
  getMessaging,
  onMessage,
  onNotificationOpenedApp,
} from '@react-native-firebase/messaging';
import { untilOpenerIsKnown } from './app-activity';
import { requestNotificationPermission } from './notification-permission';
import type { PushMessage } from './types';

/** The message whose tap started the app. iOS reports it a second time, as if it had brought the app back. */
let first: PushMessage | null = null;

export const pushMessages = {
  /** Asks the user, unless they have answered already. */
  requestPermission: async () => (await requestNotificationPermission()) === 'granted',
  /** Messages that arrive while the app is in front; the system shows the others. */
  onForeground: (listener: (message: PushMessage) => void) => onMessage(getMessaging(), listener),
  /** A tap on a message that brought the app back to the front. */
  onOpened: (listener: (message: PushMessage) => void) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      if (first && message.messageId === first.messageId) return;
      // Takes it away from those that may have opened the app. Who leaves by Android's back button and taps another message
      // would otherwise come to the page of this one.
      void getInitialNotification(getMessaging());
      listener(message);
    }),
  async initial() {
    await untilOpenerIsKnown();
    first = await getInitialNotification(getMessaging());
    return first;
  },
};
