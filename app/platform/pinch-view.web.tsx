import { useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type GestureResponderEvent, type ViewStyle } from 'react-native';

export function PinchView({ children }: { children: ReactNode }) {
  const [scale] = useState(() => new Animated.Value(1));
  const startSpan = useRef<number>(null);

  const move = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    if (touches.length !== 2) return;
    const [first, second] = touches;
    const span = Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY);
    startSpan.current ??= Math.max(span, 1);
    scale.setValue(span / startSpan.current);
  };
  const release = () => {
    if (startSpan.current === null) return;
    startSpan.current = null;
    Animated.spring(scale, { toValue: 1, useNativeDriver: false }).start();
  };
  return (
    <Animated.View
      style={[styles.frame, { transform: [{ scale }] }]}
      onTouchMove={move}
      onTouchEnd={release}
      onTouchCancel={release}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Or the browser enlarges the whole page.
  frame: { flex: 1, touchAction: 'none' } as ViewStyle,
});
