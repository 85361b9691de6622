import { useEffect, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';

/**
 * Lets a sheet go before something else opens. Nothing opens any more once the user has opened the sheet again, for
 * another item perhaps, or has left the screen.
 */
export function useAfterClosing(isOpen: boolean) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isOpen || !isFocused) clearTimeout(timer.current);
  }, [isOpen, isFocused]);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (pause: number, open: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(open, pause);
  };
}
