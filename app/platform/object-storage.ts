import BlobUtil from 'react-native-blob-util';

/** The picker gives bare paths too, and "file:" with any number of slashes. */
export const pathOf = (uri: string) => uri.replace(/^(file:)?\/+/, '/');

/**
 * Sends a file of this phone with a PUT, straight from the disk: a video wouldn't fit into memory. Completes with
 * whether it was taken; a file that isn't there any more throws.
 */
export async function sendFile(uri: string, address: string, headers: Record<string, string>) {
  const path = pathOf(uri);
  if (!(await BlobUtil.fs.exists(path))) throw new Error('The file to send is gone');
  try {
    const { status } = (await BlobUtil.fetch('PUT', address, headers, BlobUtil.wrap(path))).info();
    return status >= 200 && status < 300;
  } catch {
    // No connection, or one that broke off.
    return false;
  }
}
