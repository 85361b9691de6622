import { createContext, use, useEffect, useState, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

/**
 * The windows that want to show; the first one does. An iPhone refuses to open one beside another, even beside one that
 * is on its way out, and never tries again: an outcome, or the order to update, would not show.
 */
const turns: object[] = [];
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((changed) => changed());
const subscribe = (changed: () => void) => {
  listeners.add(changed);
  return () => void listeners.delete(changed);
};

/** True for what a window holds. It may open windows of its own. */
export const WithinWindow = createContext(false);

/** Whether a window can show now that is wanted, or that is still leaving. */
export function useWindowTurn(isWanted: boolean) {
  const isFree = use(WithinWindow) || Platform.OS !== 'ios';
  const [turn] = useState(() => ({}));
  const isFirst = useSyncExternalStore(subscribe, () => turns[0] === turn);
  useEffect(() => {
    if (isFree || !isWanted) return;
    turns.push(turn);
    tell();
    return () => {
      turns.splice(turns.indexOf(turn), 1);
      tell();
    };
  }, [isFree, isWanted, turn]);
  return isWanted && (isFree || isFirst);
}
