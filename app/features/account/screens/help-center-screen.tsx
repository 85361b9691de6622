import { useEffect } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, T } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { ContentPage } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions, settingsReducer } from '#/features/account/state/settings-slice';
import { isRTL } from '#/platform/direction';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** What the help centre's pages have in their names. */
const slug = 'Help-Centre';

/** The articles of the help centre. One load serves the whole run. */
export default function HelpCenterScreen() {
  useSlice('settings', settingsReducer);
  const dispatch = useDispatch();
  const { hepCenter, helpCenterLoading } = useSelector(settingsStateSelector);
  useEffect(() => {
    if (!hepCenter) dispatch(SettingsActions.requestAllPageData({ slug, key: 'hepCenter' }));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a failed load is tried again at the next visit
  }, []);
  const selectHelpCenterPage = (page: ContentPage) => {
    dispatch(SettingsActions.setHelpCenterPageDetail(page));
    navigate('HelpCenterDetailScreen');
  };
  return (
    <ScrolledContainer safeEdgesBottom>
      {helpCenterLoading ? (
        <ActivityIndicator size="large" color={Colors.primaryColor} />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {hepCenter?.map((page) => (
            <Pressable
              key={page.slug}
              role="button"
              style={styles.row}
              onPress={() => selectHelpCenterPage(page)}
            >
              <T isPlain title={page.title} textStyle={[Typography.style.standardU(), styles.title]} />
              <View aria-hidden>
                <Ionicons
                  name={isRTL() ? 'chevron-back' : 'chevron-forward'}
                  size={18}
                  color={Colors.iconGrey}
                />
              </View>
            </Pressable>
          ))}
        </ScrollView>
      )}
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.mediumGrey,
  },
  title: { flex: 1 },
});
