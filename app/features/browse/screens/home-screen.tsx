import { useDeferredValue, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  useIsFocused,
  useNavigation,
  useRoute,
  type NavigationProp,
  type RouteProp,
} from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { HeaderHome, ScrolledContainer, Spinner } from '#/components/basic';
import { AppUpdateModal, FailureNote, Overlay } from '#/components/composite';
import { AppRatingModal } from '#/components/feature';
import { RefreshControl } from '#/components/refresh-control';
import { SearchEntry } from '#/components/search-entry';
import { useEver } from '#/components/use-ever';
import { shortAbsence, useRenewal } from '#/components/use-renewal';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import type { TabRoutes } from '#/core/navigation/route-params';
import { phaseSelector, walkthroughShownSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { endWalkthrough } from '#/core/session/walkthrough';
import { useAdjust } from '#/device/attribution';
import { webEngageLogEvent } from '#/device/marketing';
import { NewNotificationActions } from '#/device/notifications/notification-slice';
import { useAppVisitCount } from '#/device/use-app-visit-count';
import { useInAppRating } from '#/device/use-in-app-rating';
import { HomeActions } from '#/features/browse/state/home-slice';
import { SocketActions } from '#/features/chat/state/socket-slice';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { moderateScale } from '#/theme/scale';
import { listedSections } from './home-sections';
import { useHomeFeed, useUpdateOffer } from './use-home-feed';

const isTouring = walkthroughShownSelector();
const phaseOf = phaseSelector();
const reviewAfter = 3000;

/** A link can name a category or a brand, with "0" in the place of the other. */
function useLinkedList() {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<TabRoutes, 'HomeStack'>>();
  const { params } = useRoute<RouteProp<TabRoutes, 'HomeStack'>>();
  useEffect(() => {
    const { category, brands } = params ?? {};
    if (!brands) return;
    const namesCategory = category && Number.parseFloat(category) !== 0;
    dispatch(namesCategory ? HomeActions.deepLinkCategory(category) : HomeActions.deepLinkBrand(brands));
    // Each link opens its list once: a way back to home must not lead there again, nor a reload of the page.
    navigation.setParams({ category: undefined, brands: undefined });
  }, [dispatch, navigation, params]);
}

/** Asks for a review in the store a moment after the user has listed an item. */
function useStoreReview() {
  const dispatch = useDispatch();
  const { requestAppReview } = useInAppRating();
  const { isRatePopUpShowing } = useSelector(shippingOptionsStateSelector);
  useEffect(() => {
    if (!isRatePopUpShowing) return;
    const timer = setTimeout(() => {
      void requestAppReview();
      dispatch(ShippingOptionsActions.showRatePopUp(false));
    }, reviewAfter);
    return () => clearTimeout(timer);
  }, [dispatch, isRatePopUpShowing, requestAppReview]);
}

/** Keeps the counts on the bell and on the chat tab fresh, and tells the analytics of the visit. */
function useVisit() {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<TabRoutes, 'HomeStack'>>();
  useEffect(() => {
    webEngageLogEvent('Home Screen');
    useAdjust.trackEvent(adjustEvent.home_screen_view);
  }, []);
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        dispatch(NewNotificationActions.unreadNotifCount());
        dispatch(SocketActions.getUnreadMessageCount());
      }),
    [dispatch, navigation],
  );
  useRenewal(shortAbsence, () => {
    // The tab bar shows the chats' count on other pages, too. The bell is home's own.
    if (navigation.isFocused()) dispatch(NewNotificationActions.unreadNotifCount());
    // The list of chats asks for their count by itself.
    const { routes, index } = navigation.getState();
    if (routes[index].name !== 'Chat') dispatch(SocketActions.getUnreadMessageCount());
  });
}

/** As many sections as a window shows. */
const drawnAtOnce = 4;

function Feed() {
  const sections = useSelector(listedSections);
  const { isLoading, isRefreshing, hasFailed, refresh } = useHomeFeed();
  // The sections below the window are drawn when there is time for them.
  const drawn = useDeferredValue(Infinity, drawnAtOnce);
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.feed}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
    >
      {hasFailed && <FailureNote onRetry={refresh} />}
      {sections.slice(0, drawn).map(({ key, component: Section }) => (
        <Section key={key} />
      ))}
      <View style={styles.footer}>{isLoading && <Spinner />}</View>
    </ScrollView>
  );
}

/** The windows that home may open by itself. None of them costs time before it is needed. */
function Prompts() {
  const offer = useUpdateOffer();
  // A link or a reload may have opened another page above home. The question for a rating waits until home shows.
  const isFocused = useIsFocused();
  const { isAppRatingModalVisible, setIsAppRatingModalVisible } = useAppVisitCount();
  const isRating = isAppRatingModalVisible && isFocused;
  return (
    <>
      {useEver(offer.visible) && <AppUpdateModal {...offer} />}
      {useEver(isRating) && (
        <AppRatingModal visible={isRating} visibleFun={() => setIsAppRatingModalVisible(false)} />
      )}
    </>
  );
}

export default function Home() {
  const dispatch = useDispatch();
  const phase = useSelector(phaseOf);
  const walkthroughShown = useSelector(isTouring);
  useLinkedList();
  useStoreReview();
  useVisit();
  const skip = () => {
    dispatch(RootScreenActions.hideWalkThrough());
    void endWalkthrough();
  };
  return (
    <ScrolledContainer safeEdgesTop={!walkthroughShown} addPaddingTop={walkthroughShown}>
      {walkthroughShown && (
        <Overlay
          phase={phase}
          buttonNext={() => dispatch(RootScreenActions.showWalkThrough())}
          hideWalkThrough={skip}
        />
      )}
      <HeaderHome hideNotificationBell={walkthroughShown} />
      {!walkthroughShown && (
        <View style={styles.search}>
          <SearchEntry onPress={() => navigate('Search')} />
        </View>
      )}
      <Feed />
      <Prompts />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 10, marginBottom: 10 },
  // Keeps its height, so that the end of the feed stays clear of the tab bar.
  footer: { height: 40 },
  feed: { paddingBottom: moderateScale(50) },
});
