import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import AntDesign from '@expo/vector-icons/AntDesign';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { adjustEvent, type MenuRow } from '#/core/base/constants';
import { openLink } from '#/core/navigation/open-link';
import { fireBuildLink } from '#/core/navigation/short-links';
import { openMenuRoute, useMenu } from '#/core/navigation/use-menu';
import { hasStore, openStoreRating } from '#/core/open-store';
import { shareLink } from '#/core/share-link';
import { useAdjust, usePermissions } from '#/device/hooks';
import { SettingsActions } from '#/features/account/state/settings-slice';
import { permissions } from '#/platform/permissions';
import { Colors } from '#/theme/colors';
import { MenuSection } from './menu-section';

interface SettingNavigationListProps {
  /** A key of the namespace "settings", as are the rows' titles. */
  title?: string;
  list: MenuRow[];
}

/** Rows for which the device lacks what they need. */
const isPossible: Partial<Record<string, boolean>> = {
  push_notification: permissions.hasSettings,
  rate_the_app: hasStore,
};

async function invite() {
  useAdjust.trackEvent(adjustEvent.send_invite);
  const link = await fireBuildLink('home');
  await shareLink({ title: 'Invite to join Varko', message: 'Checkout Varko App', link });
}

/** A section of the settings, of guests too. One whose rows all lead nowhere doesn't show. */
export function SettingNavigationList({ title, list }: SettingNavigationListProps) {
  const rows = useMenu(list).filter((row) => isPossible[row.title] !== false);
  const dispatch = useDispatch();
  const { openPermissionSetting } = usePermissions();
  /** What the rows do that lead to no screen and no address. */
  const actions: Partial<Record<string, () => unknown>> = {
    push_notification: openPermissionSetting,
    invite,
    rate_the_app: openStoreRating,
    country: () => dispatch(SettingsActions.openCountryModal()),
    language: () => dispatch(SettingsActions.openLanguageModal()),
  };
  const press = (row: MenuRow) => {
    const act = actions[row.title];
    const link = row.publicLink || row.url;
    if (act) act();
    else if (row.route) openMenuRoute(row.route);
    else if (link) void openLink(link);
    else if (row.publicRoute) openMenuRoute(row.publicRoute);
  };
  if (rows.length === 0) return null;
  return (
    <MenuSection title={title} intlType="settings">
      {rows.map((row) => (
        <Pressable key={row.title} role="button" style={styles.row} onPress={() => press(row)}>
          <View aria-hidden style={styles.icon}>
            <RowIcon row={row} />
          </View>
          <T title={row.title} intlType="settings" size={16} textStyle={styles.title} />
        </Pressable>
      ))}
    </MenuSection>
  );
}

type Glyph = ComponentProps<typeof FontAwesome>['name'];

function RowIcon({ row: { title, icon } }: { row: MenuRow }) {
  // The only row with a glyph of another set, which has dropped the ending "-o" since.
  if (title === 'about_the_app') return <AntDesign name="appstore" size={20} color={Colors.textColor} />;
  return <FontAwesome name={icon as Glyph} size={20} color={Colors.textColor} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 54,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  icon: { width: 24, alignItems: 'center' },
  title: { flex: 1 },
});
