import { Platform } from 'react-native';
import {
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import * as Device from 'expo-device';

let uniqueId = Platform.OS === 'android' ? getAndroidId() : '';
// iOS gives its id with a delay. It is there long before the device registers for the first time.
if (Platform.OS === 'ios') {
  void getIosIdForVendorAsync().then(
    (id) => (uniqueId = id ?? ''),
    () => undefined,
  );
}

/** What the phone tells about itself. */
export const deviceDetails = {
  os: Platform.OS as 'ios' | 'android' | 'web',
  uniqueId: () => uniqueId,
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
  version: nativeApplicationVersion ?? '',
  build: nativeBuildVersion ?? '',
  locale: () => Intl.DateTimeFormat().resolvedOptions().locale,
  manufacturer: async () => Device.manufacturer ?? '',
  isTablet: () => Device.deviceType === Device.DeviceType.TABLET,
  isEmulator: async () => !Device.isDevice,
};
