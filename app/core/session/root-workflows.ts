import { all, call, delay, put } from 'typed-redux-saga';
import { storageRead, storageWrite } from '#/core/base/storage';
import { on, watcher, type Workflow } from '#/core/base/workflows';
import { isUnknown, recordAnswer, type ApiResponse } from '#/core/http/response';
import { currentLocation } from '#/core/preference/current-location';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { CountriesStartupSaga } from '#/core/preference/preference-workflows';
import type { CountryRecord, DeviceRegistrationRecord, Id } from '#/core/records';
import { getProfileService } from '#/core/services/profile';
import { getSettingsProductListing } from '#/core/services/settings';
import { saveDeviceInfoService, updateDeviceInfoService } from '#/core/services/users';
import { i18n } from '#/i18n/i18n';
import { isSetUp } from './account-setup';
import { getFavouritesList, toggleFavouriteSaga } from './favourite-workflows';
import { RootScreenActions } from './root-slice';
import { clearStorageDeactivateSaga, clearStorageSaga } from './sign-out';

const retryAfter = 10_000;

function* retrievePreferences(country?: CountryRecord | null): Workflow {
  if (country) yield* put(PreferenceActions.retrievePrefrences(country, i18n.language));
}

/** Loads the profile of a stored sign-in. Only one that got no answer is worth another try. */
function* loadProfile(userId: Id): Workflow<'restored' | 'gone' | 'replaced' | 'unanswered'> {
  const answer = recordAnswer(yield* call(getProfileService, userId));
  // The user may have signed out, and another in, while the profile was on its way.
  if ((yield* call(storageRead<Id>, 'userId')) !== userId) return 'replaced';
  if (isUnknown(answer)) {
    yield* put(RootScreenActions.signOut());
    return 'gone';
  }
  if (!answer.ok) return 'unanswered';
  const profile = answer.data;
  yield* put(RootScreenActions.userStored(profile));
  const complete = profile.id && isSetUp(profile);
  yield* put(complete ? RootScreenActions.accountSetupHide() : RootScreenActions.accountSetupShow());
  return 'restored';
}

function* restoreUserSaga({ userId, country }: ReturnType<typeof RootScreenActions.restoreUser>): Workflow {
  yield* put(RootScreenActions.accountSetupHide());
  yield* call(retrievePreferences, country);
  let outcome = userId ? yield* call(loadProfile, userId) : 'replaced';
  // Ends the loader and keeps the session: without it nobody could log in again from My Account.
  if (outcome === 'replaced' || outcome === 'unanswered') yield* put(RootScreenActions.signOutFailed());
  while (userId && outcome === 'unanswered') {
    yield* delay(retryAfter);
    if ((yield* call(storageRead<Id>, 'userId')) !== userId) return;
    outcome = yield* call(loadProfile, userId);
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

/** Keeps the device's registration, unless somebody has signed in or out since: it would pass for theirs. */
function* registerDevice(register: () => Promise<ApiResponse<DeviceRegistrationRecord>>): Workflow {
  const userId = yield* call(storageRead<Id>, 'userId');
  const answer = recordAnswer(yield* call(register));
  const isCurrent = (yield* call(storageRead<Id>, 'userId')) === userId;
  if (answer.ok && isCurrent) yield* call(storageWrite, 'deviceInfo', answer.data);
}

const endLoader = () => RootScreenActions.signOutFailed();

export const rootScreenSaga = watcher(
  on(RootScreenActions.restoreUser, restoreUserSaga, endLoader),
  on(RootScreenActions.restoreAnon, restoreAnonSaga),
  on(RootScreenActions.onStartup, startupSaga),
  on(RootScreenActions.favoriteListInitStart, getFavouritesList),
  on(RootScreenActions.favoriteListToggler, toggleFavouriteSaga),
  on(RootScreenActions.saveFCMToken, ({ data }) => registerDevice(() => saveDeviceInfoService(data))),
  on(RootScreenActions.updateFCMToken, ({ data }) => registerDevice(() => updateDeviceInfoService(data))),
  on(RootScreenActions.signOut, clearStorageSaga, endLoader),
  on(RootScreenActions.deactivateSignout, clearStorageDeactivateSaga),
);
