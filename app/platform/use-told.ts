import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Lets the phone's screen reader say a text that has come up. iPhones know no live regions, and on Android React Native
 * makes no view of one that only has a place.
 */
export function useTold(text?: string) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
