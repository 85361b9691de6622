import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewInstance } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Loader } from '#/components/basic';
import { FooterButton, MyAccountList, SettingNavigationList } from '#/components/composite';
import { MyAccountImageSection } from '#/components/feature';
import { MissingProfile, useMissingProfile } from '#/components/missing-profile';
import { SafePage } from '#/components/safe-page';
import { shortAbsence, useRenewal } from '#/components/use-renewal';
import { accountMenu, lastSection, publicMenu, userMenu } from '#/core/base/constants';
import type { StoreState } from '#/core/base/selectors';
import { navigate } from '#/core/navigation/navigation-service';
import { isSetUp } from '#/core/session/account-setup';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useSlice } from '#/core/store/use-slice';
import { PreferenceSheets } from '#/features/account/components/preference-sheets';
import { settingsReducer } from '#/features/account/state/settings-slice';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import { moderateScale } from '#/theme/scale';

/** The user's own corner; for guests the way in. */
export default function MyAccountScreen() {
  useSlice('settings', settingsReducer);
  useSlice('myItems', myItemsReducer);
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const { accessToken, userProfile, isLoading } = useSelector(rootStateSelector);
  const isSignedIn = Boolean(userProfile && accessToken);
  // A start knows its user before the phone has opened the keychain.
  const viewerId = useViewerId();
  const isMissing = useMissingProfile();

  useEffect(() => {
    // A start draws the stored profile first. By now the loaded one, which may be complete, can have taken its place.
    const profile = rootStateSelector(store.getState()).userProfile;
    if (!isSignedIn || !profile) return;
    if (!isSetUp(profile)) dispatch(RootScreenActions.accountSetupShow());
    else if (profile.seller?.id) dispatch(MyItemsActions.paidOrderCount());
  }, [dispatch, isSignedIn, store, userProfile]);
  // Buyers order while the seller is elsewhere.
  useRenewal(shortAbsence, () => {
    if (userProfile?.seller?.id) dispatch(MyItemsActions.paidOrderCount());
  });

  return (
    <SafePage>
      {userProfile ? <UserView /> : isMissing ? <UnknownUserView /> : !viewerId && <GuestView />}
      <Loader isVisible={isLoading} />
    </SafePage>
  );
}

function UserView() {
  const scrollRef = useRef<ScrollViewInstance>(null);
  return (
    <ScrollView ref={scrollRef} contentContainerStyle={styles.menu}>
      <MyAccountImageSection />
      <MyAccountList title="account" list={accountMenu} intlType="myaccount" />
      <MyAccountList title="profile" list={userMenu} intlType="myaccount" />
      <MyAccountList list={lastSection} intlType="myaccount" scrollRef={scrollRef} />
    </ScrollView>
  );
}

function UnknownUserView() {
  return (
    <ScrollView contentContainerStyle={styles.menu}>
      <MissingProfile />
      <MyAccountList list={lastSection.filter(({ title }) => title === 'logout')} intlType="myaccount" />
    </ScrollView>
  );
}

function GuestView() {
  return (
    <ScrollView contentContainerStyle={styles.menu}>
      <View style={styles.ways}>
        <FooterButton
          title="login"
          onPress={() => navigate('MyAccountLogin', { screen: 'Login', params: { myAccountLogin: true } })}
        />
        <FooterButton outline title="signup" onPress={() => navigate('Signup', { myAccountSignup: true })} />
      </View>
      <SettingNavigationList list={publicMenu.appPreference} />
      <SettingNavigationList title="connect_with_us" list={publicMenu.connectWithUs} />
      <PreferenceSheets />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // The sell button stands out of the tab bar.
  menu: { paddingBottom: moderateScale(90) },
  ways: { gap: 12, paddingHorizontal: 20, paddingVertical: 24 },
});
