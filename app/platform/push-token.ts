import { deleteToken, getMessaging, getToken } from '@react-native-firebase/messaging';

/** The last deletion of the token, until Google has answered it. */
let deletion: Promise<unknown> | undefined;
const longestDeletion = 40_000;

/**
 * The token under which push messages reach this device; none where messaging is not set up. Firebase hands out the old
 * token until its deletion is through, so that comes first, unless it never ends.
 */
export async function readPushToken(): Promise<string | null> {
  await deletion;
  return getToken(getMessaging());
}

export function deletePushToken(): Promise<void> {
  const deleted = deleteToken(getMessaging());
  deletion = Promise.race([
    deleted.catch(() => undefined),
    new Promise((resolve) => setTimeout(resolve, longestDeletion)),
  ]);
  return deleted;
}
