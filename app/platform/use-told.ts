import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** A phone that still says what was pressed, or which page has opened, drops what it is told meanwhile. */
const pause = 500;
/** Whoever can't see needs a moment to find the next key. */
const typingPause = 2000;

let news: { id?: string; text: string; holds: () => boolean }[] = [];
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
    // Texts that come up together are told together: one would cut the other off. What has gone and come up again
    // meanwhile is told once.
    const texts = new Map(news.filter((one) => one.holds()).map(({ id, text }) => [id, text]));
    news = [];
    if (texts.size === 0) return;
    AccessibilityInfo.announceForAccessibilityWithOptions([...texts.values()].join('\n'), { queue: true });
  }, time);
}

function tell(one: (typeof news)[number]) {
  news.push(one);
  if (news.length === 1) sayAfter(pause);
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
      tell({ id, text, holds: () => id !== text || told.current === id });
    }
  }, [text, isInFront, id]);
  useEffect(() => () => void (told.current = undefined), []);
}
