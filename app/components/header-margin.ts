import { Platform } from 'react-native';

/** What phones leave free at both ends of a header: so much, or up to eight points more. Browsers leave nothing. */
export const headerMargin = Platform.OS === 'web' ? 0 : 16;

/** The margin that a part of a header needs beside the header's own, to stand this far from the edge. */
export const fromHeaderEdge = (distance: number) => Math.max(0, distance - headerMargin);

/**
 * From iOS 26 on, parts that leave less than 32 points between them end up in a menu of the system, where none of them works.
 * Large iPhones take up to eight of these for their margins.
 */
const gap = Platform.OS === 'ios' ? 40 : 20;

/** How wide the first part of a header can be, in a window of this width, beside a button at the other end. */
export const widthBeside = (button: number, window: number) => window - 2 * headerMargin - gap - button;
