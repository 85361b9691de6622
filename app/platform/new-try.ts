import { useEffect, useState } from 'react';
import { onConnection } from './network';

/**
 * For what loads by itself and has failed: a key that changes as soon as the connection is back, and the way to report a
 * failure. A failure while the phone is connected waits for the next time, or what the server lacks would load in circles.
 */
export function useNewTry(): [key: number, failed: () => void] {
  const [tries, setTries] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    if (!hasFailed) return undefined;
    let wasConnected = true;
    return onConnection((isConnected) => {
      if (isConnected && !wasConnected) {
        setHasFailed(false);
        setTries((count) => count + 1);
      }
      wasConnected = isConnected;
    });
  }, [hasFailed]);
  return [tries, () => setHasFailed(true)];
}
