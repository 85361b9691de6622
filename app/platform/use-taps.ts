import { useEffect, useRef } from 'react';

const secondTapWithin = 250;

/**
 * Tells a tap from a double tap. A single one counts once no second one can follow, and not at all where nobody waits
 * for it.
 */
export function useTaps(onTap: (() => void) | undefined, onDoubleTap: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const wait = (then?: () => void) => {
    timer.current = setTimeout(() => {
      timer.current = undefined;
      then?.();
    }, secondTapWithin);
  };
  useEffect(() => {
    // The tap that brought the user here may have been the first of two.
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
