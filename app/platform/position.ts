import { Platform } from 'react-native';
import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestBackgroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

export const position = {
  /** Where the device is, exactly; a fix of at most this age may be reused. */
  async current(maximumAge: number) {
    const known = await getLastKnownPositionAsync({ maxAge: maximumAge });
    const { coords } = known ?? (await getCurrentPositionAsync({ accuracy: Accuracy.High }));
    return { lat: coords.latitude, lng: coords.longitude };
  },
  authorise: async () =>
    (
      await (Platform.OS === 'ios'
        ? requestBackgroundPermissionsAsync()
        : requestForegroundPermissionsAsync())
    ).status,
};
