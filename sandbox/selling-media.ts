import type { Id } from '#/core/records';
import type { Call } from './call';
import type { Upload } from './marketplace';
import { newId } from './marketplace';
import { unprocessable } from './refusals';
import { storedObject } from './storage';

type FileType = 'image' | 'video' | 'video-thumb';

/** The kind of a picture by its first bytes: the object storage doesn't know it. */
function typeOf({ data }: Pick<Upload, 'data'>) {
  if (data.subarray(0, 4).toString('latin1') === '\x89PNG') return 'image/png';
  return data.subarray(8, 12).toString('latin1') === 'WEBP' ? 'image/webp' : 'image/jpeg';
}

/**
 * Takes a file over from the object storage, where the app has left it for this item, and returns its address in the
 * shop. A photo keeps its number, from which the app numbers the next ones.
 */
export function takeOver(call: Call, owner: { id: Id }, address: unknown, filetype: FileType): string {
  const [key, object] = storedObject(call.market, String(address)) ?? [];
  if (!key || object?.metadata.id !== owner.id || object.metadata.filetype !== filetype) {
    throw unprocessable(
      'A file has not arrived. Please send it again.',
      'لم يصل أحد الملفات. يرجى إرساله مجدداً.',
    );
  }
  const type = filetype === 'video' ? 'video/mp4' : typeOf(object);
  const [, number = '0'] = /_(\d+)\.\w+$/.exec(key) ?? [];
  const name = `${newId()}_${number}.${type.split('/')[1]}`;
  call.market.uploads.set(name, { type, data: object.data });
  return `/media/${name}`;
}
