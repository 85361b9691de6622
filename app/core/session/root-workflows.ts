import { userLeft } from '#/core/base/slices';
import { storageDelete, storageRead, storageWrite } from '#/core/base/storage';
import {
  all,
  call,
  delay,
  endedBy,
  on,
  put,
  uncancelled,
  watcher,
  type Workflow,
} from '#/core/base/workflows';
import { isUnknown, recordAnswer, type ApiResponse } from '#/core/http/response';
import { currentLocation } from '#/core/preference/current-location';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { CountriesStartupSaga } from '#/core/preference/preference-workflows';
import type { DeviceRegistrationRecord, Id } from '#/core/records';
import { getSettingsProductListing } from '#/core/services/settings';
import { saveDeviceInfoService, updateDeviceInfoService } from '#/core/services/users';
import { setAppBadge } from '#/platform/app-badge';
import { getAuthenticatedUser, loadProfile, retrievePreferences } from './authenticated-user';
import { getFavouritesList, toggleFavouriteSaga } from './favourite-marks';
import { RootScreenActions, type DeviceRegistration } from './root-slice';
import { clearStorageDeactivateSaga, clearStorageSaga, showMessagesTo } from './sign-out';

const firstRetryAfter = 1000;
const longestWait = 10_000;

/** Takes a step again and again, with growing pauses before it, until it completes with true. */
function* retry(step: () => Workflow<boolean>): Workflow {
  for (let wait = firstRetryAfter; ; wait = Math.min(2 * wait, longestWait)) {
    yield* delay(wait);
    if (yield* step()) return;
  }
}

/** Without its profile, a stored sign-in can do little. So the profile is asked for until it comes. */
function* restoreUserSaga({ userId, country }: ReturnType<typeof RootScreenActions.restoreUser>): Workflow {
  yield* call(showMessagesTo, userId);
  if (yield* getAuthenticatedUser({ userId, country })) return;
  // Ends the loader and keeps the session: without it nobody could log in again from My Account.
  yield* put(RootScreenActions.signOutFailed());
  yield* retry(function* () {
    const isSignedIn = userId && (yield* call(storageRead<Id>, 'userId')) === userId;
    return !isSignedIn || (yield* loadProfile(userId));
  });
}

function* restoreAnonSaga({ country }: ReturnType<typeof RootScreenActions.restoreAnon>): Workflow {
  yield* retrievePreferences(country);
  yield* put(RootScreenActions.signOut());
}

/** Asks for the limits of listings. */
function* getProductListingSettings() {
  return recordAnswer(yield* call(getSettingsProductListing));
}

/** The walkthrough comes first and the requests go out together, so that no slow server keeps the tab bar dead. */
function* startupSaga(): Workflow {
  const skipped = yield* call(storageRead<boolean>, 'skippedWalkthrough');
  yield* put(skipped ? RootScreenActions.hideWalkThrough() : RootScreenActions.startWalkThrough());
  const { settings, countries } = yield* all({
    settings: call(getProductListingSettings),
    countries: call(CountriesStartupSaga),
  });
  if (settings.ok) yield* put(RootScreenActions.productListingSettingsSuccess(settings.data));
  if (countries) yield* put(PreferenceActions.countriesSuccess(countries, currentLocation));
}

/**
 * Keeps the device's registration for the next start, which compares it with the device. What was sent counts, however
 * much of it the marketplace repeats: the phone would otherwise register anew at every start.
 *
 * Without a connection it is sent until it arrives. Until then, whoever has logged out would go on getting the messages of
 * the account that they have left.
 */
function* registerDevice(
  { body }: DeviceRegistration,
  register: () => Promise<ApiResponse<DeviceRegistrationRecord>>,
) {
  let answer = yield* call(register);
  if (!answer.ok && answer.status === undefined) {
    yield* retry(function* () {
      answer = yield* call(register);
      return answer.status !== undefined;
    });
  }
  // The next start registers a device anew that the marketplace no longer knows.
  if (isUnknown(answer)) yield* call(storageDelete, 'deviceInfo');
  if (!answer.ok) return undefined;
  const device = { ...answer.data, ...body };
  yield* call(storageWrite, 'deviceInfo', device);
  return device;
}

/** A new registration may be nobody's, although somebody is signed in: the marketplace learns at once whose it is. */
function* saveDeviceSaga({ data }: ReturnType<typeof RootScreenActions.saveFCMToken>): Workflow {
  const device = yield* registerDevice(data, () => saveDeviceInfoService(data));
  const userId = yield* call(storageRead<Id>, 'userId');
  if (!device?.id || device.userId || !userId) return;
  yield* put(RootScreenActions.updateFCMToken({ userId, deviceId: device.id, body: { ...device, userId } }));
}

const { signIn, signOut } = RootScreenActions;
const endLoader = () => RootScreenActions.signOutFailed();

export const rootScreenSaga = watcher(
  endedBy([signIn.type, signOut.type], on(RootScreenActions.restoreUser, restoreUserSaga, endLoader)),
  on(RootScreenActions.restoreAnon, restoreAnonSaga),
  on(RootScreenActions.onStartup, startupSaga),
  on(RootScreenActions.favoriteListInitStart, getFavouritesList),
  uncancelled(on(RootScreenActions.favoriteListToggler, toggleFavouriteSaga)),
  // What was registered for one user, or for a guest, would pass for the registration of whoever comes next.
  ...[
    on(RootScreenActions.saveFCMToken, saveDeviceSaga),
    on(RootScreenActions.updateFCMToken, ({ data }) =>
      registerDevice(data, () => updateDeviceInfoService(data)),
    ),
  ].map((registration) => endedBy([signIn.type, userLeft.type], registration)),
  // Somebody who logs in while the servers are still being told has a session that is not to be ended.
  endedBy([signIn.type], on(signOut, clearStorageSaga, endLoader)),
  on(RootScreenActions.deactivateSignout, clearStorageDeactivateSaga),
  on(signIn, ({ user }) => call(showMessagesTo, user.id)),
  { type: userLeft.type, work: () => call(setAppBadge, 0) },
);
