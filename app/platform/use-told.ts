import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** A phone that still says what was pressed, or which page has opened, drops what it is told meanwhile. */
const pause = 500;
let news: { text: string; holds: () => boolean }[] = [];

function tell(text: string, holds: () => boolean) {
  news.push({ text, holds });
  if (news.length > 1) return;
  setTimeout(() => {
    // Texts that come up together are told together: one would cut the other off.
    const texts = news.filter((one) => one.holds()).map((one) => one.text);
    news = [];
    if (texts.length === 0) return;
    AccessibilityInfo.announceForAccessibilityWithOptions(texts.join('\n'), { queue: true });
  }, pause);
}

/**
 * Lets the phone's screen reader say a text that has come up, once it is in front. iPhones know no live regions, and on
 * Android React Native makes no view of one that only has a place. What is gone again by then isn't said: a list is empty
 * for a moment before it loads. An `id` tells a new text from an equal one before it, and each of these is said.
 */
export function useTold(text: string | undefined, isInFront: boolean, id = text) {
  const told = useRef<string>(undefined);
  useEffect(() => {
    if (!text) {
      told.current = undefined;
    } else if (isInFront && id !== told.current) {
      told.current = id;
      tell(text, () => id !== text || told.current === id);
    }
  }, [text, isInFront, id]);
  useEffect(() => () => void (told.current = undefined), []);
}
