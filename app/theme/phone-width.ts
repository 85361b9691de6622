import { windowSize } from '#/platform/window-size';

/** The window's width, though no more than that of a large phone: a tablet shows more things, not larger ones. */
export const phoneWidth = Math.min(windowSize.width, 480);
