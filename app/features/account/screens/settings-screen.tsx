import { ScrollView } from 'react-native';
import { SettingNavigationList } from '#/components/composite';
import { SafePage } from '#/components/safe-page';
import { settingsMenu, type MenuRow } from '#/core/base/constants';
import { useSlice } from '#/core/store/use-slice';
import { PreferenceSheets } from '#/features/account/components/preference-sheets';
import { settingsReducer } from '#/features/account/state/settings-slice';

const sections: [title: string, list: MenuRow[]][] = [
  ['app_preference', settingsMenu.appPreference],
  ['support', settingsMenu.support],
  ['connect_with_us', settingsMenu.connectWithUs],
  ['data_and_privacy', settingsMenu.dataAndPrivacy],
];

export default function SettingsScreen() {
  useSlice('settings', settingsReducer);
  return (
    <SafePage safeEdgesBottom>
      <ScrollView>
        {sections.map(([title, list]) => (
          <SettingNavigationList key={title} title={title} list={list} />
        ))}
      </ScrollView>
      <PreferenceSheets />
    </SafePage>
  );
}
