import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, StyleSheet, type ViewProps } from 'react-native';
import { WithinWindow } from './window-turn';

interface OverlayWindowProps extends Pick<ViewProps, 'onLayout'> {
  /** Names the window for screen readers; a text, not a key. */
  label?: string;
  /** Called by Android's back button, and by Escape in browsers. */
  onBack?: () => void;
  onBackdropPress?: () => void;
  /** What darkens the app behind the window. */
  backdrop?: ReactNode;
  avoidKeyboard?: boolean;
  /** What the window shows. It must lie above the backdrop, by a `zIndex`, and let presses beside it through. */
  children: ReactNode;
}

/** The window in which every overlay is drawn, above the app. It reaches below the system's bars, as the app does. */
export function OverlayWindow({
  label,
  onBack,
  onBackdropPress,
  backdrop,
  avoidKeyboard = false,
  onLayout,
  children,
}: OverlayWindowProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      aria-label={label}
      onRequestClose={onBack}
    >
      <KeyboardAvoidingView
        // Browsers give the focus to the first element that takes it. Without this one they would draw their ring
        // around a button.
        tabIndex={-1}
        style={styles.window}
        behavior="padding"
        enabled={avoidKeyboard}
        onAccessibilityEscape={onBack}
        onLayout={onLayout}
      >
        <WithinWindow value>{children}</WithinWindow>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          onPress={onBackdropPress}
        >
          {backdrop}
        </Pressable>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, outlineWidth: 0, outlineStyle: 'solid' },
  backdrop: { cursor: 'auto' },
});
