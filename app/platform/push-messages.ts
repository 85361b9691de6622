import {
  getInitialNotification,
  getMessaging,
  onMessage,
  onNotificationOpenedApp,
} from '@react-native-firebase/messaging';
import { IosAuthorizationStatus, requestPermissionsAsync } from 'expo-notifications';

/** What the app reads of a push message. */
export interface PushMessage {
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
}

export const pushMessages = {
  /** Asks where the user has not answered yet. */
  async requestPermission() {
    // Firebase's own question never shows on Android.
    const { granted, ios } = await requestPermissionsAsync();
    return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
  },
  /** Messages that arrive while the app is in front; the system shows the others. */
  onForeground: (listener: (message: PushMessage) => void) => onMessage(getMessaging(), listener),
  /** A tap on a message that brought the app back to the front. */
  onOpened: (listener: (message: PushMessage) => void) => onNotificationOpenedApp(getMessaging(), listener),
  /** The message whose tap started the app. */
  initial: (): Promise<PushMessage | null> => getInitialNotification(getMessaging()),
};
