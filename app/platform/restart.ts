import { reloadAppAsync } from 'expo';
import { keyValueStorage } from './storage';

const key = 'restarted';

/** Loads the app anew from its entry point. */
export const restartApp = () => {
  const reload = () => void reloadAppAsync();
  void keyValueStorage.write(key, 'true').then(reload, reload);
};

/** Whether the app has just restarted itself. The phone then still reports the link that first opened the app. */
export async function takeRestart() {
  const isRestart = (await keyValueStorage.read(key)) !== null;
  if (isRestart) await keyValueStorage.remove(key);
  return isRestart;
}
