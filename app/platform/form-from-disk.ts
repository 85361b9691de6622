import { UploadType } from 'expo-file-system';
import type { MediaFile } from './media-file';
import { sendFromDisk } from './send-from-disk';

/** Sends a form with a file of this phone and some texts. What it returns takes the place of `fetch`. */
export const formFromDisk =
  ({ uri, type }: MediaFile, texts: Record<string, string>) =>
  async (address: string, { method, headers, signal }: RequestInit): Promise<Response> => {
    const { body, status } = await sendFromDisk(uri, address, () => ({
      httpMethod: method as 'POST',
      headers: headers as Record<string, string>,
      signal: signal ?? undefined,
      uploadType: UploadType.MULTIPART,
      fieldName: 'file',
      mimeType: type,
      parameters: texts,
    }));
    return new Response(body || null, { status });
  };
