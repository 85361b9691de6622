import { useEffect, useState, type ComponentProps } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '#/theme/colors';

export type Status = 'loading' | 'success' | 'failure';

/** What is drawn inside the ring, and the length of each of its lines. */
const marks = {
  success: { path: 'M21 33.5l8 8L44 25', length: 34, duration: 900, color: Colors.primaryColor },
  failure: { path: 'M23 23l18 18M41 23L23 41', length: 26, duration: 1080, color: Colors.dangerRed },
};
interface ForAnimated {
  collapsable?: boolean;
}

const ringRadius = 28;
const ringLength = 2 * Math.PI * ringRadius;

// `Animated` passes a property on that browsers refuse on drawings. This leaves it out.
const AnimatedCircle = Animated.createAnimatedComponent(
  ({ collapsable, ...rest }: ComponentProps<typeof Circle> & ForAnimated) => <Circle {...rest} />,
);
const AnimatedPath = Animated.createAnimatedComponent(
  ({ collapsable, ...rest }: ComponentProps<typeof Path> & ForAnimated) => <Path {...rest} />,
);

const ring = { cx: 32, cy: 32, r: ringRadius, fill: 'none', strokeWidth: 4 } as const;

function Spinner() {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turns = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    turns.start();
    return () => turns.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={[styles.drawing, { transform: [{ rotate }] }]}>
      <Svg viewBox="0 0 64 64">
        <Circle {...ring} stroke={Colors.lightGrey} />
        <Circle
          {...ring}
          stroke={Colors.primaryColor}
          strokeLinecap="round"
          strokeDasharray={[ringLength / 4, ringLength]}
        />
      </Svg>
    </Animated.View>
  );
}

/** Draws the ring, then the mark in it. */
function Mark({ status }: { status: keyof typeof marks }) {
  const [progress] = useState(() => new Animated.Value(0));
  const { path, length, duration, color } = marks[status];
  useEffect(() => {
    const drawing = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: false, // outlines can't be animated there
    });
    drawing.start();
    return () => drawing.stop();
  }, [progress, duration]);
  const drawn = (from: number, to: number, whole: number) =>
    progress.interpolate({ inputRange: [from, to], outputRange: [whole, 0], extrapolate: 'clamp' });
  return (
    <View style={styles.drawing}>
      <Svg viewBox="0 0 64 64">
        <AnimatedCircle
          {...ring}
          stroke={color}
          strokeDasharray={[ringLength]}
          strokeDashoffset={drawn(0, 0.6, ringLength)}
        />
        <AnimatedPath
          d={path}
          fill="none"
          stroke={color}
          strokeWidth={5}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={[length]}
          strokeDashoffset={drawn(0.5, 1, length)}
        />
      </Svg>
    </View>
  );
}

/**
 * Shows whether something is being sent, has succeeded or has failed. It plays by itself; another `key` plays it again.
 */
export function StatusAnimation({ status }: { status: Status }) {
  return (
    <View testID={`${status}-animation`} aria-hidden style={styles.box}>
      {status === 'loading' ? <Spinner /> : <Mark key={status} status={status} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 70, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  drawing: { width: 64, height: 64 },
});
