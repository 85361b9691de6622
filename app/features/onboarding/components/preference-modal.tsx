import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { BottomSheet, FooterButton } from '#/components/composite';
import preferenceStateSelector from '#/core/preference/preference-selectors';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { i18n } from '#/i18n/i18n';
import type { SheetProps } from './country-selector-modal';
import { Logo } from './logo';
import { chosenCountry, PreferencePickers } from './preference-pickers';

/** Asks for country and language over a running app. Only its button closes it. */
export function PreferenceModal({ visible, visibleFun }: SheetProps) {
  const dispatch = useDispatch();
  const country = useSelector(chosenCountry);
  const { countries, isCountryAvaliable } = useSelector(preferenceStateSelector);
  useEffect(() => {
    dispatch(PreferenceActions.requestCountries());
  }, [dispatch]);
  return (
    <BottomSheet
      visible={visible}
      visibleFun={visibleFun}
      title="country_screen"
      locked
      noSwipe
      modalStyle={styles.sheet}
      containerStyle={styles.content}
    >
      <View style={styles.logo}>
        <Logo />
        {countries.length > 0 && !isCountryAvaliable && <T title="country_unavaliable" />}
      </View>
      <PreferencePickers countryName={country?.name} />
      <FooterButton
        title="continue"
        onPress={() => {
          if (country) dispatch(PreferenceActions.modalSelectedPrefrences(country, i18n.language));
          visibleFun();
        }}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { height: '90%' },
  content: { flex: 1 },
  logo: { alignItems: 'center', gap: 24, paddingVertical: 40 },
});
