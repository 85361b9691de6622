import { reloadAppAsync } from 'expo';

/** Loads the app anew from its entry point. */
export const restartApp = () => {
  void reloadAppAsync();
};
