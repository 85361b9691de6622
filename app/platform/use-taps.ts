import { useEffect, useRef } from 'react';

const secondTapWithin = 250;

/**
 * Tells a tap from a double tap. A single one counts once no second one can follow, and not at all where nobody waits
 * for it.
 */
export function useTaps(onTap: (() => void) | undefined, onDoubleTap: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    if (timer.current === undefined) {
      timer.current = setTimeout(() => {
        timer.current = undefined;
        onTap?.();
      }, secondTapWithin);
    } else {
      clearTimeout(timer.current);
      timer.current = undefined;
      onDoubleTap();
    }
  };
}
