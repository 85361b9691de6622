import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Container, Spinner, T } from '#/components/basic';
import { FooterButton, FormErrorMessage } from '#/components/composite';
import { localName } from '#/core/local-name';
import preferenceStateSelector, { prefrencesRootSelector } from '#/core/preference/preference-selectors';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { Logo } from '#/features/onboarding/components/logo';
import { chosenCountry, PreferencePickers } from '#/features/onboarding/components/preference-pickers';
import { i18n } from '#/i18n/i18n';
import { useLanguage } from '#/i18n/use-translation';
import { onConnection } from '#/platform/network';
import { Typography } from '#/theme/typography';

/** The one screen of every first run: country and language. */
export default function PreferenceScreen() {
  const dispatch = useDispatch();
  const language = useLanguage();
  const country = useSelector(chosenCountry);
  const {
    countries,
    boardingScreenLoading,
    countriesErrorMessage,
    defaultCountrySelected,
    isCountryAvaliable,
    userSelectedLanguage,
  } = useSelector(preferenceStateSelector);
  const { selectedCountry } = useSelector(prefrencesRootSelector);

  // The list can come late, or once more. Its default country doesn't take the place of one that was picked here.
  const notPicked = useRef(selectedCountry);
  const preselect = useEffectEvent(() => {
    if (defaultCountrySelected && selectedCountry === notPicked.current) {
      notPicked.current = defaultCountrySelected;
      dispatch(PreferenceActions.selectedCountry(defaultCountrySelected));
    }
    dispatch(PreferenceActions.selectedLanguage(i18n.language));
  });
  useEffect(() => preselect(), [defaultCountrySelected]);

  // A first run can begin without a network, and must go on as soon as there is one.
  const hasCountries = countries.length > 0;
  const load = () => dispatch(PreferenceActions.requestCountries());
  // In a layout effect: the first frame would otherwise tell of a failure.
  useLayoutEffect(
    () =>
      hasCountries
        ? undefined
        : onConnection((connected) => {
            if (connected) dispatch(PreferenceActions.requestCountries());
          }),
    [dispatch, hasCountries],
  );
  const hasFailed = !boardingScreenLoading && !hasCountries && !country;

  return (
    <Container safeEdgesTop safeEdgesBottom>
      <View style={styles.head}>
        <Logo />
        {hasFailed && <T title="error" intlType="validation" textStyle={styles.centred} />}
        {hasCountries && !isCountryAvaliable && <T title="country_unavaliable" textStyle={styles.centred} />}
      </View>
      {boardingScreenLoading ? (
        <Spinner size="large" style={styles.choice} />
      ) : (
        <View style={styles.choice}>
          <T title="country_screen" textStyle={[Typography.style.header3(), styles.centred]} />
          <PreferencePickers countryName={country && localName(country, language)} />
          {countriesErrorMessage && <FormErrorMessage errorMessage={countriesErrorMessage} />}
          {hasFailed ? (
            <FooterButton title="try_again" onPress={load} />
          ) : (
            <FooterButton
              title="continue"
              disabled={!country?.name || !userSelectedLanguage}
              onPress={() => {
                if (country) dispatch(PreferenceActions.selectedPrefrences(country, i18n.language));
              }}
            />
          )}
        </View>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  head: { flex: 2, alignItems: 'center', justifyContent: 'center', gap: 24, paddingHorizontal: 32 },
  choice: { flex: 3, gap: 24, paddingHorizontal: 24, paddingBottom: 24 },
  centred: { textAlign: 'center' },
});
