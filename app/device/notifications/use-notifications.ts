import { useEffect } from 'react';
import { Config } from '#/core/base/config';
import { openLink } from '#/core/navigation/open-link';
import { reportError } from '#/platform/crash-reports';
import { localNotifications } from '#/platform/local-notifications';
import type { LocalNotification, PushMessage } from '#/platform/types';

/** What marketing tools send as text in `message_data`, in place of the message's own parts. */
interface MessageData {
  title?: string;
  message?: string;
  custom?: { value?: string }[];
}

function notificationOf({ notification, data = {} }: PushMessage): LocalNotification {
  if (data.message_data) {
    const { title, message, custom } = JSON.parse(String(data.message_data)) as MessageData;
    const link = custom?.[0]?.value;
    return { title, body: message, data: link ? { link } : {} };
  }
  const { image } = (data.fcm_options ?? {}) as { image?: string };
  return { title: notification?.title, body: notification?.body, data, picture: image };
}

/** Shows a push message that arrives while the app is in front, which the system leaves to the app. */
async function handleOnMessage(message: PushMessage) {
  try {
    await localNotifications.display(Config.VARKO_NOTIFICATION_CHANNEL, notificationOf(message));
  } catch (error) {
    reportError(error, 'Push message');
  }
}

/**
 * A press opens the notification's link. A dismissed notification stays unread in the notification centre, since a push
 * message does not say which entry of the centre it belongs to.
 */
export function useNotifications() {
  useEffect(
    () => void localNotifications.makeChannel(Config.VARKO_NOTIFICATION_CHANNEL).catch(reportError),
    [],
  );
  useEffect(
    () => localNotifications.onPress(({ link }) => void openLink(typeof link === 'string' ? link : null)),
    [],
  );
  return { handleOnMessage };
}
