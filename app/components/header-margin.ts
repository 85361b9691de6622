import { Platform } from 'react-native';

/** What phones leave free at both ends of a header: so much, or up to eight points more. Browsers leave nothing. */
export const headerMargin = Platform.OS === 'web' ? 0 : 16;

/** The margin that a part of a header needs beside the header's own, to stand this far from the edge. */
export const fromHeaderEdge = (distance: number) => Math.max(0, distance - headerMargin);
