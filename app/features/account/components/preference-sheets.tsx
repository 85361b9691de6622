import { useDispatch, useSelector } from 'react-redux';
import { CountrySelectorModal, LanguageSelectorModal } from '#/components/feature';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions } from '#/features/account/state/settings-slice';

/** The sheets that the rows "country" and "language" of the settings open. */
export function PreferenceSheets() {
  const dispatch = useDispatch();
  const { isOpenCountryModal, isOpenLanguageModal } = useSelector(settingsStateSelector);
  return (
    <>
      <CountrySelectorModal
        visible={isOpenCountryModal}
        visibleFun={() => dispatch(SettingsActions.closeCountryModal())}
      />
      <LanguageSelectorModal
        visible={isOpenLanguageModal}
        visibleFun={() => dispatch(SettingsActions.closeLanguageModal())}
      />
    </>
  );
}
