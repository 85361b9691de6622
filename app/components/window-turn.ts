import { createContext, use, useEffect, useState, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';
import { createListeners } from '#/platform/listeners';
import { useInFront } from './use-in-front';

/**
 * The windows that are to show. Only the first one does. An iPhone refuses to open a window beside another one, even
 * one that is just closing, and never tries again; the outcome of a report, or the order to update, would then never
 * show.
 */
const turns: object[] = [];
const listeners = createListeners();

/** True inside a window, which may open windows of its own. */
export const WithinWindow = createContext(false);

/** Whether a window may show now. It keeps its turn while it is closing. */
export function useWindowTurn(isWanted: boolean) {
  const isFree = use(WithinWindow) || Platform.OS !== 'ios';
  const [turn] = useState(() => ({}));
  const isFirst = useSyncExternalStore(listeners.add, () => turns[0] === turn);
  useEffect(() => {
    if (isFree || !isWanted) return;
    turns.push(turn);
    listeners.tell();
    return () => {
      turns.splice(turns.indexOf(turn), 1);
      listeners.tell();
    };
  }, [isFree, isWanted, turn]);
  return isWanted && (isFree || isFirst);
}

/**
 * A window that stays for a moment after it has been closed: it is drawn for longer than it shows, until `end` is called.
 *
 * It hides while another page lies over its own, which a push can open at any time. Android takes such a window away and
 * doesn't bring it back, and an iPhone leaves it over the other page: whoever presses "Block" or "Yes" there would mean
 * something else.
 */
export function useWindow(isWanted: boolean) {
  const isVisible = useInFront() && isWanted;
  const [isOpen, setIsOpen] = useState(false);
  if (isVisible && !isOpen) setIsOpen(true);
  const hasTurn = useWindowTurn(isOpen);
  // A window that waits for another one can be closed before it ever shows.
  if (isOpen && !isVisible && !hasTurn) setIsOpen(false);
  return { isVisible, isDrawn: hasTurn, end: () => setIsOpen(false) };
}
