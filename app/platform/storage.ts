import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts under text keys, private to the app. In a browser this is localStorage. */
export const keyValueStorage = {
  read: (key: string) => AsyncStorage.getItem(key),
  write: (key: string, text: string) => AsyncStorage.setItem(key, text),
  remove: (key: string) => AsyncStorage.removeItem(key),
  clear: () => AsyncStorage.clear(),
};
