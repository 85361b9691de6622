import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { SettingNavigationList } from '#/components/composite';
import { settingsMenu, type MenuRow } from '#/core/base/constants';
import { useSlice } from '#/core/store/use-slice';
import { PreferenceSheets } from '#/features/account/components/preference-sheets';
import { settingsReducer } from '#/features/account/state/settings-slice';
import { Colors } from '#/theme/colors';

const sections: [title: string, list: MenuRow[]][] = [
  ['app_preference', settingsMenu.appPreference],
  ['support', settingsMenu.support],
  ['connect_with_us', settingsMenu.connectWithUs],
  ['data_and_privacy', settingsMenu.dataAndPrivacy],
];

export default function SettingsScreen() {
  useSlice('settings', settingsReducer);
  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.page}>
      <ScrollView>
        {sections.map(([title, list]) => (
          <SettingNavigationList key={title} title={title} list={list} />
        ))}
      </ScrollView>
      <PreferenceSheets />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.background } });
