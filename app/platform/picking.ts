import { Platform } from 'react-native';

let lastPick: Promise<unknown> = Promise.resolve();
let pickedAt = 0;
let endPick = () => {};

/**
 * Notes that the user is picking a file. An iPhone shows its picker above the sheet that has opened it. If the sheet went
 * first, only the picker would vanish, and the emptied sheet would cover the app for good.
 */
export function notePicking(pick: Promise<unknown>) {
  pickedAt = Date.now();
  if (Platform.OS !== 'ios') return;
  lastPick = Promise.race([pick, new Promise<void>((resolve) => (endPick = resolve))]);
}

/**
 * Notes that the user has touched the app. No picker covers it then, even if the picker has never told of its end. The
 * second half of the tap that has opened the picker doesn't count.
 */
export function noteTouch() {
  if (Date.now() - pickedAt > 1000) endPick();
}

/** Whether the user has picked a file, or begun to, since the app was started. */
export const hasPicked = () => pickedAt > 0;

/** Lets whatever would take a sheet away wait until the user has picked. */
export const afterPicking = () => lastPick;
