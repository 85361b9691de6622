import { Platform, type KeyDownEvent, type ViewProps } from 'react-native';

interface Slider {
  /** A text, not a key. */
  label: string;
  limits: readonly [number, number];
  value: number;
  /** The value as a text. */
  text: string;
  /** Goes on by a good part of the line: nobody wants to press a hundred times. */
  onStride: (way: 1 | -1) => void;
  /** It runs from right to left. */
  isMirrored?: boolean;
}

/** iPhones know no role "slider". They need no list of the actions, and would offer it by these English names. */
const kind: ViewProps =
  Platform.OS === 'ios'
    ? { accessibilityRole: 'adjustable' }
    : { role: 'slider', accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }] };

const ways: Record<string, 1 | -1> = { ArrowUp: 1, ArrowRight: 1, ArrowDown: -1, ArrowLeft: -1 };

/** Makes a view a slider for screen readers and keyboards. */
export const sliderProps = ({ label, limits, value, text, onStride, isMirrored = false }: Slider) => ({
  ...kind,
  accessible: true,
  tabIndex: 0 as const,
  'aria-label': label,
  'aria-valuemin': limits[0],
  'aria-valuemax': limits[1],
  'aria-valuenow': value,
  'aria-valuetext': text,
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
    onStride(nativeEvent.actionName === 'increment' ? 1 : -1),
  onKeyDown(event: KeyDownEvent) {
    const { key } = event.nativeEvent;
    const way = ways[key];
    if (!way) return;
    event.preventDefault();
    onStride(isMirrored && /Left|Right/.test(key) ? (-way as 1 | -1) : way);
  },
});
