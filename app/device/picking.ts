import { Platform } from 'react-native';

let lastPick: Promise<unknown> = Promise.resolve();

/**
 * Notes that the user is picking a file. An iPhone shows its picker above the sheet that has opened it. If the sheet went
 * first, only the picker would vanish, and the emptied sheet would cover the app for good.
 */
export function notePicking(pick: Promise<unknown>) {
  if (Platform.OS === 'ios') lastPick = pick;
}

/** Lets a link wait until the user has picked. */
export const afterPicking = () => lastPick;
