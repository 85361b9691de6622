import { Dimensions, Platform, useWindowDimensions, type LayoutChangeEvent } from 'react-native';

/** As wide as a large phone. */
const largePhone = 480;

const [window, screen] = [Dimensions.get('window'), Dimensions.get('screen')];

/**
 * By which letters and distances are scaled: the width of the window in which the app starts, though no more than that of
 * a large phone, as a tablet shows more things, not larger ones. The phone may still lie while the app starts upright.
 */
export const phoneWidth = Math.min(window.width, screen.width, screen.height, largePhone);

/**
 * What the app fills of its window, which can change at any time: a foldable closes, a tablet is turned, two apps share the
 * screen. Only what can't be laid out by shares of its parent needs it.
 */
export function useWindowSize() {
  const { width, height } = useWindowDimensions();
  // In a window that is wider than high, pages that are made for phones stand in the middle.
  const widest = Platform.OS === 'web' ? largePhone : Math.max(height, largePhone);
  return { width: Math.min(width, widest), height };
}

/**
 * For what fills the window. On iPhones and iPads, React Native looks for the window before there is one. It would learn of
 * another size only when the user comes back from another app.
 */
export function tellWindowSize({ nativeEvent: { layout } }: LayoutChangeEvent) {
  const { width, height } = layout;
  const known = Dimensions.get('window');
  if (Platform.OS !== 'ios' || (known.width === width && known.height === height)) return;
  Dimensions.set({ screen: Dimensions.get('screen'), window: { ...known, width, height } });
}
