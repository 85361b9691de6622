import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { CountryRecord, Language } from '#/core/records';
import type { CurrentLocationRecord } from './current-location';

/** A country's codes, as the phone-number fields show and send them. */
export interface CountryCode {
  alpha2Code?: string;
  alpha3Code?: string;
  mncc?: string;
}

export interface PreferenceState {
  countries: CountryRecord[];
  selectedLanguage: Language | null;
  isLoading: boolean;
  currentLocation: CurrentLocationRecord | null;
  selectedCountry: CountryRecord | null;
  countryCode: CountryCode | null;
  countriesErrorMessage: string | null;
}

export const initialState: PreferenceState = {
  countries: [],
  selectedLanguage: null,
  isLoading: false,
  currentLocation: null,
  selectedCountry: null,
  countryCode: null,
  countriesErrorMessage: null,
};

const preferences = (country: CountryRecord, language: Language) => ({ country, language });

export const { Creators: PreferenceActions, Types: PreferenceTypes } = createActions({
  requestCountries: () => ({}),
  countriesSuccess: (countries: CountryRecord[], currentLocation: CurrentLocationRecord) => ({
    countries,
    currentLocation,
  }),
  countriesFail: (error?: string) => ({ error }),
  selectedPrefrences: preferences,
  modalSelectedPrefrences: preferences,
  retrievePrefrences: preferences,
  selectedLanguage: (language: Language) => ({ language }),
  selectedCountry: (country: CountryRecord) => ({ country }),
  updateSelectedCountry: (country: CountryRecord) => ({ country }),
  selectCountryCode: (code: CountryCode) => ({ code }),
});

const codesOf = ({ alpha2Code, alpha3Code, mncc }: CountryCode = {}): CountryCode => ({
  alpha2Code,
  alpha3Code,
  mncc,
});

/** "+965" → "965". */
export const dialDigits = (mncc?: string) => mncc?.slice(1);

const choose = (_: PreferenceState, { country, language }: ReturnType<typeof preferences>) => ({
  isLoading: false,
  selectedCountry: country,
  selectedLanguage: language,
});

export const preferenceReducer = createReducer(initialState, PreferenceActions, {
  requestCountries: () => ({ isLoading: true, countriesErrorMessage: null }),
  countriesSuccess: (_, { countries, currentLocation }) => {
    const local = countries.find(({ alpha2Code }) => alpha2Code === currentLocation.country_code);
    return {
      isLoading: false,
      countriesErrorMessage: null,
      countries,
      currentLocation,
      countryCode: { ...codesOf(local), mncc: dialDigits(local?.mncc) },
    };
  },
  countriesFail: (_, { error }) => ({ isLoading: false, countriesErrorMessage: error ?? null }),
  selectedPrefrences: choose,
  modalSelectedPrefrences: choose,
  retrievePrefrences: choose,
  selectedLanguage: (_, { language }) => ({ selectedLanguage: language }),
  selectedCountry: (_, { country }) => ({ selectedCountry: country }),
  updateSelectedCountry: ({ countries }, { country }) => ({
    selectedCountry: countries.find(({ alpha2Code }) => alpha2Code === country.alpha2Code) ?? null,
  }),
  selectCountryCode: (_, { code }) => ({ countryCode: codesOf(code) }),
});
