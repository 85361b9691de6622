import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';

/**
 * What the entries hold, as long as the app runs. Every request reads the access token, and some phones need two seconds
 * for a reading, one after another. While a question for the user's finger hangs, they answer none at all.
 */
const entries = new Map<string, Promise<string | null>>();

function ask(service: string) {
  const reading = getGenericPassword({ service }).then((entry) => (entry ? entry.password : null));
  entries.set(service, reading);
  reading.catch(() => entries.get(service) === reading && entries.delete(service));
  return reading;
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Android removes an entry at once, even while an earlier writing still waits: changes have to take turns. */
export async function inTurn(change: () => Promise<unknown>): Promise<void> {
  const done = lastChange.then(change);
  lastChange = done.catch(() => undefined);
  await done;
}

const oldPhoneNeeds = 10_000;

/** Completes when the phone has stored all changes, or doesn't seem to do so any more. */
export const allStored = () =>
  Promise.race([lastChange, new Promise((resolve) => setTimeout(resolve, oldPhoneNeeds))]);

function change(service: string, secret: string | null, store: () => Promise<unknown>) {
  entries.set(service, Promise.resolve(secret));
  return inTurn(store);
}

/** Keeps secrets, each under the name of its service, and never asks for a face or finger. */
export const keychain = {
  async read(service: string): Promise<string | null> {
    const reading = entries.get(service) ?? ask(service);
    const secret = await reading;
    // Somebody may have signed in or out during the reading.
    return entries.get(service) === reading ? secret : keychain.read(service);
  },
  /** `read` gives the secret at once. This completes when the phone has stored it, which may never happen. */
  write: (service: string, secret: string) =>
    change(service, secret, () => setGenericPassword(service, secret, { service })),
  remove: (service: string) => change(service, null, () => resetGenericPassword({ service })),
};
