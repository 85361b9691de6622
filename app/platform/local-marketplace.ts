import { Platform } from 'react-native';

/**
 * Where a development build finds the marketplace of `npm start`. An Android emulator reaches its host by another
 * address.
 */
export const localMarketplace =
  Platform.OS === 'android' ? 'http://10.0.2.2:4000/' : 'http://localhost:4000/';
