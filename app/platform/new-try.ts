import { useEffect, useState } from 'react';
import { onConnection } from './network';

/** What a connection that has just come back needs before anything gets through, in milliseconds. */
const settling = 1000;
/** Phones call themselves connected in a lift, too. A picture that the server lacks is asked for no more than this. */
const pauses = [settling, 10_000, 60_000];

/**
 * For a picture that failed to load: a key that changes when it is time for a new try, and the way to report the failure.
 * That time is soon after each change of the connection, and a few times without one.
 */
export function useNewTry(): [key: number, failed: () => void] {
  const [{ tries, hasFailed }, change] = useState({ tries: 0, hasFailed: false });
  useEffect(() => {
    if (!hasFailed) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The first report comes at once, and tells nothing new.
    let pause: number | undefined = pauses[tries];
    const stop = onConnection((isConnected) => {
      clearTimeout(timer);
      if (isConnected && pause) {
        timer = setTimeout(() => change({ tries: tries + 1, hasFailed: false }), pause);
      }
      pause = settling;
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [tries, hasFailed]);
  return [tries, () => change({ tries, hasFailed: true })];
}
