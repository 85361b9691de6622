import { I18nManager, Platform } from 'react-native';

/** Whether this run lays out from right to left. It changes only at a start of the app. */
export const isRTL = () => I18nManager.isRTL;

/** Chooses the layout direction of the next start. The phone's own language has no say (`native/sources.ts`). */
export const forceRTL = (rightToLeft: boolean) => I18nManager.forceRTL(rightToLeft);

/** Properties that give the root view its direction; phones turn their layout by themselves. */
export const directionProps: { dir?: 'rtl' | 'ltr' } = {};

/**
 * Aligns a text with the start of the line, whatever its own language. Phones mirror "left" in a right-to-left layout.
 * Without this style, an iPhone aligns texts by the app's first language.
 */
export const textStart: { textAlign?: 'left' | 'right' } = { textAlign: 'left' };

/**
 * In a right-to-left layout, Android writes a text without letters from right to left: "1 / 2" would read "2 / 1". A mark
 * that nobody sees keeps its order.
 */
export const inOwnOrder = (text: string) =>
  Platform.OS === 'android' && isRTL() && /^[^\p{L}\u200f]+$/u.test(text) ? `\u200e${text}` : text;
