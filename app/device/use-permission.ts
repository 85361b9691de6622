import { showAlert } from '#/platform/alert';
import { permissions, permissionSets, type Permission } from '#/platform/permissions';
import type { PermissionState } from '#/platform/types';
import { checkMultiplePermissions, isLocationAllowed, openPermissionSetting } from './use-permissions';

/** Asks only where the answer is still open. */
async function stateOf(permission?: Permission): Promise<PermissionState | undefined> {
  if (!permission) return 'granted';
  try {
    const state = await permissions.check(permission);
    return state === 'granted' || state === 'unavailable' ? state : await permissions.request(permission);
  } catch {
    return undefined;
  }
}

const isRefused = (state?: PermissionState) => state === 'denied' || state === 'blocked';

function showSettingsAlert(refused: string[]) {
  showAlert('Permission', `Please allow ${refused.join(', ')} permission from setting.`, [
    {
      text: 'Cancel',
      style: 'cancel',
      onPress: () => {
        if (__DEV__) console.log('Cancel Pressed');
      },
    },
    { text: 'Open setting', onPress: () => void openPermissionSetting() },
  ]);
}

async function isMediaAllowed() {
  const camera = await stateOf(permissionSets.camera);
  const photos = await stateOf(permissionSets.photos);
  const refused = [isRefused(camera) && 'camera', isRefused(photos) && 'photos'].filter(
    (name) => name !== false,
  );
  if (refused.length > 0) showSettingsAlert(refused);
  // Some phones keep no photo library, and an iPhone's user may allow some photos only. Neither is a reason to refuse.
  return camera === 'granted' && photos !== undefined && !isRefused(photos);
}

/** The chat's permission check. It is no hook; screens know it by this name among the hooks. */
export const usePermission = {
  /** Calls back with whether the camera and the photo library may be used. */
  checkMediaPermission(onDone: (isAllowed: boolean) => void) {
    void isMediaAllowed().then(onDone);
  },
  /** Background use is asked for after the rest: Android ignores a request for both at once. */
  checkLocationPermission: async () =>
    (await isLocationAllowed()) && checkMultiplePermissions(permissionSets.backgroundLocation),
};
