import { File, Paths } from 'expo-file-system';
import { reportError } from './crash-reports';

/**
 * iOS only attaches files of the device, so the picture is downloaded first. Where that fails, the message shows
 * without it.
 */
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
