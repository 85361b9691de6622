import { useState, type ComponentProps, type RefObject } from 'react';
import { Pressable, StyleSheet, View, type ScrollViewInstance } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { Image, T } from '#/components/basic';
import { VarkoAlert } from '#/components/composite';
import { PressReach } from '#/components/press-reach';
import { adjustEvent, type MenuRow } from '#/core/base/constants';
import { openLink } from '#/core/navigation/open-link';
import { openMenuRoute, useMenu } from '#/core/navigation/use-menu';
import { RootScreenActions } from '#/core/session/root-slice';
import { useAdjust, useFacebookLogin, useGoogleLogin } from '#/device/hooks';
import { selectProvider } from '#/features/auth/state/login-selectors';
import { paidOrderCountSelector } from '#/features/my-items/state/my-items-selectors';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Mixins } from '#/theme/mixins';
import { MenuSection } from './menu-section';

const providerOf = selectProvider();
const paidOrderCountOf = paidOrderCountSelector();

const icons: Partial<Record<string, ComponentProps<typeof Ionicons>['name']>> = {
  favorite_items: 'heart-outline',
  followed_sellers: 'person-add-outline',
  my_followers: 'people-outline',
  view_profile: 'person-outline',
  my_badges: 'ribbon-outline',
  my_items: 'pricetag-outline',
  purchases: 'bag-outline',
  available_coupons: 'ticket-outline',
  wallet: 'wallet-outline',
  saved_address: 'location-outline',
  change_password: 'swap-horizontal-outline',
  contact_us: 'create-outline',
  connect_on_whatsapp: 'logo-whatsapp',
  settings: 'settings-outline',
  logout: 'log-out-outline',
};

interface MyAccountListProps {
  /** A key of the dictionary. */
  title?: string;
  list: MenuRow[];
  /** Of the rows. */
  intlType: LookupOptions['ns'];
  /** Scrolled to its top before the question about the log-out shows. */
  scrollRef?: RefObject<ScrollViewInstance | null>;
}

/** A section of the account menu. One whose rows all lead nowhere doesn't show. */
export function MyAccountList({ title, list, intlType, scrollRef }: MyAccountListProps) {
  const rows = useMenu(list);
  const [isLeaving, setIsLeaving] = useState(false);
  const logOut = useLogOut();
  const press = (row: MenuRow) => {
    if (row.title === 'logout') {
      scrollRef?.current?.scrollTo({ y: 0, animated: true });
      setIsLeaving(true);
    } else if (row.url) {
      void openLink(row.url);
    } else if (row.route) {
      openMenuRoute(row.route, row.param ? { param: row.param } : undefined);
    }
  };
  if (rows.length === 0) return null;
  return (
    <MenuSection title={title}>
      {rows.map((row, index) => (
        <Pressable
          key={row.title}
          role="button"
          style={[styles.row, index < rows.length - 1 && styles.line]}
          onPress={() => press(row)}
        >
          <View aria-hidden>
            <RowIcon title={row.title} />
          </View>
          <T
            title={row.title}
            intlType={intlType}
            size={16}
            color={row.title === 'logout' ? Colors.dangerRed : Colors.textColor}
            textStyle={styles.title}
          />
          {row.title === 'my_items' && <NewOrders />}
        </Pressable>
      ))}
      <VarkoAlert
        visible={isLeaving}
        visibleFun={() => setIsLeaving(false)}
        title="logout"
        message="are_you_sure_you_want_to_logout"
        intlType={intlType}
        onYesPress={logOut}
      />
    </MenuSection>
  );
}

/** Ends the session here and with the provider that it was opened with. */
function useLogOut() {
  const dispatch = useDispatch();
  const provider = useSelector(providerOf);
  const { googleSignOut } = useGoogleLogin();
  const { onFacebookLogout } = useFacebookLogin();
  return () => {
    useAdjust.trackEvent(adjustEvent.logout);
    // Nobody waits for either: on a phone without Google's services, no answer ever comes.
    if (provider === 'google') void googleSignOut();
    if (provider === 'facebook') void onFacebookLogout();
    dispatch(RootScreenActions.signOut());
  };
}

function RowIcon({ title }: { title: string }) {
  if (title === 'live_chat') {
    return <Image source={Images.ChatIcon} tintColor={Colors.textColor} style={styles.icon} />;
  }
  const name = icons[title];
  const color = title === 'logout' ? Colors.dangerRed : Colors.textColor;
  return name && <Ionicons name={name} size={25} color={color} />;
}

/** How many orders wait for the seller's answer. */
function NewOrders() {
  const count = useSelector(paidOrderCountOf);
  if (count === 0) return null;
  const openSold = () => openMenuRoute('MyItemsStack', { screen: 'MyItems', params: { showSoldTab: true } });
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.orders} onPress={openSold}>
      <View style={styles.count}>
        <T isPlain title={count} size={12} color={Colors.white} />
      </View>
      <T title="new_orders" intlType="myaccount" color={Colors.primaryColor} />
      <PressReach by={12} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56 },
  line: { borderBottomWidth: 1, borderColor: Colors.borderListColor },
  icon: { width: 25, height: 25 },
  title: { flex: 1, textTransform: 'capitalize' },
  orders: { ...Mixins.rowCenter, gap: 6 },
  count: { ...Mixins.circle(22, Colors.primaryColor) },
});
