import { showAlert } from '#/platform/alert';
import { permissions, permissionSets } from '#/platform/permissions';
import { checkMultiplePermissions, isLocationAllowed, openPermissionSetting } from './use-permissions';

function showSettingsAlert() {
  showAlert('Permission', 'Please allow camera permission from setting.', [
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

/** Where there is no camera, or no answer, the picker tells the user when it opens. */
async function isCameraAllowed() {
  const states = await Promise.all(permissionSets.camera.map(permissions.request)).catch(() => []);
  const isRefused = states.some((state) => state === 'denied' || state === 'blocked');
  if (isRefused) showSettingsAlert();
  return !isRefused;
}

/** The chat's permission check. It is no hook; screens know it by this name among the hooks. */
export const usePermission = {
  /** Calls back with whether the user may take photos and videos. The gallery's picker asks by itself. */
  checkMediaPermission(onDone: (isAllowed: boolean) => void) {
    void isCameraAllowed().then(onDone);
  },
  /** Background use is asked for after the rest: Android ignores a request for both at once. */
  checkLocationPermission: async () =>
    (await isLocationAllowed()) && checkMultiplePermissions(permissionSets.backgroundLocation),
};
