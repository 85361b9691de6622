import { storageWrite } from '#/core/base/storage';
import { call, on, put, select, watcher, type Workflow } from '#/core/base/workflows';
import { listAnswer, serverMessage } from '#/core/http/response';
import type { CountryRecord } from '#/core/records';
import { backendCountriesService } from '#/core/services/settings';
import { RootScreenActions } from '#/core/session/root-slice';
import { currentLocation } from './current-location';
import preferenceStateSelector, { prefrencesRootSelector } from './preference-selectors';
import { PreferenceActions } from './preference-slice';

type Chosen = ReturnType<typeof PreferenceActions.selectedPrefrences>;

/** The country list as start-up asks for it: the served countries, or nothing once the failure is noted. */
export function* CountriesStartupSaga(): Workflow<CountryRecord[] | undefined> {
  const answer = listAnswer(yield* call(backendCountriesService));
  // Without any, nobody could choose, and the list of the last start is better than none.
  if (answer.ok && answer.data.length > 0) return answer.data;
  yield* put(PreferenceActions.countriesFail(serverMessage(answer)));
}

function* countriesSaga(): Workflow {
  const countries = yield* call(CountriesStartupSaga);
  if (countries) yield* put(PreferenceActions.countriesSuccess(countries, currentLocation));
}

/**
 * A country in writing, to compare it. Its name is in the language in which it was chosen, and only what `updateCountry` has
 * stored holds the dial code.
 */
const written = (country: CountryRecord) =>
  JSON.stringify({ ...country, name: undefined, countryCode: undefined });

/**
 * Gives the chosen country the currency and the forms of today, in place of those of the day on which it was chosen: without
 * a field that the marketplace asks for by now, every new address would be refused. All prices are drawn anew with the
 * record, so it is only replaced if it has changed.
 */
function* renewChosenCountry(): Workflow {
  const { countries, selectedCountry: chosen } = yield* select(prefrencesRootSelector);
  const served = countries.find(({ alpha2Code }) => alpha2Code === chosen?.alpha2Code);
  if (chosen && served && written(served) !== written(chosen)) {
    yield* put(PreferenceActions.updateSelectedCountry(served));
  }
}

const changeCountry = function* ({ country }: { country: CountryRecord }): Workflow {
  yield* call(storageWrite, 'country', country);
};

function* updateCountry(): Workflow {
  const { selectedCountry } = yield* select(preferenceStateSelector);
  yield* call(storageWrite, 'country', selectedCountry);
}

function* fallBackMetaDataSaga({ country, language }: Pick<Chosen, 'country' | 'language'>): Workflow {
  yield* call(storageWrite, 'country', country);
  yield* call(storageWrite, 'language', language);
}

/** Ends the first run: the restored guest start opens the main screens. */
function* firstRunPreferencesSaga(chosen: Chosen): Workflow {
  yield* call(storageWrite, 'boardingFinished', true);
  yield* call(fallBackMetaDataSaga, chosen);
  yield* put(RootScreenActions.restoreAnon(true, chosen.country));
}

export const countriesScreenSagaWatcher = watcher(
  on(PreferenceActions.requestCountries, countriesSaga, () => PreferenceActions.countriesFail()),
  // The list of countries and the country that the device has stored come in any order.
  on(PreferenceActions.countriesSuccess, renewChosenCountry),
  on(PreferenceActions.retrievePrefrences, renewChosenCountry),
  on(PreferenceActions.selectedCountry, changeCountry),
  on(PreferenceActions.updateSelectedCountry, updateCountry),
  on(PreferenceActions.selectedPrefrences, firstRunPreferencesSaga),
  on(PreferenceActions.modalSelectedPrefrences, fallBackMetaDataSaga),
);
