import { Platform, View, type ViewProps } from 'react-native';
import { useKeyboardHandler } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Ends above the keyboard. For a page with a field at its foot, which reaches down to the safe area. The package's own view
 * asks where on the screen it stands, too early on some phones, and in a split screen it reckons from the wrong edge.
 */
export function KeyboardAvoidingView({ style, ...props }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useSharedValue(0);
  const follow = ({ height }: { height: number }) => {
    'worklet';
    keyboard.set(height);
  };
  useKeyboardHandler({ onMove: follow, onInteractive: follow, onEnd: follow }, []);
  // The page keeps clear of the safe area by itself, and the keyboard covers that first.
  const room = useAnimatedStyle(
    () => ({ paddingBottom: Math.max(keyboard.get() - bottom, 0) }),
    [keyboard, bottom],
  );
  return <Animated.View {...props} style={[style, room]} />;
}

/** The same for a web page. On iPhones, it makes room for the keyboard by itself, and would do so twice. */
export const KeyboardAvoidingPage = Platform.OS === 'ios' ? View : KeyboardAvoidingView;
