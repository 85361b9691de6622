import { useEffect, useState } from 'react';

const tick = 1000;
const restartPause = 500;

/** Seconds until a code may be sent again. They are reckoned from the clock, so a sleep of the app shortens them too. */
export function useCountdownTimer(seconds?: number) {
  const duration = seconds || 60;
  const [time, setTime] = useState(duration);
  /** A new record starts the clock anew. */
  const [start, setStart] = useState({ pause: 0 });

  useEffect(() => {
    const startedAt = Date.now();
    let ticker: ReturnType<typeof setInterval> | undefined;
    const begin = setTimeout(() => {
      ticker = setInterval(() => {
        const left = duration - Math.floor((Date.now() - startedAt) / 1000);
        setTime(Math.max(left, 0));
        if (left <= 0) clearInterval(ticker);
      }, tick);
    }, start.pause);
    return () => {
      clearTimeout(begin);
      clearInterval(ticker);
    };
  }, [duration, start]);

  const restartTimer = () => {
    setTime(duration);
    setStart({ pause: restartPause });
  };
  return { time, restartTimer };
}
