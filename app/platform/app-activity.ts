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

/**
 * When the user has come back from another app. While they are there, that is yet to come. A start is no return, though an
 * iPhone begins each one in the back: no old connection is in the way, and a second try would only keep its user waiting.
 */
let backAt = -Infinity;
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

/** After a look at another app, somebody may have written, or bought what shows. A shorter one is no absence. */
export const shortAbsence = 10_000;

/**
 * Calls `renew` when the user comes back to the app, once they have been elsewhere for so many milliseconds: as soon as what
 * the app asks for gets through again. Shorter absences add up, as some people look in every half an hour; the time in the
 * app doesn't count, as whoever works there would lose their place. If the connection comes later than the user, it is called
 * once more then.
 */
export function onReturn(atLeast: number, renew: () => void) {
  let isInBack = AppState.currentState === 'background';
  /** Since when the app isn't active. An iPhone can stop it before it hears that it is in the back. */
  let stillSince = isInBack ? Date.now() : Infinity;
  /** For how long the user has been elsewhere since what shows was renewed. */
  let timeAway = 0;
  let isOnline = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const renewSoon = () => {
    clearTimeout(timer);
    if (timeAway < atLeast) return;
    timer = setTimeout(() => {
      // Some phones call themselves offline for long after an absence, and aren't. So it is tried in any case.
      if (isOnline) timeAway = 0;
      renew();
    }, oldConnections);
  };
  const changes = AppState.addEventListener('change', (state) => {
    clearTimeout(timer);
    if (state !== 'active') {
      stillSince = Math.min(stillSince, Date.now());
      isInBack ||= state === 'background';
      return;
    }
    const absence = Date.now() - stillSince;
    if (isInBack && absence >= shortAbsence) timeAway += absence;
    isInBack = false;
    stillSince = Infinity;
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
