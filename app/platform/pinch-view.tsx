import { Pressable, StyleSheet } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { PinchViewProps } from './pinch-view-props';
import { useTaps } from './use-taps';

/** Stands around pages that hold pinch views, so that swiping them stands back from a pinch. */
export const PinchArea = GestureHandlerRootView;

/** Fills its parent. What lies between two fingers grows with them, and goes back when they let go. */
export function PinchView({
  children,
  enabled = true,
  keepsBrokenPinch = false,
  onPress,
  label,
}: PinchViewProps) {
  const size = useSharedValue({ width: 0, height: 0 });
  const focus = useSharedValue({ x: 0, y: 0 });
  const scale = useSharedValue(1);
  const rest = () => {
    'worklet';
    scale.set(withTiming(1));
  };
  const pinch = Gesture.Pinch()
    .enabled(enabled)
    .onStart(({ focalX, focalY }) => {
      const { width, height } = size.get();
      focus.set({ x: focalX - width / 2, y: focalY - height / 2 });
    })
    .onUpdate((event) => {
      if (event.numberOfPointers === 2) scale.set(event.scale);
    })
    .onEnd((_, isFinished) => {
      if (isFinished || !keepsBrokenPinch) rest();
    });
  const press = useTaps(onPress, rest);
  const zoom = useAnimatedStyle(() => {
    const grown = scale.get();
    const { x, y } = focus.get();
    return {
      transform: [{ translateX: (1 - grown) * x }, { translateY: (1 - grown) * y }, { scale: grown }],
    };
  });
  return (
    // Android gives no gestures to what stands in a modal, unless it has a root of its own.
    <GestureHandlerRootView
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => size.set({ width: layout.width, height: layout.height })}
    >
      <GestureDetector gesture={pinch}>
        <Pressable
          role={onPress && 'button'}
          accessible={Boolean(onPress)}
          aria-label={label}
          style={styles.fill}
          onPress={press}
        >
          <Animated.View style={[styles.fill, zoom]}>{children}</Animated.View>
        </Pressable>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
