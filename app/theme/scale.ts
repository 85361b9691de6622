import { Dimensions } from 'react-native';
import { phoneWidth } from '#/platform/window-size';

/** The width of the window for which the app was designed. */
const designWidth = 350;
const designHeight = 680;

export const scale = (size: number) => (phoneWidth / designWidth) * size;
export const verticalScale = (size: number) => (Dimensions.get('window').height / designHeight) * size;

/**
 * Converts a size of the design to this window. A larger window makes it grow, by half as much with the usual `factor`.
 */
export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor;
