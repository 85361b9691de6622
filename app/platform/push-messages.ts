import {
  AuthorizationStatus,
  getInitialNotification,
  getMessaging,
  onMessage,
  onNotificationOpenedApp,
  requestPermission,
} from '@react-native-firebase/messaging';

/** What the app reads of a push message. */
export interface PushMessage {
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
}

export const pushMessages = {
  /** Asks where the user has not answered yet. */
  async requestPermission() {
    const status = await requestPermission(getMessaging());
    return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;
  },
  /** Messages that arrive while the app is in front; the system shows the others. */
  onForeground: (listener: (message: PushMessage) => void) => onMessage(getMessaging(), listener),
  /** A tap on a message that brought the app back to the front. */
  onOpened: (listener: (message: PushMessage) => void) => onNotificationOpenedApp(getMessaging(), listener),
  /** The message whose tap started the app. */
  initial: (): Promise<PushMessage | null> => getInitialNotification(getMessaging()),
};
