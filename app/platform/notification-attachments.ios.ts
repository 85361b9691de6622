import { File, Paths } from 'expo-file-system';
import { reportError } from './crash-reports';

/** iOS attaches only files of the device. A picture that can't be had must not keep the message back. */
export async function notificationAttachments(picture?: string) {
  if (!picture) return [];
  try {
    const { uri } = await File.downloadFileAsync(picture, Paths.cache, { idempotent: true });
    // The system fills an empty identifier in; the module refuses a missing one.
    return [{ identifier: '', url: uri, type: null }];
  } catch (error) {
    reportError(error, 'Notification picture');
    return [];
  }
}
