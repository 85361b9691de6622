import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/platform/alert';
import { permissions, permissionSets, type Permission } from '#/platform/permissions';
import type { PermissionState } from '#/platform/types';

const isAllowed = (state: PermissionState) => state === 'granted' || state === 'limited';

export const checkPermission = async (permission: Permission) =>
  (await permissions.check(permission)) === 'granted';

/** Asks the user for whatever is not decided yet; true when all of the list is allowed. */
export async function checkMultiplePermissions(list: Permission[]) {
  return list.length === 0 || (await permissions.requestAll(list)).every(isAllowed);
}

/**
 * Asks for the position. One permission of the list is enough: since Android 12 the user may allow the approximate
 * position alone, and would be asked for the exact one again and again.
 */
export async function isLocationAllowed() {
  const states = await Promise.all(permissionSets.location.map(permissions.check));
  return states.some(isAllowed) || (await permissions.requestAll(permissionSets.location)).some(isAllowed);
}

export async function openPermissionSetting() {
  try {
    await permissions.openSettings();
  } catch {
    if (__DEV__) console.warn('cannot open settings');
  }
}

/** Tells what the phone refuses the app, and leads to where the user can change it. */
export function showSettingsAlert(value: string) {
  const text = (key: string) => i18n.t(key, { ns: 'permissions', value });
  showAlert(
    text('permission_request'),
    text('permission_message'),
    [
      { text: text('cancel'), style: 'destructive' },
      { text: text('go_to_settings'), onPress: () => void openPermissionSetting() },
    ],
    { cancelable: false },
  );
}

/** Undefined when the device could not tell, which callers take for a refusal. */
async function answer<Result>(ask: () => Promise<Result>, onFailure?: (error: unknown) => void) {
  try {
    return await ask();
  } catch (error) {
    onFailure?.(error);
    return undefined;
  }
}

async function withAlert(isGranted: Promise<boolean>, showsAlert: boolean, value: string) {
  const granted = await isGranted;
  if (!granted && showsAlert) showSettingsAlert(value);
  return granted;
}

const operations = {
  checkForLocationPermission: (showsAlert = false) =>
    answer(() => withAlert(isLocationAllowed(), showsAlert, 'access your location')),
  /** Whether the user may take photos and videos. To choose some from the gallery, nothing is asked here. */
  checkForMediaPermission: (showsAlert = false) =>
    answer(() =>
      withAlert(checkMultiplePermissions(permissionSets.camera), showsAlert, 'access your camera'),
    ),
  notificationPermission: (showsAlert = false) =>
    answer(
      () => withAlert(permissions.requestNotifications().then(isAllowed), showsAlert, 'enable notifications'),
      (error) => {
        if (__DEV__) console.log('error', error);
      },
    ),
  writeFilePermission: () =>
    answer(() =>
      withAlert(checkMultiplePermissions(permissionSets.storageWrite), true, 'access your storage'),
    ),
  /** The user's answer, or true where no consent is needed. Only "granted" is a consent. */
  trackingPermissionCheck: () => answer(permissions.requestTracking),
  openPermissionSetting,
};

/** What the device may do for the app. Each call asks the device afresh. */
export const usePermissions = () => operations;
