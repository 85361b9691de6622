import { useEffect, useEffectEvent, useState, type ReactNode, type RefObject } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type Role,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { isRTL } from '#/platform/direction';
import { Colors } from '#/theme/colors';
import { OverlayWindow } from './overlay-window';
import { doubleTap } from './second-tap';
import { useWindow } from './window-turn';

interface AnchoredLayerProps {
  /** The view next to which the layer opens. */
  anchor: RefObject<ViewInstance | null>;
  visible: boolean;
  /** Called by a press beside the layer, by Escape and by Android's back button. The caller clears `visible`. */
  onClose: () => void;
  /** The edge of the anchor that the layer keeps to; `stretch` makes it as wide as the anchor. */
  align?: 'start' | 'end' | 'stretch';
  role?: Role;
  /** By which the control that opens the layer can name it. */
  id?: string;
  /** Names the layer for screen readers; a text, not a key. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The layer keeps this far from the edges of the window. */
const margin = 16;
/** With less room than this below its anchor, a layer opens above it, if there is more room. */
const leastHeight = 160;

function placeAt(anchor: Frame, window: Pick<Frame, 'width' | 'height'>, align: AnchoredLayerProps['align']) {
  const right = window.width - anchor.x - anchor.width;
  const [start, end] = isRTL() ? [right, anchor.x] : [anchor.x, right];
  const below = window.height - anchor.y - anchor.height;
  const opensUp = below < leastHeight && anchor.y > below;
  return {
    start: align === 'end' ? undefined : start,
    end: align === 'start' ? undefined : end,
    ...(opensUp
      ? { bottom: window.height - anchor.y, maxHeight: anchor.y - margin }
      : { top: anchor.y + anchor.height, maxHeight: below - margin }),
  };
}

/** A popup menu or the list of a dropdown: its rows scroll above the screen, next to what opened them. */
export function AnchoredLayer(props: AnchoredLayerProps) {
  // Each opening draws a new layer, or it would first show where it last was.
  const { isDrawn, isVisible, end } = useWindow(props.visible);
  return isDrawn && <Layer {...props} visible={isVisible} onGone={end} />;
}

function Layer({
  anchor,
  visible,
  onClose,
  align = 'start',
  role = 'menu',
  id,
  'aria-label': label,
  style,
  children,
  onGone,
}: AnchoredLayerProps & { onGone: () => void }) {
  const [place, setPlace] = useState<ViewStyle>();
  const gone = useEffectEvent(onGone);
  useEffect(() => {
    if (visible) return undefined;
    const end = setTimeout(() => gone(), doubleTap);
    return () => clearTimeout(end);
  }, [visible]);
  const close = visible ? onClose : undefined;
  const settle = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    // `measureInWindow` leaves out Android's status bar, which this window covers.
    anchor.current?.measure((_x, _y, width, height, x, y) =>
      setPlace(placeAt({ x, y, width, height }, layout, align)),
    );
  return (
    <OverlayWindow label={label} onBack={close} onBackdropPress={close} onLayout={settle}>
      {visible && (
        <View id={id} role={role} style={[styles.layer, place ?? styles.unplaced, style]}>
          <ScrollView style={styles.rows} bounces={false} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        </View>
      )}
    </OverlayWindow>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    zIndex: 1,
    minWidth: 140,
    borderRadius: 8,
    backgroundColor: Colors.background,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  rows: { borderRadius: 8 },
  unplaced: { opacity: 0 },
});
