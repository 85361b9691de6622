import type { NotificationContentAttachmentIos } from 'expo-notifications';

/** Only iOS shows attachments. */
export const notificationAttachments = async (
  _picture?: string,
): Promise<NotificationContentAttachmentIos[]> => [];
