import BlobUtil from 'react-native-blob-util';
import type { MediaFile } from './media-file';
import { pathOf } from './object-storage';

/**
 * Sends a form with a file of this phone and some texts, straight from the disk: a video wouldn't fit into memory. What
 * it returns takes the place of `fetch`.
 */
export const formFromDisk =
  ({ uri, type, name }: MediaFile, texts: Record<string, string>) =>
  async (address: string, { method = 'POST', headers }: RequestInit): Promise<Response> => {
    const parts = [
      { name: 'file', filename: name, type, data: BlobUtil.wrap(pathOf(uri)) },
      ...Object.entries(texts).map(([field, data]) => ({ name: field, data })),
    ];
    const sentHeaders = {
      ...(headers as Record<string, string>),
      'Content-Type': 'multipart/form-data',
    };
    const answer = await BlobUtil.fetch(method as 'POST', address, sentHeaders, parts);
    // An answer without a body may not even have an empty text.
    return new Response((await answer.text()) || null, { status: answer.info().status });
  };
