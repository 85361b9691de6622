import { createSelector, createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector, type StoreState } from '#/core/base/selectors';
import type { CountryRecord } from '#/core/records';
import { dialDigits, initialState } from './preference-slice';

/**
 * The chosen country with its dial code. It is a record even while none is chosen, so test its `id` or `name`.
 */
export type SelectedCountry = Partial<CountryRecord> & { countryCode?: string };

export const prefrencesRootSelector = sliceSelector('preference', initialState);

/** The country whose offers the lists show. */
export const marketSelector = (state: StoreState) =>
  prefrencesRootSelector(state).selectedCountry?.alpha2Code;

const countries = fieldSelector(prefrencesRootSelector, 'countries')();
const location = fieldSelector(prefrencesRootSelector, 'currentLocation')();

export const selectedCountrySelector = () =>
  createSelector(
    [fieldSelector(prefrencesRootSelector, 'selectedCountry')()],
    (country): SelectedCountry => ({ ...country, countryCode: dialDigits(country?.mncc) }),
  );
export const countryMobileCodesSelector = () =>
  createSelector([countries], (list) => list.map(({ alpha2Code, mncc }) => ({ alpha2Code, mncc })));
export const countryCodesSelector = fieldSelector(prefrencesRootSelector, 'countryCode');
export const countriesErrorMessageSelector = fieldSelector(prefrencesRootSelector, 'countriesErrorMessage');

const defaultCountry = createSelector([countries, location], (list, current) =>
  list.find(({ alpha2Code }) => alpha2Code === current?.country_code),
);

const preferenceStateSelector = createStructuredSelector({
  countries,
  userSelectedLanguage: fieldSelector(prefrencesRootSelector, 'selectedLanguage')(),
  boardingScreenLoading: fieldSelector(prefrencesRootSelector, 'isLoading')(),
  defaultCountrySelected: defaultCountry,
  currentLocation: location,
  isCountryAvaliable: (state: Parameters<typeof defaultCountry>[0]) => defaultCountry(state) !== undefined,
  selectedCountry: selectedCountrySelector(),
  listOfCountryCodes: countryMobileCodesSelector(),
  countryCode: countryCodesSelector(),
  countriesErrorMessage: countriesErrorMessageSelector(),
});
export default preferenceStateSelector;
