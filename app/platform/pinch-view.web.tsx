import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import type { PinchViewProps } from './pinch-view-props';
import { useTaps } from './use-taps';
import { startZoom, type Zoom } from './zoom.web';

export const PinchArea = View;

export function PinchView({
  children,
  enabled = true,
  keepsBrokenPinch = false,
  onPress,
  label,
}: PinchViewProps) {
  const frame = useRef<ViewInstance>(null);
  const zoom = useRef<Zoom>(undefined);
  useEffect(() => {
    if (!enabled) return undefined;
    zoom.current = startZoom(frame.current as unknown as HTMLElement, { keepsBrokenPinch });
    return zoom.current.stop;
  }, [enabled, keepsBrokenPinch]);
  const press = useTaps(onPress, () => zoom.current?.rest());
  return (
    <Pressable
      ref={frame}
      role={onPress && 'button'}
      tabIndex={onPress ? 0 : -1}
      aria-label={label}
      style={styles.frame}
      onPress={press}
    >
      <View style={styles.picture}>{children}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // One finger scrolls the page around the picture; two would enlarge the whole page.
  frame: { flex: 1, overflow: 'hidden', touchAction: 'pan-x pan-y' } as ViewStyle,
  picture: { flex: 1 },
});
