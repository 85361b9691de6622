import { Dimensions } from 'react-native';

/** In a wide window the app stands as a phone-sized column. */
const maxColumnWidth = 480;

const { width, height } = Dimensions.get('window');
export const windowSize = { width: Math.min(width, maxColumnWidth), height };

export const columnWidth: number | undefined = windowSize.width;
