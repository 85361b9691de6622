import { Component, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { prefersLessMotion } from '#/platform/reduced-motion';
import { phoneWidth, useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { OverlayWindow } from './overlay-window';
import { doubleTap } from './second-tap';
import { createSwipeAway, type SwipeDirection } from './swipe-away';
import { useWindow } from './window-turn';

export interface ModalProps {
  isVisible: boolean;
  /** Called by every closing gesture. The modal goes away once the caller clears `isVisible`. */
  closing?: () => void;
  /** How dark the backdrop is. */
  bkO?: number;
  /** The directions in which a swipe closes the modal; null for none. */
  swipeDirection?: SwipeDirection | readonly SwipeDirection[] | null;
  /** Called instead of `closing` for that one gesture; null turns the gesture off. */
  onSwipeComplete?: (() => void) | null;
  onBackdropPress?: (() => void) | null;
  onBackButtonPress?: (() => void) | null;
  /** Lets scroll views inside scroll, where a swipe would otherwise close the modal. */
  propagateSwipe?: boolean;
  avoidKeyboard?: boolean;
  /** The modal slides in from the bottom edge instead of fading in. */
  slides?: boolean;
  /** Names the dialog for screen readers; a text, not a key. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const motionTime = 400;

const everyDirection: readonly SwipeDirection[] = ['down', 'left', 'right', 'up'];

/** Freezes its content while the modal disappears: callers clear the texts together with the flag that shows them. */
class Still extends Component<{ still: boolean; children: ReactNode }> {
  override shouldComponentUpdate(next: { still: boolean }) {
    return !next.still;
  }
  override render() {
    return this.props.children;
  }
}

/** The frame of every overlay. Its content is only drawn while it shows. */
export function CustomModal(props: ModalProps) {
  const { isDrawn, isVisible, end } = useWindow(props.isVisible);
  return isDrawn && <ModalWindow {...props} isVisible={isVisible} onGone={end} />;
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
  const [isStill] = useState(prefersLessMotion);
  const [openedAt] = useState(() => Date.now());
  // A box that fades in stands still meanwhile, or a quick press would miss its button.
  const { width, height } = useWindowSize();
  const outside = slides && !isStill ? height : 0;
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
    const away = swipe.wayOut() ? { x: x * width, y: y * height } : { x: 0, y: outside };
    const timing = {
      duration: isStill ? 0 : motionTime,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    };
    const motion = Animated.parallel([
      Animated.timing(offset, { toValue: isVisible ? { x: 0, y: 0 } : away, ...timing }),
      Animated.timing(presence, { toValue: isVisible ? 1 : 0, ...timing }),
    ]);
    motion.start();
    // The clock takes the window away, not the end of the motion: phones report a motion as unfinished whenever one of
    // its values is drawn no more, and the sheet would cover the app for good.
    const end = isVisible ? undefined : setTimeout(() => gone(), isStill ? doubleTap : motionTime);
    return () => {
      clearTimeout(end);
      motion.stop();
    };
  }, [height, isStill, isVisible, offset, outside, presence, swipe, width]);

  return (
    <OverlayWindow
      label={label}
      avoidKeyboard={avoidKeyboard}
      onBack={isVisible ? (onBackButtonPress ?? undefined) : undefined}
      // The second half of the tap that has opened or closed the modal doesn't count.
      onBackdropPress={() => {
        if (isVisible && Date.now() - openedAt > doubleTap) onBackdropPress?.();
      }}
      backdrop={
        <View style={[StyleSheet.absoluteFill, !isVisible && styles.hidden]}>
          <Animated.View style={[styles.shade, { opacity: Animated.multiply(presence, bkO) }]} />
        </View>
      }
    >
      <Animated.View
        {...swipe.panHandlers}
        // A second tap on "yes" while the modal disappears must not count again.
        pointerEvents={isVisible ? 'box-none' : 'none'}
        style={[
          styles.frame,
          { maxWidth: width },
          style,
          { opacity: slides && !isStill ? 1 : presence, transform: offset.getTranslateTransform() },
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
    padding: phoneWidth * 0.05,
  },
  hidden: { opacity: 0 },
  // Without `willChange`, Chromium on a machine without a graphics card darkens the corners of a rounded box twice.
  shade: { ...StyleSheet.absoluteFill, backgroundColor: Colors.black, willChange: 'opacity' } as ViewStyle,
});
