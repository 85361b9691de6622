import { reportError } from '#/platform/crash-reports';
import { keychain } from '#/platform/keychain';
import { keyValueStorage } from '#/platform/storage';

/** Keys whose values lie in the keychain, never in plain storage. */
const secureKeys = new Set(['accessToken', 'FBAccessToken']);
const storeOf = (key: string) => (secureKeys.has(key) ? keychain : keyValueStorage);

/** Runs a step of storage and reports its error instead of throwing it. The report names the key, never the value. */
async function guarded<T>(what: string, key: string, step: () => Promise<T>): Promise<T | null> {
  try {
    return await step();
  } catch (error) {
    // No message of the error goes along, since it can quote the stored text.
    reportError(
      new Error(`Storage: ${what} "${key}" failed (${error instanceof Error ? error.name : 'unknown'})`),
    );
    return null;
  }
}

/** Nobody waits for the keychain: it gives a new value at once, while the phone may take seconds to lock it away. */
async function change(what: string, key: string, step: () => Promise<void>) {
  const done = guarded(what, key, step);
  if (!secureKeys.has(key)) await done;
}

/** Stores `value` as JSON text. */
export const storageWrite = (key: string, value: unknown): Promise<void> =>
  change('writing', key, () => storeOf(key).write(key, JSON.stringify(value ?? null)));

/**
 * Stores a secret with the value that tells whose it is. The secret counts at once, but is locked away behind that value
 * only: a full phone refuses the value alone, and a restart would find the secret of one user beside the name of another.
 */
export async function storageWriteOwned(key: string, secret: unknown, ownerKey: string, owner: unknown) {
  const stored = keyValueStorage.keep(ownerKey, JSON.stringify(owner));
  void guarded('writing', key, () => keychain.write(key, JSON.stringify(secret), stored));
  await guarded('writing', ownerKey, () => stored);
}

/** The stored value; null when there is none or it cannot be read. */
export const storageRead = <T>(key: string): Promise<T | null> =>
  guarded('reading', key, async () => {
    const text = await storeOf(key).read(key);
    return text === null ? null : (JSON.parse(text) as T | null);
  });

export const storageDelete = (key: string): Promise<void> =>
  change('deleting', key, () => storeOf(key).remove(key));

/** Empties the key-value storage; the secure entries stay. */
export const wipeStorage = async (): Promise<void> => {
  await guarded('wiping', '*', () => keyValueStorage.clear());
};
