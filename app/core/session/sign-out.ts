import type { Store } from 'redux';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { storageDelete, storageRead } from '#/core/base/storage';
import { attempt, call, detached, put, type Workflow } from '#/core/base/workflows';
import { showFlashMessage, takeBackLasting } from '#/core/flash-messages';
import type { DeviceRegistrationRecord, Id } from '#/core/records';
import { deleteDeviceTokenService, logoutService } from '#/core/services/users';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { HomeActions } from '#/features/browse/state/home-slice';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { marketingProfile } from '#/platform/marketing-profile';
import { afterPicking } from '#/platform/picking';
import { deletePushToken } from '#/platform/push-token';
import { rootScreenSelector } from './root-selectors';
import { RootScreenActions } from './root-slice';

/** Removes what the device still holds of the session. */
function* clearSession(): Workflow {
  yield* put(HomeActions.homeRatedOrderClear());
  yield* put(MyAddressActions.addressesClear());
  yield* put(MyItemsActions.resetPaidOrderCount());
  yield* call(storageDelete, 'accessToken');
  yield* call(storageDelete, 'userId');
  yield* call(storageDelete, 'deviceInfo');
}

/**
 * Whether somebody has logged in since a session with this token was to end. A login stores its token a moment before the
 * store learns of it and ends the sign-out: until then, the rest of it would end the new session.
 */
function* hasNewSession(leaving: string | null): Workflow<boolean> {
  const token = yield* call(storageRead<string>, 'accessToken');
  return Boolean(token) && token !== leaving;
}

/** Tells the marketplace that the user, and this device with them, has gone. */
function* leaveMarketplace(token: string | null): Workflow {
  const deviceId = (yield* call(storageRead<DeviceRegistrationRecord>, 'deviceInfo'))?.id;
  const userId = yield* call(storageRead<Id>, 'userId');
  if (!userId) return;
  if (deviceId) {
    // Whoever closes the app now, or logs in, is still to get push messages. For that, this device has to register anew.
    yield* call(storageDelete, 'deviceInfo');
    const { status } = yield* call(deleteDeviceTokenService, { userId, deviceId });
    if (yield* hasNewSession(token)) return;
    yield* detached('Push token removal', deletePushToken);
    // The marketplace takes the token no more: there is no session left to log out of.
    if (status === 401) return;
  }
  yield* call(logoutService);
}

/** Who the messages on the screen are for. */
let reader: Id | null = null;

/**
 * Takes the messages away that another user has left on the screen. After a session that has ended by itself they stay:
 * that user still has to learn that something may have gone out.
 */
export function showMessagesTo(userId: Id | null) {
  if (reader !== null && reader !== userId) takeBackLasting();
  reader = userId;
}

/** The user's own sign-out, which a guest start runs too. No outside service can keep the user signed in here. */
export function* clearStorageSaga(): Workflow {
  const token = yield* call(storageRead<string>, 'accessToken');
  yield* attempt('Marketing log-out', marketingProfile.logout);
  yield* attempt('Server log-out', () => leaveMarketplace(token));
  if (yield* hasNewSession(token)) return;
  yield* call(clearSession);
  yield* put(RootScreenActions.signOutSuccess());
  // Without a token, a guest has started the app. After a session that has ended by itself, Android can draw it anew.
  if (token) yield* call(showMessagesTo, null);
  yield* put(SocketActions.setUnreadMessageCount(0));
}

/** The signed-in state is cleared already, and no server is asked. */
export function* clearStorageDeactivateSaga(): Workflow {
  yield* call(clearSession);
}

/**
 * Signs a user out whose token the marketplace refuses, and tells them. Several requests may be refused together: only
 * the first finds somebody to tell.
 */
export async function endRefusedSession({
  getState,
  dispatch,
}: Pick<Store<object, AnyAction>, 'getState' | 'dispatch'>) {
  await afterPicking();
  const { userProfile, accessToken } = rootScreenSelector(getState() as StoreState);
  dispatch(RootScreenActions.deactivateSignout());
  if (userProfile || accessToken) showFlashMessage({ type: 'warning', message: 'session_ended' });
}
