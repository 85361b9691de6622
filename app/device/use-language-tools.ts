import { useDispatch } from 'react-redux';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { Language } from '#/core/records';
import { i18n } from '#/i18n/i18n';
import { forceRTL } from '#/platform/direction';
import { restartApp } from '#/platform/restart';

/** Time for the new texts to show before the app goes away for a moment. */
const restartAfter = 1000;

/** Switches the language. Only a start of the app can turn its layout, so one follows. */
export function useLanguageTools() {
  const dispatch = useDispatch();
  const changeLanguage = async (code: Language) => {
    dispatch(PreferenceActions.selectedLanguage(code));
    await i18n.changeLanguage(code);
    forceRTL(i18n.language === 'ar');
    setTimeout(restartApp, restartAfter);
  };
  return { handleLanguageChange: (code: Language) => void changeLanguage(code) };
}
