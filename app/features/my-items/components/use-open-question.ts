import { useEffectEvent, useLayoutEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';

/**
 * Tells whether a question or a sheet about an item may show: while its screen is in front. A browser's back button leaves
 * the screen without an answer, and so does a push. `close` ends the question then, which would otherwise wait for the
 * next visit, and perhaps for another item.
 */
export function useOpenQuestion(close: () => void) {
  const isFocused = useIsFocused();
  const leave = useEffectEvent(close);
  // In a layout effect, which runs before the screen below looks whether there is a question.
  useLayoutEffect(() => (isFocused ? () => leave() : undefined), [isFocused]);
  return isFocused;
}
