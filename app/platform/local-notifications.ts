import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  DEFAULT_ACTION_IDENTIFIER,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  type Notification,
} from 'expo-notifications';
import { AppState } from 'react-native';
import { reportError } from './crash-reports';
import { notificationAttachments } from './notification-attachments';
import type { LocalNotification } from './types';

/** The system also reports push messages to these listeners. `push-messages.ts` handles them. */
const isPush = ({ request: { trigger } }: Notification) =>
  !!trigger && 'type' in trigger && trigger.type === 'push';

setNotificationHandler({
  async handleNotification(notification) {
    const shown = !isPush(notification);
    return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: false };
  },
  handleError: (_, error) => reportError(error, 'Notification display'),
});

/**
 * How long the app must have been away for its coming back to count, and how long after that a press counts as its
 * cause. On Android each press takes the app to the back for a moment.
 */
const moment = 1000;
// The start of the app counts as coming back.
let left = 0;
let returned = Date.now();
AppState.addEventListener('change', (state) => {
  // An iPhone is also active again after a question or a look at its messages, which is no coming back.
  if (state === 'active' && returned === Infinity) returned = Date.now();
  else if (state === 'background' && returned !== Infinity) {
    left = Date.now();
    returned = Infinity;
  }
});
function hasJustReturned() {
  const now = Date.now();
  const until = Math.min(returned, now);
  return until - left > moment && now - until < moment;
}

export const localNotifications = {
  /** Makes a channel of high importance. Push messages that Android shows itself need it, too: `firebase.json` names it. */
  async makeChannel(id: string) {
    await setNotificationChannelAsync(id, { name: id, importance: AndroidImportance.HIGH });
  },
  /** Shows a notification on a channel, which is made where it is missing. */
  async display(channelId: string, { title, body, data, picture }: LocalNotification) {
    await localNotifications.makeChannel(channelId);
    const attachments = await notificationAttachments(picture);
    await scheduleNotificationAsync({ content: { title, body, data, attachments }, trigger: { channelId } });
  },
  /** Reports presses while the app is in front. A press that brings the app back does nothing more. */
  onPress(listener: (data: Record<string, unknown>) => void) {
    const subscription = addNotificationResponseReceivedListener(({ actionIdentifier, notification }) => {
      if (actionIdentifier !== DEFAULT_ACTION_IDENTIFIER || isPush(notification) || hasJustReturned()) return;
      listener(notification.request.content.data ?? {});
    });
    return () => subscription.remove();
  },
};
