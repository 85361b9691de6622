import { useLayoutEffect, useState, type ReactNode } from 'react';

/** Empties the latest drawing. */
let emptyLast: (() => void) | undefined;

/**
 * Android can draw the app a second time while it runs: after another size of letters, or when the user has left by the back
 * button and comes again. It may end the first drawing only afterwards. That would take away the navigator and the records
 * that the new pages use, too. So the first drawing is emptied before the second one has any pages.
 */
export function LatestDrawing({ children }: { children: ReactNode }) {
  const [isOver, setIsOver] = useState(false);
  useLayoutEffect(() => {
    const empty = () => setIsOver(true);
    emptyLast?.();
    emptyLast = empty;
    // React can run this a second time for the same drawing, which must not empty itself.
    return () => {
      if (emptyLast === empty) emptyLast = undefined;
    };
  }, []);
  return isOver ? null : children;
}
