import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sinceBack } from '#/core/navigation/navigation-service';
import { doubleTap } from './overlay-window';
import { useInFront } from './use-in-front';

/**
 * Covers a page that lies under another one, and a moment longer if a press has closed that one: the second half of a
 * double tap on "I agree" would otherwise press what appears under the finger.
 */
export function SecondTapShield() {
  const isInFront = useInFront();
  const [isUp, setIsUp] = useState(false);
  if (!isInFront && !isUp) setIsUp(true);
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => setIsUp(false), doubleTap - sinceBack());
    return () => clearTimeout(timer);
  }, [isInFront]);
  return isUp && <View style={styles.shield} />;
}

const styles = StyleSheet.create({ shield: { ...StyleSheet.absoluteFill, zIndex: 1 } });
