import { AppState, Platform } from 'react-native';
import { onConnection } from './network';

/** Waits until the app is active, which it isn't while the system shows a question of its own. */
export const untilActive = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const changes = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      changes.remove();
      resolve();
    });
  });

/**
 * Waits until the phone knows which link or push message has opened the app. Android can draw the running app anew, and until
 * that is in front, it would name what opened the app the time before.
 */
export const untilOpenerIsKnown = async () => {
  if (Platform.OS === 'android') await untilActive();
};

/** When the user has come back from another app. While they are there, that is yet to come. */
let backAt = AppState.currentState === 'background' ? Infinity : -Infinity;
AppState.addEventListener('change', (state) => {
  if (state === 'background') backAt = Infinity;
  else if (state === 'active' && backAt === Infinity) backAt = Date.now();
});

/** How long an iPhone still tries to send over connections that have ended while the app was in the back. */
const oldConnections = 1000;

/**
 * Begins to watch over something that is sent. The returned function tells whether the phone may have broken it off: a few
 * seconds after its user has gone to another app, nothing gets through any more.
 */
export function watchAbsence() {
  const begun = Date.now();
  return () => backAt + oldConnections > begun;
}

/** Waits until the user is back from another app, and what the app sends gets through again. */
export async function afterAbsence() {
  await untilActive();
  backAt = Math.min(backAt, Date.now());
  await new Promise((resolve) => setTimeout(resolve, backAt + oldConnections - Date.now()));
}

/**
 * Calls `renew` each time that the user comes back to the app after so many milliseconds elsewhere: as soon as what the app
 * asks for gets through again. If the connection comes later than the user, it is called once more then. A look at the
 * phone's notifications is no absence.
 */
export function onReturn(atLeast: number, renew: () => void) {
  /** When the user has left what still shows. Infinity means that it has been renewed since. */
  let leftAt = AppState.currentState === 'background' ? Date.now() : Infinity;
  /** Since when the app isn't active. An iPhone can stop it before it hears that it is in the back. */
  let stillSince = Infinity;
  const hasBeenLong = () => Date.now() - leftAt >= atLeast;
  let isOnline = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const renewSoon = () => {
    clearTimeout(timer);
    if (!hasBeenLong()) return;
    timer = setTimeout(() => {
      // Some phones call themselves offline for long after an absence, and aren't. So it is tried in any case.
      if (isOnline) leftAt = Infinity;
      renew();
    }, oldConnections);
  };
  const changes = AppState.addEventListener('change', (state) => {
    clearTimeout(timer);
    stillSince = state === 'active' ? Infinity : Math.min(stillSince, Date.now());
    if (state === 'background') leftAt = Math.min(leftAt, stillSince);
    if (state !== 'active') return;
    if (!hasBeenLong()) leftAt = Infinity;
    renewSoon();
  });
  const stopWatching = onConnection((isConnected) => {
    const isBack = isConnected && !isOnline;
    isOnline = isConnected;
    if (isBack && AppState.currentState === 'active') renewSoon();
  });
  return () => {
    clearTimeout(timer);
    changes.remove();
    stopWatching();
  };
}
