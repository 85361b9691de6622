import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';

/** True while the keyboard covers the lower half of the screen. `before` runs right before that changes. */
export function useKeyboardShown(before?: (willShow: boolean) => void) {
  const [isShown, setIsShown] = useState(false);
  const change = useEffectEvent((shown: boolean) => {
    before?.(shown);
    setIsShown(shown);
  });
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => change(true)),
      Keyboard.addListener('keyboardDidHide', () => change(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return isShown;
}
