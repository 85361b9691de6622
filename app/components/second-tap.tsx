import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { sinceBack } from '#/core/navigation/navigation-service';
import { whenIdle } from '#/core/when-idle';
import { useInFront } from './use-in-front';

/**
 * Many people tap twice where once would do. The second tap must not press what the first one has brought under the finger:
 *
 *   a window has closed     it stays for `doubleTap`, unseen, and takes the tap (`modal.tsx`, `anchored-layer.tsx`)
 *   a page has closed       the page below takes no tap for as long (`SecondTapShield`, in every stack)
 *   a button means another  `useSingleTap` leaves the second tap out: "Follow" has become "Unfollow"
 *   a page has opened       `navigate` doesn't open it twice (`navigation-service.ts`)
 *
 * Taps that come within this time of each other, in milliseconds, belong together.
 */
export const doubleTap = 300;

/** Within this time, the app has closed a page because of a tap, however slowly the phone draws the one below. */
const slowestDrawing = 2000;

/** Covers a page that lies under another one, and a moment longer if a press has closed that one. */
export function SecondTapShield() {
  const isInFront = useInFront();
  const [isUp, setIsUp] = useState(false);
  if (!isInFront && !isUp) setIsUp(true);
  useEffect(() => {
    if (!isInFront) return;
    const lower = () => setIsUp(false);
    // A busy phone has yet to tell the app of a tap when the time is over.
    const timer =
      sinceBack() < slowestDrawing ? setTimeout(() => whenIdle(lower), doubleTap) : setTimeout(lower);
    return () => clearTimeout(timer);
  }, [isInFront]);
  return isUp && <View style={styles.shield} />;
}

/** When the finger was there. A busy phone tells the app of it later, and of two taps at once. */
const timeOf = ({ nativeEvent, timeStamp }: GestureResponderEvent) => nativeEvent.timestamp ?? timeStamp;

/** Lets the first half of a double tap through: `onPress={(event) => singleTap(event, follow)}`. */
export function useSingleTap() {
  const lastTap = useRef(-Infinity);
  return (event: GestureResponderEvent, act: () => void) => {
    // A screen reader's presses go by another clock, whose time can lie far before.
    const isSecond = Math.abs(timeOf(event) - lastTap.current) < doubleTap;
    lastTap.current = timeOf(event);
    if (!isSecond) act();
  };
}

const styles = StyleSheet.create({ shield: { ...StyleSheet.absoluteFill, zIndex: 1 } });
