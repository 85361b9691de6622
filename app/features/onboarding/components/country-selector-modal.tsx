import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import INR from '#/assets/images/flags/INR.png';
import KWD from '#/assets/images/flags/KWD.png';
import SAR from '#/assets/images/flags/SAR.png';
import { Spinner } from '#/components/basic';
import { BottomSheet, FailureNote } from '#/components/composite';
import preferenceStateSelector from '#/core/preference/preference-selectors';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { useSlice } from '#/core/store/use-slice';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions, settingsReducer } from '#/features/account/state/settings-slice';
import { useLanguage } from '#/i18n/use-translation';
import { SheetChoice } from './sheet-choice';

export interface SheetProps {
  visible: boolean;
  /** Called to close. */
  visibleFun: () => void;
}

const flags: Partial<Record<string, number>> = { KWD, SAR, INR };

/** Lets the user change the country, whose market and currency the whole app then shows. */
export function CountrySelectorModal({ visible, visibleFun }: SheetProps) {
  useSlice('settings', settingsReducer);
  const dispatch = useDispatch();
  const language = useLanguage();
  const { countryList: countries, isLoadingCountries } = useSelector(settingsStateSelector);
  const { selectedCountry, defaultCountrySelected } = useSelector(preferenceStateSelector);
  const marked = selectedCountry.id ? selectedCountry : defaultCountrySelected;

  // Asked for before the sheet shows, and again at an opening without them.
  const load = () => dispatch(SettingsActions.countryListRequest(language));
  const loadMissing = useEffectEvent(() => {
    if (countries.length === 0 && !isLoadingCountries) load();
  });
  useEffect(() => void dispatch(SettingsActions.countryListRequest(language)), [dispatch, language]);
  useEffect(() => {
    if (visible) loadMissing();
  }, [visible]);

  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} title="select_country" intlType="settings">
      {countries.length > 0 ? (
        <ScrollView role="radiogroup" style={styles.list}>
          {countries.map((country) => (
            <SheetChoice
              key={country.id}
              label={country.name}
              picture={flags[country.defaultCurrencyCode ?? '']}
              selected={country.alpha3Code === marked?.alpha3Code}
              onPress={() => {
                dispatch(PreferenceActions.selectedCountry(country));
                visibleFun();
              }}
            />
          ))}
        </ScrollView>
      ) : isLoadingCountries ? (
        <Spinner size="large" style={styles.loader} />
      ) : (
        <FailureNote onRetry={load} />
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 }, loader: { margin: 24 } });
