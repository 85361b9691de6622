import { call, put } from 'typed-redux-saga';
import { storageDelete, storageRead } from '#/core/base/storage';
import { attempt, detached, type Workflow } from '#/core/base/workflows';
import type { DeviceRegistrationRecord, Id } from '#/core/records';
import { deleteDeviceTokenService, logoutService } from '#/core/services/users';
import { NewNotificationActions } from '#/device/notifications/notification-slice';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { HomeActions } from '#/features/browse/state/home-slice';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { marketingProfile } from '#/platform/marketing-profile';
import { deletePushToken } from '#/platform/push-token';
import { RootScreenActions } from './root-slice';

/** Removes what the device still holds of the session. */
function* clearSession(): Workflow {
  yield* put(HomeActions.homeRatedOrderClear());
  yield* put(MyAddressActions.addressesClear());
  yield* put(MyItemsActions.resetPaidOrderCount());
  yield* call(storageDelete, 'accessToken');
  yield* call(storageDelete, 'userId');
  yield* call(storageDelete, 'deviceInfo');
  yield* put(NewNotificationActions.resetNotificationScreen());
}

/** Whether somebody has signed in since `token` was read: that session is not ours to end. */
function* isReplaced(token: string | null): Workflow<boolean> {
  const current = yield* call(storageRead<string>, 'accessToken');
  return Boolean(current) && current !== token;
}

/** Tells the outside services. None of them can keep the user signed in here. */
function* leaveServices(token: string | null): Workflow {
  yield* attempt('Marketing log-out', marketingProfile.logout);
  const deviceInfo = yield* call(storageRead<DeviceRegistrationRecord>, 'deviceInfo');
  const userId = yield* call(storageRead<Id>, 'userId');
  if (!userId) return;
  const deviceId = deviceInfo?.id;
  if (deviceId) {
    yield* attempt('Device removal', () => deleteDeviceTokenService({ userId, deviceId }));
    // The calls below would reach the new session: its push token, and the token that requests carry now.
    if (yield* call(isReplaced, token)) return;
    yield* detached('Push token removal', deletePushToken);
  }
  yield* attempt('Server log-out', logoutService);
}

/** The user's own sign-out, which a guest start runs too. */
export function* clearStorageSaga(): Workflow {
  const token = yield* call(storageRead<string>, 'accessToken');
  yield* call(leaveServices, token);
  if (yield* call(isReplaced, token)) {
    yield* put(RootScreenActions.signOutFailed());
    return;
  }
  yield* call(clearSession);
  yield* put(RootScreenActions.signOutSuccess());
  yield* put(SocketActions.setUnreadMessageCount(0));
}

/** After a refused token: the signed-in state is cleared already, and no server is asked. */
export function* clearStorageDeactivateSaga(): Workflow {
  yield* call(clearSession);
}
