import { File } from 'expo-file-system';
import type { MediaFile } from './media-file';

/**
 * The address of a file. Pickers also give bare paths, and "file:" with any number of slashes. They encode nothing, so
 * that a name like "sofa #1.jpg" would end at its "#", and Android takes no address with brackets.
 */
export const fileAddress = (uri: string) =>
  uri.replace(
    /^(?:file:)?\/+([^]*)/,
    (_, path: string) => `file:///${path.replace(/[^%/]+|%(?![\dA-F]{2})/gi, encodeURIComponent)}`,
  );

export const fileAt = (uri: string) => new File(fileAddress(uri));

/** A multipart body with one part named "file" for each picked photo or video. */
export async function mediaForm(files: MediaFile[]): Promise<FormData> {
  const form = new FormData();
  for (const { uri, type, name } of files) {
    // Expo's fetch takes a part with `bytes`, which it reads while it sends. It refuses React Native's own { uri }.
    const part = { type, name, bytes: async () => new Uint8Array(await fileAt(uri).arrayBuffer()) };
    form.append('file', part as unknown as Blob);
  }
  return form;
}
