import { all, call, delay, put, select } from 'typed-redux-saga';
import { storageRead, storageWrite } from '#/core/base/storage';
import { on, watcher, type Workflow } from '#/core/base/workflows';
import { isUnknown, recordAnswer } from '#/core/http/response';
import { currentLocation } from '#/core/preference/current-location';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { CountriesStartupSaga } from '#/core/preference/preference-workflows';
import type { CountryRecord, Id } from '#/core/records';
import { getProfileService } from '#/core/services/profile';
import { getSettingsProductListing } from '#/core/services/settings';
import { saveDeviceInfoService, updateDeviceInfoService } from '#/core/services/users';
import { i18n } from '#/i18n/i18n';
import { isSetUp } from './account-setup';
import { getFavouritesList, toggleFavouriteSaga } from './favourite-workflows';
import { selectUserProfile } from './root-selectors';
import { RootScreenActions, type DeviceRegistration, type DeviceRegistrationUpdate } from './root-slice';
import { clearStorageDeactivateSaga, clearStorageSaga } from './sign-out';

const userProfileOf = selectUserProfile();
const retryAfter = 10_000;

function* retrievePreferences(country?: CountryRecord | null): Workflow {
  if (country) yield* put(PreferenceActions.retrievePrefrences(country, i18n.language));
}

/** Restores a stored sign-in, or reloads the profile after a change of it. */
export function* getAuthenticatedUser(userId: Id | null, country?: CountryRecord | null): Workflow {
  yield* put(RootScreenActions.accountSetupHide());
  yield* call(retrievePreferences, country);
  if (!userId) {
    yield* put(RootScreenActions.signOutFailed());
    return;
  }
  const answer = recordAnswer(yield* call(getProfileService, userId));
  // The user may have signed out, and another in, while the profile was on its way.
  const isCurrent = (yield* call(storageRead<Id>, 'userId')) === userId;
  if (isCurrent && answer.ok) {
    const profile = answer.data;
    yield* put(RootScreenActions.userStored(profile));
    const complete = profile.id && isSetUp(profile);
    yield* put(complete ? RootScreenActions.accountSetupHide() : RootScreenActions.accountSetupShow());
  } else if (isCurrent && isUnknown(answer)) {
    yield* put(RootScreenActions.signOut());
  } else {
    // Ends the loader and keeps the session: without it nobody could log in again from My Account.
    yield* put(RootScreenActions.signOutFailed());
  }
}

/**
 * Without an answer the stored sign-in stays, though the app shows a guest. It is tried again for as long as nobody
 * else has logged in.
 */
function* restoreUserSaga({ userId, country }: ReturnType<typeof RootScreenActions.restoreUser>): Workflow {
  yield* call(getAuthenticatedUser, userId, country);
  while (userId && !(yield* select(userProfileOf))?.id) {
    yield* delay(retryAfter);
    if ((yield* call(storageRead<Id>, 'userId')) !== userId) return;
    yield* call(getAuthenticatedUser, userId);
  }
}

function* restoreAnonSaga({ country }: ReturnType<typeof RootScreenActions.restoreAnon>): Workflow {
  yield* call(retrievePreferences, country);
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

function* saveDeviceInfoSaga({ data }: { data: DeviceRegistration }): Workflow {
  const answer = recordAnswer(yield* call(saveDeviceInfoService, data));
  if (answer.ok) yield* call(storageWrite, 'deviceInfo', answer.data);
}

function* updateDeviceInfoSaga({ data }: { data: DeviceRegistrationUpdate }): Workflow {
  const answer = recordAnswer(yield* call(updateDeviceInfoService, data));
  if (answer.ok) yield* call(storageWrite, 'deviceInfo', answer.data);
}

const endLoader = () => RootScreenActions.signOutFailed();

export const rootScreenSaga = watcher(
  on(RootScreenActions.restoreUser, restoreUserSaga, endLoader),
  on(RootScreenActions.restoreAnon, restoreAnonSaga),
  on(RootScreenActions.onStartup, startupSaga),
  on(RootScreenActions.favoriteListInitStart, getFavouritesList),
  on(RootScreenActions.favoriteListToggler, toggleFavouriteSaga),
  on(RootScreenActions.saveFCMToken, saveDeviceInfoSaga),
  on(RootScreenActions.updateFCMToken, updateDeviceInfoSaga),
  on(RootScreenActions.signOut, clearStorageSaga, endLoader),
  on(RootScreenActions.deactivateSignout, clearStorageDeactivateSaga),
);
