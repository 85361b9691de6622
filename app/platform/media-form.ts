import { File } from 'expo-file-system';
import type { MediaFile } from './media-file';

/**
 * The file at an address. Pickers also give bare paths, and "file:" with any number of slashes. They encode nothing, so
 * that a name like "sofa #1.jpg" would end at its "#".
 */
export const fileAt = (uri: string) =>
  new File(uri.replace(/^(file:)?\/+/, 'file:///').replace(/[#?]|%(?![\dA-F]{2})/gi, encodeURIComponent));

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
