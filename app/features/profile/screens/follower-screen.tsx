import { useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  useIsFocused,
  useNavigation,
  useRoute,
  type NavigationProp,
  type RouteProp,
} from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, Spinner, TabButton } from '#/components/basic';
import { EmptyMyFollowers, FollowedSellerItem, MyFollowerItem } from '#/components/feature';
import { PagedList } from '#/components/paged-list';
import { useSingleTap } from '#/components/second-tap';
import { adjustEvent, followerType } from '#/core/base/constants';
import type { MainRoutes } from '#/core/navigation/route-params';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust } from '#/device/hooks';
import { followRootSelector } from '#/features/profile/state/follow-selectors';
import type { FollowedSeller } from '#/features/profile/state/follow-services';
import {
  FollowActions,
  followedSellersList,
  followersList,
  FollowReducer,
} from '#/features/profile/state/follow-slice';

const userProfileOf = selectUserProfile();
const { MY_FOLLOWERS, FOLLOWED_SELLERS } = followerType;
/** Both lists come whole. */
const whole = { isLast: true, isPaging: false };

/** Who follows the user, and whom the user follows. */
export default function Follower() {
  useSlice('follow', FollowReducer);
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const navigation = useNavigation<NavigationProp<MainRoutes, 'FollowerScreen'>>();
  const { name, param } = useRoute<RouteProp<MainRoutes, 'FollowerScreen'>>().params ?? {};
  // The route holds the open tab, since a link can name another one while the screen is open. It can also name none, or
  // none that there is.
  const tab = (name ?? param) === MY_FOLLOWERS ? MY_FOLLOWERS : FOLLOWED_SELLERS;
  const setTab = (type: string) => navigation.setParams({ name: undefined, param: type });
  const singleTap = useSingleTap();
  const state = useSelector(followRootSelector);
  const { id: userId, seller } = useSelector(userProfileOf) ?? {};
  const sellerId = seller?.id;

  const loadFollowers = () => sellerId && dispatch(FollowActions.getMyFollowersRequest());
  const loadSellers = () => userId && dispatch(FollowActions.getFollowedSellersRequest());
  const loadBoth = useEffectEvent(() => {
    loadFollowers();
    loadSellers();
  });
  // On each return too: on the page of a seller, the user may have stopped following them.
  useLayoutEffect(() => {
    if (isFocused) loadBoth();
  }, [isFocused, userId, sellerId]);

  const unfollow = (seller: FollowedSeller) => {
    useAdjust.trackEvent(adjustEvent.unfollow_user);
    dispatch(FollowActions.unfollowSellerRequest(seller.id, state.followedSellers.indexOf(seller)));
  };
  const followers = followersList.view(state);
  const sellers = followedSellersList.view(state);
  // At the start of the app, the profile comes first.
  const isStarting = !userId;
  const skeleton = <Spinner style={styles.loader} />;
  const empty = <EmptyMyFollowers type={tab} />;
  return (
    <ScrolledContainer>
      <View role="tablist" style={styles.tabs}>
        {[
          { type: MY_FOLLOWERS, title: 'my_followers' },
          { type: FOLLOWED_SELLERS, title: 'followed_sellers' },
        ].map(({ type, title }) => (
          <View key={type} style={styles.tab}>
            <TabButton
              name={title}
              intlType="follow"
              isActive={tab === type}
              containerStyle={styles.title}
              click={() => setTab(type)}
            />
          </View>
        ))}
      </View>
      {tab === MY_FOLLOWERS ? (
        <PagedList
          key={MY_FOLLOWERS}
          list={{
            ...followers,
            ...whole,
            isLoading: isStarting || followers.isLoading,
            reload: loadFollowers,
          }}
          renderItem={(follower) => <MyFollowerItem follower={follower} />}
          skeleton={skeleton}
          empty={empty}
        />
      ) : (
        <PagedList
          key={FOLLOWED_SELLERS}
          list={{
            ...sellers,
            ...whole,
            isLoading: isStarting || sellers.isLoading,
            items: sellers.items.filter(({ id }) => !state.leaving.includes(id)),
            reload: loadSellers,
          }}
          renderItem={(seller) => (
            <FollowedSellerItem
              seller={seller}
              onUnfollow={(event) => singleTap(event, () => unfollow(seller))}
            />
          )}
          skeleton={skeleton}
          empty={empty}
        />
      )}
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', paddingHorizontal: 20, paddingBottom: 8 },
  tab: { flex: 1 },
  title: { alignItems: 'center' },
  loader: { marginTop: 40 },
});
