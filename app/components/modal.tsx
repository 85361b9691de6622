import { Component, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { windowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { OverlayWindow } from './overlay-window';
import { createSwipeAway, type SwipeDirection } from './swipe-away';
import { useWindowTurn } from './window-turn';

export interface ModalProps {
  isVisible: boolean;
  /** Called by every closing gesture. The modal goes away once the caller clears `isVisible`. */
  closing?: () => void;
  /** How dark the backdrop is. */
  bkO?: number;
  /** Null: no swipe closes. */
  swipeDirection?: SwipeDirection | readonly SwipeDirection[] | null;
  /** Take the place of `closing` for one gesture; null turns that gesture off. */
  onSwipeComplete?: (() => void) | null;
  onBackdropPress?: (() => void) | null;
  onBackButtonPress?: (() => void) | null;
  /** Scroll views inside keep their own swipes. */
  propagateSwipe?: boolean;
  avoidKeyboard?: boolean;
  /** Comes in from the bottom edge of the window, instead of fading in. */
  slides?: boolean;
  /** Names the dialog for screen readers; a text, not a key. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const everyDirection: readonly SwipeDirection[] = ['down', 'left', 'right', 'up'];

/** Keeps what it shows while the modal leaves: callers clear their texts together with their flag. */
class Still extends Component<{ still: boolean; children: ReactNode }> {
  override shouldComponentUpdate(next: { still: boolean }) {
    return !next.still;
  }
  override render() {
    return this.props.children;
  }
}

/** The frame of every overlay. Its content exists only while it shows. */
export function CustomModal(props: ModalProps) {
  const { isVisible } = props;
  const [isOpen, setIsOpen] = useState(false);
  if (isVisible && !isOpen) setIsOpen(true);
  const hasTurn = useWindowTurn(isOpen);
  // Its reason may be gone before its turn comes.
  if (isOpen && !isVisible && !hasTurn) setIsOpen(false);
  return hasTurn && <ModalWindow {...props} onGone={() => setIsOpen(false)} />;
}

function ModalWindow({
  isVisible,
  closing,
  bkO = 0.5,
  swipeDirection = everyDirection,
  onSwipeComplete = closing,
  onBackdropPress = closing,
  onBackButtonPress = closing,
  propagateSwipe = false,
  avoidKeyboard = false,
  slides = false,
  'aria-label': label,
  style,
  children,
  onGone,
}: ModalProps & { onGone: () => void }) {
  const outside = slides ? windowSize.height : 40;
  const [offset] = useState(() => new Animated.ValueXY({ x: 0, y: outside }));
  const [presence] = useState(() => new Animated.Value(0));
  const [swipe] = useState(() => createSwipeAway(offset));
  useEffect(() =>
    swipe.setRules({
      directions: onSwipeComplete && swipeDirection ? [swipeDirection].flat() : [],
      propagate: propagateSwipe,
      onSwipe: onSwipeComplete ?? undefined,
    }),
  );

  const gone = useEffectEvent(onGone);
  useEffect(() => {
    const [x, y] = swipe.wayOut() ?? [0, 0];
    const away = swipe.wayOut()
      ? { x: x * windowSize.width, y: y * windowSize.height }
      : { x: 0, y: outside };
    const timing = {
      duration: 400,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    };
    const motion = Animated.parallel([
      Animated.timing(offset, { toValue: isVisible ? { x: 0, y: 0 } : away, ...timing }),
      Animated.timing(presence, { toValue: isVisible ? 1 : 0, ...timing }),
    ]);
    motion.start(({ finished }) => {
      if (finished && !isVisible) gone();
    });
    return () => motion.stop();
  }, [isVisible, offset, outside, presence, swipe]);

  return (
    <OverlayWindow
      label={label}
      avoidKeyboard={avoidKeyboard}
      onBack={onBackButtonPress ?? undefined}
      onBackdropPress={onBackdropPress ?? undefined}
      backdrop={
        isVisible && <Animated.View style={[styles.shade, { opacity: Animated.multiply(presence, bkO) }]} />
      }
    >
      <Animated.View
        {...swipe.panHandlers}
        // A second tap on "yes" must not answer twice while the question leaves.
        pointerEvents={isVisible ? 'box-none' : 'none'}
        style={[
          styles.frame,
          style,
          { opacity: slides ? 1 : presence, transform: offset.getTranslateTransform() },
        ]}
      >
        <Still still={!isVisible}>{children}</Still>
      </Animated.View>
    </OverlayWindow>
  );
}

const styles = StyleSheet.create({
  frame: {
    zIndex: 1,
    flex: 1,
    alignSelf: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: windowSize.width,
    padding: windowSize.width * 0.05,
  },
  // Without the hint, Chromium on a machine without a graphics card dims the corners of a rounded box twice.
  shade: { ...StyleSheet.absoluteFill, backgroundColor: Colors.black, willChange: 'opacity' } as ViewStyle,
});
