import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * The window that the app fills, read once when it starts: Android keeps it that size, as `app.config.ts` asks. The app
 * stands upright, even if the phone still lies.
 */
export const windowSize = { width: Math.min(width, height), height: Math.max(width, height) };

/** The widest that the app draws itself; a phone's app always fills the window. */
export const columnWidth: number | undefined = undefined;
