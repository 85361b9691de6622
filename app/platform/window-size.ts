import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The window that the app fills, read once when it starts. The app stands upright, even if the phone still lies. */
export const windowSize = { width: Math.min(width, height), height: Math.max(width, height) };

/** The widest that the app draws itself; a phone's app always fills the window. */
export const columnWidth: number | undefined = undefined;
