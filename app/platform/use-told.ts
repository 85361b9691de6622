import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** A phone that still says what was pressed, or which page has opened, drops what it is told meanwhile. */
const pause = 500;
/** Whoever can't see needs a moment to find the next key. */
const typingPause = 2000;

interface News {
  text: string;
  /** It has gone again, or another page covers it. */
  isGone?: boolean;
}
let news: News[] = [];
let typedAt = -Infinity;

/** Every text field tells that its user is typing: nothing is said until they pause. */
export function noteTyping() {
  typedAt = performance.now();
}

function sayAfter(time: number) {
  setTimeout(() => {
    // The first digit of a price can be refused though the whole price is fine.
    const rest = typedAt + typingPause - performance.now();
    if (rest > 0) {
      sayAfter(rest);
      return;
    }
    // Texts that come up together are told together: one would cut the other off.
    const texts = news.filter((one) => !one.isGone).map((one) => one.text);
    news = [];
    if (texts.length === 0) return;
    AccessibilityInfo.announceForAccessibilityWithOptions(texts.join('\n'), { queue: true });
  }, time);
}

function tell(one: News) {
  news.push(one);
  if (news.length === 1) sayAfter(pause);
}

/**
 * Lets the phone's screen reader say a text that has come up, once it is in front. iPhones know no live regions, and on
 * Android React Native makes no view of one that only has a place. What is gone again by then isn't said: a list is empty
 * for a moment before it loads. What another page covers is said when that has closed. With an `id`, a text is news: it is
 * said though it may be gone, and again for each new id.
 */
export function useTold(text: string | undefined, isInFront: boolean, id?: string) {
  const told = useRef<string>(undefined);
  useEffect(() => {
    const name = id ?? text;
    if (!text) told.current = undefined;
    if (!text || !isInFront || name === told.current) return;
    const one: News = { text };
    told.current = name;
    tell(one);
    if (id) return;
    return () => {
      if (!news.includes(one)) return;
      one.isGone = true;
      told.current = undefined;
    };
  }, [text, isInFront, id]);
}
