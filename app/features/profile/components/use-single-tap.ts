import { useRef } from 'react';
import { doubleTap } from '#/components/overlay-window';

/**
 * Lets the first half of a double tap through. The answer can be there before the second half, which would then undo the
 * first, or press what has moved under the finger: `onPress={() => singleTap(follow)}`.
 */
export function useSingleTap() {
  const lastTap = useRef(0);
  return (act: () => void) => {
    const isSecond = Date.now() - lastTap.current < doubleTap;
    lastTap.current = Date.now();
    if (!isSecond) act();
  };
}
