import { use, useCallback, useSyncExternalStore } from 'react';
import { NavigationContext } from '@react-navigation/native';

/** Whether the user looks at the screen that draws this; always so for what stands outside of all screens. */
export function useInFront() {
  const screen = use(NavigationContext);
  const watch = useCallback(
    (notify: () => void) => {
      const ends = [screen?.addListener('focus', notify), screen?.addListener('blur', notify)];
      return () => ends.forEach((end) => end?.());
    },
    [screen],
  );
  return useSyncExternalStore(watch, () => screen?.isFocused() ?? true);
}
