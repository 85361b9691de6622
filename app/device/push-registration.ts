import { storageRead } from '#/core/base/storage';
import type { DeviceRegistrationRecord, Id } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { i18n } from '#/i18n/i18n';
import { pushMessages } from '#/platform/push-messages';
import { readPushToken } from '#/platform/push-token';
import { getDeviceInfo } from './device-info';

/** What the marketplace must learn to reach this device by push; nothing when it knows already. */
export async function pushRegistration() {
  if (!(await pushMessages.requestPermission())) return;
  const deviceToken = await readPushToken();
  if (!deviceToken) return;
  const userId = await storageRead<Id>('userId');
  const stored = await storageRead<DeviceRegistrationRecord>('deviceInfo');
  const { brand, model, appVersion } = getDeviceInfo();
  const device = { deviceToken, deviceType: `${brand} ${model}`, appVersion, language: i18n.language };

  // Another token needs a registration of its own: the stored one may have come with the backup of a phone that still
  // uses it, and would go when its user signs out there.
  const known = stored?.deviceToken === deviceToken ? stored : undefined;
  if (known?.id && known.language === device.language && (known.userId || !userId)) return;
  return known?.id && userId
    ? RootScreenActions.updateFCMToken({ userId, deviceId: known.id, body: { ...known, ...device, userId } })
    : RootScreenActions.saveFCMToken({ body: device });
}
