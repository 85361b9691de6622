import { reloadAppAsync } from 'expo';
import { allStored } from './keychain';
import { keyValueStorage } from './storage';

const key = 'restarted';

/** Loads the app anew from its entry point. The keychain would forget a login that it still stores. */
export const restartApp = () => {
  const reload = () => void reloadAppAsync();
  void allStored()
    .then(() => keyValueStorage.write(key, 'true'))
    .then(reload, reload);
};

/**
 * Whether the app has just restarted itself. The phone then still reports the link that first opened the app. Where the
 * system has ended the app instead, Android's activity forgets that link (`native/sources.ts`).
 */
export async function takeRestart() {
  const isRestart = (await keyValueStorage.read(key)) !== null;
  if (isRestart) await keyValueStorage.remove(key);
  return isRestart;
}
