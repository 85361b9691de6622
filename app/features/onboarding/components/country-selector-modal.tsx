import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import INR from '#/assets/images/flags/INR.png';
import KWD from '#/assets/images/flags/KWD.png';
import SAR from '#/assets/images/flags/SAR.png';
import { BottomSheet } from '#/components/bottom-sheet';
import preferenceStateSelector from '#/core/preference/preference-selectors';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { useSlice } from '#/core/store/use-slice';
import { countryListData } from '#/features/account/state/settings-selectors';
import { SettingsActions, settingsReducer } from '#/features/account/state/settings-slice';
import { useLanguage } from '#/i18n/use-translation';
import { ChoiceRow } from './choice-row';

export interface SheetProps {
  visible: boolean;
  /** Called to close. */
  visibleFun: () => void;
}

const countriesOf = countryListData();
const flags: Partial<Record<string, number>> = { KWD, SAR, INR };

/** Lets the user change the country, whose market and currency the whole app then shows. */
export function CountrySelectorModal({ visible, visibleFun }: SheetProps) {
  useSlice('settings', settingsReducer);
  const dispatch = useDispatch();
  const language = useLanguage();
  const countries = useSelector(countriesOf);
  const { selectedCountry, defaultCountrySelected } = useSelector(preferenceStateSelector);
  const marked = selectedCountry.id ? selectedCountry : defaultCountrySelected;

  // Asked for before the sheet shows, and again at an opening without them.
  const isMissing = visible && countries.length === 0;
  useEffect(() => void dispatch(SettingsActions.countryListRequest(language)), [dispatch, language]);
  useEffect(() => {
    if (isMissing) dispatch(SettingsActions.countryListRequest(language));
  }, [dispatch, isMissing, language]);

  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} title="select_country" intlType="settings">
      <ScrollView role="radiogroup" style={styles.list}>
        {countries.map((country) => (
          <ChoiceRow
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
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 } });
