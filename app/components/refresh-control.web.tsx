import { useEffect, useEffectEvent, useRef, useState, type CSSProperties } from 'react';
import { View, type RefreshControlProps, type ViewStyle } from 'react-native';
import { Spinner } from './spinner';

/** How far the list must be pulled down to refresh. While it refreshes, it stays open by as much. */
const openHeight = 56;
/** The list follows the finger more slowly than it moves. */
const resistance = 0.45;

/** A list draws this around its scroll view, which is the child. */
export function RefreshControl({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const list = useRef<HTMLDivElement>(null);
  const [pulled, setPulled] = useState(0);
  const canPull = useEffectEvent(() => !refreshing && (list.current?.firstElementChild?.scrollTop ?? 0) <= 0);
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= openHeight) onRefresh?.();
  });

  useEffect(() => {
    const frame = list.current;
    if (!frame) return;
    let start: Touch | undefined;
    let distance = 0;
    const begin = ({ touches }: TouchEvent) => {
      start = touches.length === 1 && canPull() ? touches[0] : undefined;
    };
    const move = (event: TouchEvent) => {
      if (!start) return;
      const down = event.touches[0].clientY - start.clientY;
      const aside = Math.abs(event.touches[0].clientX - start.clientX);
      if (distance === 0 && down <= aside) {
        // A list that scrolls, or a strip in it that does, is not being pulled.
        start = undefined;
        return;
      }
      if (event.cancelable) event.preventDefault();
      distance = Math.max(1, down * resistance);
      setPulled(distance);
    };
    const end = () => {
      if (distance > 0) release(distance);
      start = undefined;
      distance = 0;
    };
    frame.addEventListener('touchstart', begin, { passive: true });
    // React's own listener can't stop the browser from scrolling along; this one can.
    frame.addEventListener('touchmove', move, { passive: false });
    frame.addEventListener('touchend', end);
    frame.addEventListener('touchcancel', end);
    return () => {
      frame.removeEventListener('touchstart', begin);
      frame.removeEventListener('touchmove', move);
      frame.removeEventListener('touchend', end);
      frame.removeEventListener('touchcancel', end);
    };
  }, []);

  const offset = refreshing ? openHeight : pulled;
  return (
    <View style={[style, clipped]}>
      {offset > 0 && (
        <View
          style={{
            position: 'absolute',
            top: 0,
            start: 0,
            end: 0,
            height: openHeight,
            justifyContent: 'center',
          }}
        >
          <Spinner style={{ opacity: Math.min(1, offset / openHeight) }} />
        </View>
      )}
      <div
        ref={list}
        style={{
          ...body,
          transform: `translateY(${offset}px)`,
          transition: pulled ? 'none' : 'transform 200ms',
        }}
      >
        {children}
      </div>
    </View>
  );
}

// The list passes a style that would make this frame scroll. Only the scroll view inside may.
const clipped = { overflowX: 'hidden', overflowY: 'hidden' } as ViewStyle;
const body: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  flexShrink: 1,
  minHeight: 0,
};
