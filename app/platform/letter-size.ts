import { PixelRatio, Platform } from 'react-native';

/**
 * How many times their size letters get at most, however large the phone's setting makes them. Beyond that, sums and the
 * words of buttons would be cut off.
 */
export const largestLetters = 1.3;
/** The same for words in places that can't grow: the header, a round button, a tile. */
export const largestTightLetters = 1.1;

/** How many times their size letters are, by the phone's setting. */
export const letterScale = () => Math.min(PixelRatio.getFontScale(), largestLetters);

/** Android knows no limit for the height of lines, which would stand far apart. */
export const limitedLine = (lineHeight?: number) =>
  lineHeight && Platform.OS === 'android'
    ? { lineHeight: (lineHeight * letterScale()) / PixelRatio.getFontScale() }
    : undefined;
