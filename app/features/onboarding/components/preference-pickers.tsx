import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormModalPicker } from '#/components/composite';
import { languages } from '#/core/base/constants';
import type { StoreState } from '#/core/base/selectors';
import preferenceStateSelector, { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { useLanguage } from '#/i18n/use-translation';
import { CountrySelectorModal } from './country-selector-modal';
import { LanguageSelectorModal } from './language-selector-modal';

/** The chosen country, or that of the device's location while none is chosen. */
export const chosenCountry = (state: StoreState) => {
  const { selectedCountry } = prefrencesRootSelector(state);
  return selectedCountry?.name ? selectedCountry : preferenceStateSelector(state).defaultCountrySelected;
};

/** The two fields of the first run, with the sheets that they open. */
export function PreferencePickers({ countryName }: { countryName?: string }) {
  const language = useLanguage();
  const [sheet, setSheet] = useState<'country' | 'language' | null>(null);
  const close = () => setSheet(null);
  return (
    <View style={styles.fields}>
      <FormModalPicker
        title="select_country"
        selectedValue={countryName}
        onPress={() => setSheet('country')}
      />
      <FormModalPicker
        title="select_language"
        selectedValue={languages.find(({ value }) => value === language)?.label}
        onPress={() => setSheet('language')}
      />
      <CountrySelectorModal visible={sheet === 'country'} visibleFun={close} />
      <LanguageSelectorModal visible={sheet === 'language'} visibleFun={close} />
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 16 } });
