import type { MediaFile } from './media-file';
import { mediaForm } from './media-form.web';

/** A browser keeps picked files on the disk by itself. */
export const formFromDisk =
  (file: MediaFile, texts: Record<string, string>) =>
  async (address: string, request: RequestInit): Promise<Response> => {
    const body = await mediaForm([file]);
    for (const [field, text] of Object.entries(texts)) body.append(field, text);
    return fetch(address, { ...request, body });
  };
