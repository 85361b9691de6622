import { fileAt } from './media-form';
import { sendFromDisk } from './send-from-disk';

/** What the storage said. Without a connection it says nothing. */
export interface StorageAnswer {
  status?: number;
  /** When it said that, by its own clock. */
  date?: string | null;
}

/**
 * Sends a file of this phone with a PUT. `sign` makes the headers of each try, since a signature is good for a few minutes
 * only. A file that isn't there any more throws.
 */
export async function sendFile(
  uri: string,
  address: string,
  sign: () => Record<string, string>,
): Promise<StorageAnswer> {
  if (!fileAt(uri).exists) throw new Error('The file to send is gone');
  try {
    const request = () => ({ httpMethod: 'PUT', headers: sign() }) as const;
    const { status, headers } = await sendFromDisk(uri, address, request, true);
    // Android writes the names of headers small, iPhones as the server does.
    return { status, date: headers.date ?? headers.Date };
  } catch {
    return {};
  }
}
