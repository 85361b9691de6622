import { Platform } from 'react-native';
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestBackgroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

/** Waits for no satellites where the user allows the approximate position only, which networks give sooner. */
async function newFix() {
  const { android } = await getForegroundPermissionsAsync();
  const accuracy = android?.accuracy === 'coarse' ? Accuracy.Balanced : Accuracy.High;
  return getCurrentPositionAsync({ accuracy });
}

export const position = {
  /** Where the device is, as exactly as it may tell; a fix of at most this age may be reused. */
  async current(maximumAge: number) {
    const { coords } = (await getLastKnownPositionAsync({ maxAge: maximumAge })) ?? (await newFix());
    return { lat: coords.latitude, lng: coords.longitude };
  },
  authorise: async () =>
    (
      await (Platform.OS === 'ios'
        ? requestBackgroundPermissionsAsync()
        : requestForegroundPermissionsAsync())
    ).status,
};
