import type { MediaFile } from './media-file';

/** A multipart body with one part named "file" for each picked photo or video. */
export async function mediaForm(files: MediaFile[]): Promise<FormData> {
  const form = new FormData();
  // React Native reads the file behind `uri` itself while it sends; its types only know the browser's Blob.
  for (const { uri, type, name } of files) form.append('file', { uri, type, name } as unknown as Blob);
  return form;
}
