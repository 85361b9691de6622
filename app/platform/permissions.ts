import { Platform } from 'react-native';
import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import {
  PERMISSIONS,
  check,
  openSettings,
  request,
  requestMultiple,
  type Permission,
} from 'react-native-permissions';
import { untilActive } from './app-activity';
import { requestNotificationPermission } from './notification-permission';
import { sharedQuestion } from './shared-question';
import type { PermissionState } from './types';

export type { Permission };

const { ANDROID, IOS } = PERMISSIONS;
const isIOS = Platform.OS === 'ios';

interface PermissionSets {
  location: Permission[];
  /** Where the device is while the app is not in use. */
  backgroundLocation: Permission[];
  storageWrite: Permission[];
  /** For new photos and videos. To choose some from the gallery, its picker asks by itself. */
  camera: Permission[];
}

export const permissionSets: PermissionSets = isIOS
  ? {
      location: [IOS.LOCATION_WHEN_IN_USE],
      backgroundLocation: [IOS.LOCATION_ALWAYS],
      storageWrite: [],
      camera: [IOS.CAMERA],
    }
  : {
      location: [ANDROID.ACCESS_FINE_LOCATION, ANDROID.ACCESS_COARSE_LOCATION],
      backgroundLocation: [ANDROID.ACCESS_BACKGROUND_LOCATION],
      storageWrite: [ANDROID.WRITE_EXTERNAL_STORAGE],
      // The phone's own camera needs none, as long as the app declares none.
      camera: [],
    };

export const permissions = {
  hasSettings: true,
  /** Reads a permission's state without asking the user. */
  check: (permission: Permission): Promise<PermissionState> => check(permission),
  request: (permission: Permission): Promise<PermissionState> => request(permission),
  /** Asks for all at once. The states come in the order of the list. */
  async requestAll(list: Permission[]): Promise<PermissionState[]> {
    const states = await requestMultiple(list);
    return list.map((permission) => states[permission]);
  },
  /** Android's permission to show notifications. iOS has none of that name and asks when the app registers for push. */
  requestNotifications: async (): Promise<PermissionState> =>
    isIOS ? 'unavailable' : requestNotificationPermission(),
  /**
   * The consent to be tracked across apps. Where no consent is needed nothing is asked, and the answer is true. An iPhone
   * that shows another question doesn't ask this one, and says at once that nothing is decided. So it comes after the
   * question about notifications, with which every first run begins.
   */
  requestTracking: sharedQuestion(async (): Promise<PermissionState | true> => {
    if (!isIOS) return true;
    await requestNotificationPermission().catch(() => undefined);
    await untilActive();
    const { granted, canAskAgain } = await requestTrackingPermissionsAsync();
    return granted ? 'granted' : canAskAgain ? 'denied' : 'blocked';
  }),
  /** Opens this app's page of the system settings. */
  openSettings: () => openSettings('application'),
};
