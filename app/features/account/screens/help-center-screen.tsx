import { useEffectEvent, useLayoutEffect } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, Spinner, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { ForwardChevron } from '#/components/forward-chevron';
import { navigate } from '#/core/navigation/navigation-service';
import type { ContentPage } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';
import { SettingsActions, settingsReducer } from '#/features/account/state/settings-slice';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** What the help centre's pages have in their names. */
const slug = 'Help-Centre';

/** The articles of the help centre. One load serves the whole run. */
export default function HelpCenterScreen() {
  useSlice('settings', settingsReducer);
  const dispatch = useDispatch();
  const { hepCenter, failedPage } = useSelector(settingsStateSelector);
  const load = () => dispatch(SettingsActions.requestAllPageData({ slug, key: 'hepCenter' }));
  const open = useEffectEvent(() => {
    if (!hepCenter) load();
  });
  // Before the first frame, which would tell of the failure of an earlier visit.
  useLayoutEffect(() => open(), []);
  const selectHelpCenterPage = (page: ContentPage) => {
    dispatch(SettingsActions.setHelpCenterPageDetail(page));
    navigate('HelpCenterDetailScreen');
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      {failedPage === 'hepCenter' ? (
        <FailureNote onRetry={load} />
      ) : !hepCenter ? (
        <Spinner size="large" style={styles.loader} />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {hepCenter.map((page) => (
            <Pressable
              key={page.slug}
              role="button"
              style={styles.row}
              onPress={() => selectHelpCenterPage(page)}
            >
              <T isPlain title={page.title} textStyle={[Typography.style.standardU(), styles.title]} />
              <ForwardChevron size={18} />
            </Pressable>
          ))}
        </ScrollView>
      )}
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 20 },
  loader: { margin: 24 },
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
