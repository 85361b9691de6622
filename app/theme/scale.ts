import { windowSize } from '#/platform/window-size';

/** Design sizes refer to a window of this size. */
const designWidth = 350;
const designHeight = 680;

export const scale = (size: number) => (windowSize.width / designWidth) * size;
export const verticalScale = (size: number) => (windowSize.height / designHeight) * size;

/** Converts nearly every size of the app: it grows with the window, but only by a part of the way. */
export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor;
