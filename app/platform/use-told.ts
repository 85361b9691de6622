import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** A phone that still says what was pressed, or which page has opened, drops what it is told meanwhile. */
const pause = 500;
let news: { text: string }[] = [];

function tell(text: string) {
  const one = { text };
  news.push(one);
  if (news.length > 1) return one;
  setTimeout(() => {
    // Texts that come up together are told together: one would cut the other off.
    const texts = news.flatMap(({ text: own }) => own || []).join('\n');
    if (texts) AccessibilityInfo.announceForAccessibilityWithOptions(texts, { queue: true });
    news = [];
  }, pause);
  return one;
}

/**
 * Lets the phone's screen reader say a text that has come up, once it is in front. iPhones know no live regions, and on
 * Android React Native makes no view of one that only has a place. An `id` tells a new text from an equal one before it.
 */
export function useTold(text: string | undefined, isInFront: boolean, id = text) {
  const told = useRef<string>(undefined);
  const last = useRef({ text: '' });
  useEffect(() => {
    if (!text) {
      told.current = undefined;
    } else if (isInFront && id !== told.current) {
      told.current = id;
      last.current = tell(text);
    }
  }, [text, isInFront, id]);
  // A page can draw that it has nothing, and ask for it before anybody sees that.
  useEffect(
    () => () => {
      last.current.text = '';
    },
    [],
  );
}
