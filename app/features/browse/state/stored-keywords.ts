import { storageRead, storageWrite } from '#/core/base/storage';

const key = 'SearchKeywords';

/** Remembers on the device what was searched for, the newest last. */
export async function storeKeyword(keyword: string) {
  const stored = await storageRead<unknown>(key);
  await storageWrite(key, [...(Array.isArray(stored) ? stored : []), keyword]);
}
