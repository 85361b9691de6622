import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';

/**
 * What the entries hold, as long as the app runs. Every request reads the access token, and some phones need two seconds
 * for a reading, one after another. While a question for the user's finger hangs, they answer none at all.
 */
const entries = new Map<string, Promise<string | null>>();

const wait = (time: number) => new Promise((wake) => setTimeout(wake, time));
const oldPhoneNeeds = 10_000;

async function noAnswer(): Promise<never> {
  await wait(oldPhoneNeeds);
  throw new Error('The keychain does not answer');
}

/**
 * Shortly after it was switched on or unlocked, a phone can refuse to open an entry that it has, or not answer. The app
 * would take its user for a guest then, and delete the token for good. So it asks again after these pauses, while all
 * requests wait.
 */
const pauses = [1000, 3000];

async function open(service: string, [pause, ...others] = pauses): Promise<string | null> {
  try {
    const entry = await Promise.race([getGenericPassword({ service }), noAnswer()]);
    return entry ? entry.password : null;
  } catch (error) {
    if (pause === undefined) throw error;
  }
  await wait(pause);
  return open(service, others);
}

/**
 * What the phone refuses to the end counts as missing while the app runs. Otherwise each request would wait anew, and the
 * sign-out after a start without a token could come upon the old token, and take it for that of a new login.
 */
function ask(service: string) {
  const reading = open(service);
  entries.set(service, reading);
  reading.catch(() => entries.get(service) === reading && entries.set(service, Promise.resolve(null)));
  return reading;
}

let lastChange: Promise<unknown> = Promise.resolve();
const longestChange = 30_000;

/**
 * Android removes an entry at once, even while an earlier writing still waits: changes have to take turns. One that the
 * phone never finishes gives way to the next.
 */
export async function afterLastChange(change: () => Promise<unknown>): Promise<void> {
  const before = lastChange;
  const done = before.then(change);
  lastChange = before.then(() => Promise.race([done.catch(() => undefined), wait(longestChange)]));
  await done;
}

/** Completes when the phone has stored all changes, or doesn't seem to do so any more. */
export const allStored = () => Promise.race([lastChange, wait(oldPhoneNeeds)]);

function change(service: string, secret: string | null, store: () => Promise<unknown>) {
  entries.set(service, Promise.resolve(secret));
  return afterLastChange(store);
}

/** Keeps secrets, each under the name of its service, and never asks for a face or finger. */
export const keychain = {
  async read(service: string): Promise<string | null> {
    const reading = entries.get(service) ?? ask(service);
    const secret = await reading;
    // Somebody may have signed in or out during the reading.
    return entries.get(service) === reading ? secret : keychain.read(service);
  },
  /**
   * `read` gives the secret at once. This completes when the phone has stored it, which may never happen. It stores the
   * secret only after what it has to follow; if that fails, the secret is forgotten with the app.
   */
  write: (service: string, secret: string, first?: Promise<void>) =>
    change(service, secret, async () => {
      await first;
      await setGenericPassword(service, secret, { service });
    }),
  remove: (service: string) => change(service, null, () => resetGenericPassword({ service })),
};
