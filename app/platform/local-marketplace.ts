import { Platform } from 'react-native';

/** Where a development build finds the marketplace that `npm start` runs; an Android emulator sees its host there. */
export const localMarketplace =
  Platform.OS === 'android' ? 'http://10.0.2.2:4000/' : 'http://localhost:4000/';
