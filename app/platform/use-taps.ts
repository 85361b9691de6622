import { useEffect, useRef } from 'react';

const secondTapWithin = 250;

/** Tells a tap from a double tap. `onTap` runs once the time for a second tap is over. */
export function useTaps(onTap: (() => void) | undefined, onDoubleTap: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const wait = (then?: () => void) => {
    timer.current = setTimeout(() => {
      timer.current = undefined;
      then?.();
    }, secondTapWithin);
  };
  useEffect(() => {
    // The tap that opened this view may have been the first of a double tap. A second one right after it counts as a
    // double tap.
    wait();
    return () => clearTimeout(timer.current);
  }, []);
  return () => {
    if (timer.current === undefined) {
      wait(onTap);
    } else {
      clearTimeout(timer.current);
      timer.current = undefined;
      onDoubleTap();
    }
  };
}
