import { useEffect } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { isRTL } from '#/platform/direction';
import type { ShimmerProps } from './shimmer-props';

/** One clock moves all bands of one speed, so that they stand at the same place. It runs while there are any. */
function createClock(speed: number) {
  const progress = new Animated.Value(0);
  const run = Animated.loop(
    Animated.timing(progress, {
      toValue: 1,
      duration: speed * 1000,
      easing: Easing.linear,
      useNativeDriver: true,
    }),
  );
  let users = 0;
  let running = false;
  const join = () => {
    users += 1;
    void AccessibilityInfo.isReduceMotionEnabled().then((still) => {
      if (still || running || users === 0) return;
      running = true;
      run.start();
    });
    return () => {
      users -= 1;
      if (users > 0) return;
      running = false;
      run.stop();
    };
  };
  return { progress, join };
}

const clocks = new Map<number, ReturnType<typeof createClock>>();
function clockOf(speed: number) {
  const clock = clocks.get(speed) ?? createClock(speed);
  clocks.set(speed, clock);
  return clock;
}

/** The light band that runs over its parent, in reading direction. */
export function Shimmer({ color, edgeColor, width, speed }: ShimmerProps) {
  const { progress, join } = clockOf(speed);
  useEffect(join, [join]);
  const end = isRTL() ? -width : width;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-end, end] });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
      <LinearGradient
        colors={[edgeColor, color, edgeColor]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
