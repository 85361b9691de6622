import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** Gives values that run from `closed` to `opened` while something opens, and back while it closes. */
export function useUnfolding(open: boolean) {
  const [progress] = useState(() => new Animated.Value(open ? 1 : 0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: open ? 1 : 0,
      duration: 300,
      easing: Easing.bezier(0.4, 0, 0.2, 1),
      useNativeDriver: false, // heights can't be animated there
    }).start();
  }, [open, progress]);
  return <Value extends string | number>(closed: Value, opened: Value) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [closed, opened] });
}

interface UnfoldingProps {
  open: boolean;
  style?: StyleProp<ViewStyle>;
  /** The style of the content, whose height the body takes. */
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Slides its content open, and closed again. */
export function Unfolding({ open, style, contentStyle, children }: UnfoldingProps) {
  const between = useUnfolding(open);
  const [height, setHeight] = useState(0);
  return (
    <Animated.View
      aria-hidden={!open}
      style={[styles.body, !open && outOfReach, style, { height: between(0, height) }]}
    >
      <View
        style={[styles.content, contentStyle]}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

/** Hides closed content from the keyboard in browsers. Phones go by `aria-hidden`. */
const outOfReach = { visibility: 'hidden', transition: 'visibility 0s 300ms' } as ViewStyle;

const styles = StyleSheet.create({
  body: { overflow: 'hidden' },
  content: { position: 'absolute', bottom: 0, width: '100%' },
});
