import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * What a full phone has refused to store or to remove, as long as the app runs. Whoever logs in there would otherwise count
 * as a guest, since only the storage knows the user's id.
 */
const refused = new Map<string, string | null>();

async function change(key: string, text: string | null, store: () => Promise<void>) {
  try {
    await store();
    refused.delete(key);
  } catch (error) {
    refused.set(key, text);
    throw error;
  }
}

/** Texts under text keys, private to the app. In a browser this is localStorage. */
export const keyValueStorage = {
  async read(key: string) {
    const text = refused.get(key);
    return text === undefined ? AsyncStorage.getItem(key) : text;
  },
  write: (key: string, text: string) => change(key, text, () => AsyncStorage.setItem(key, text)),
  /**
   * As `write`, for what the phone may hold already: a full one refuses even that, though nothing is lacking. It is asked
   * first, since an iPhone also reads out what it has just refused to store.
   */
  keep: (key: string, text: string) =>
    change(key, text, async () => {
      const [held, stored] = await Promise.allSettled([
        AsyncStorage.getItem(key),
        AsyncStorage.setItem(key, text),
      ]);
      if (stored.status === 'fulfilled') return;
      const isHeld = held.status === 'fulfilled' && held.value === text && refused.get(key) !== text;
      if (!isHeld) throw stored.reason;
    }),
  remove: (key: string) => change(key, null, () => AsyncStorage.removeItem(key)),
  async clear() {
    await AsyncStorage.clear();
    refused.clear();
  },
};
