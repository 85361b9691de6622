import { Platform } from 'react-native';

let lastPick: Promise<unknown> = Promise.resolve();
let pickedAt = 0;
let endPick = () => {};

/**
 * Notes that the user is picking a file. An iPhone shows its picker above the sheet that has opened it. If the sheet went
 * first, only the picker would vanish, and the emptied sheet would cover the app for good.
 */
export function notePicking(pick: Promise<unknown>) {
  if (Platform.OS !== 'ios') return;
  pickedAt = Date.now();
  lastPick = Promise.race([pick, new Promise<void>((resolve) => (endPick = resolve))]);
}

/**
 * Notes that the user has touched the app. No picker covers it then, even if the picker has never told of its end. The
 * second half of the tap that has opened the picker doesn't count.
 */
export function noteTouch() {
  if (Date.now() - pickedAt > 1000) endPick();
}

/** Lets whatever would take a sheet away wait until the user has picked. */
export const afterPicking = () => lastPick;
