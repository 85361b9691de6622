import type { UploadOptions, UploadResult } from 'expo-file-system';
import { afterAbsence, watchAbsence } from './app-activity';
import { fileAt } from './media-form';

/**
 * Sends a file straight from the disk: a video wouldn't fit into memory. Completes with the server's answer, a refusal
 * too, and throws where none came. The phone itself gives up after a minute in which nothing moved.
 *
 * A phone breaks off what the app sends while its user looks at another one. It begins anew when the user is back, unless
 * the whole file had left by then: it may have arrived. `isRepeatable` says that a second copy does no harm.
 */
export async function sendFromDisk(
  uri: string,
  address: string,
  request: () => UploadOptions,
  isRepeatable = false,
): Promise<UploadResult> {
  const wasAway = watchAbsence();
  let hasLeft = false;
  const options = request();
  const task = fileAt(uri).createUploadTask(address, {
    ...options,
    // An iPhone's "background" session begins anew whenever a file takes longer than a minute.
    sessionType: 'foreground',
    onProgress({ bytesSent, totalBytes }) {
      // With any answer, the package reports once more that all has left, though a server may have refused half a file.
      if (task.state === 'completed') return;
      // Android's network library sends some requests again by itself when the answer got lost.
      if (hasLeft && bytesSent < totalBytes && !isRepeatable) task.cancel();
      hasLeft ||= bytesSent === totalBytes;
    },
  });
  const isBroken = () => wasAway() && (isRepeatable || !hasLeft) && !options.signal?.aborted;
  try {
    const answer = await task.uploadAsync();
    // A server that waited in vain for the rest refuses the file.
    if (answer.status < 400 || !isBroken()) return answer;
  } catch (error) {
    if (!isBroken()) throw error;
  }
  await afterAbsence();
  return sendFromDisk(uri, address, request, isRepeatable);
}
