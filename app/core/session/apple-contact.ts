import { storageDelete, storageRead, storageWrite } from '#/core/base/storage';
import type { Id, UserProfileRecord } from '#/core/records';
import type { AppleIdentity } from '#/platform/types';
import { isSetUp } from './account-setup';

const key = 'appleContact';

interface KeptContact extends Pick<AppleIdentity, 'contact'> {
  /** Apple's own id of the user. */
  appleUser: string;
  /** The user's id here, once there is an account. */
  userId?: Id;
}

const read = () => storageRead<KeptContact>(key);

/**
 * Keeps name and address of whoever signs in with Apple, for the account set-up. Apple tells them only when a user first
 * agrees, and refuses apps that ask for them again. The sign-up may end before the set-up, and go on another day.
 */
export async function keepAppleContact({ user, contact }: AppleIdentity) {
  if (Object.values(contact).some(Boolean)) await storageWrite(key, { appleUser: user, contact });
  else if ((await read())?.appleUser !== user) await storageDelete(key);
}

/** Whoever has just signed in with Apple has this account. A complete one needs nothing that was kept. */
export async function claimAppleContact(user: UserProfileRecord) {
  const kept = await read();
  if (!kept) return;
  if (isSetUp(user)) await storageDelete(key);
  else await storageWrite(key, { ...kept, userId: user.id });
}

/** What Apple has told of the signed-in user, as long as the account lacks it. */
export async function readAppleContact() {
  const kept = await read();
  return kept?.userId && kept.userId === (await storageRead<Id>('userId')) ? kept.contact : null;
}

/** The signed-in user's account has now what the set-up asks for, or is closed. */
export async function forgetAppleContact() {
  if (await readAppleContact()) await storageDelete(key);
}
