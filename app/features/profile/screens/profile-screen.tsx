import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { Loader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import {
  ProfileBadgeSection,
  ProfileInfoSection,
  ProfileTabsSection,
  UserBlockModal,
} from '#/components/feature';
import { PagedList } from '#/components/paged-list';
import { useHeaderMenu } from '#/components/use-header-menu';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { AbsentProfile } from '#/features/profile/components/absent-profile';
import { FollowButton } from '#/features/profile/components/follow-button';
import type { ProfileTab } from '#/features/profile/components/profile-tabs-section';
import { usePageProfile } from '#/features/profile/components/use-page-profile';
import { useProfileRows } from '#/features/profile/components/use-profile-rows';
import { profileReducer } from '#/features/profile/state/profile-slice';

/** A user's public page: one's own, or that of a seller. */
export default function ProfileScreen() {
  useSlice('profile', profileReducer);
  const { userId, sellerId } = useRoute<RouteProp<MainRoutes, 'ProfileScreen'>>().params ?? {};
  const page = usePageProfile(userId, sellerId);
  const { isVisiting, profile, tabProfile, isLoaded } = page;
  const [tab, setTab] = useState<ProfileTab>('items');
  const [search, setSearch] = useState('');
  const { list, shownCount, handleCallingMoreData } = useProfileRows(tab, tabProfile.id, search);
  const userSheet = useHeaderMenu(isVisiting && isLoaded);
  const changeTab = (next: ProfileTab) => {
    setTab(next);
    setSearch('');
  };

  if (page.absence) return <AbsentProfile reason={page.absence} onRetry={page.reload} />;
  return (
    <ScrolledContainer containerStyle={styles.page}>
      <PagedList
        list={list}
        endDistance={0.1}
        onNextPage={handleCallingMoreData}
        renderItem={({ content }) => content}
        header={
          <View>
            <ProfileInfoSection profile={profile} isVisiting={isVisiting}>
              {isVisiting && isLoaded && profile.id && (
                <FollowButton sellerId={profile.id} isFollowed={profile.followed ?? false} />
              )}
            </ProfileInfoSection>
            <VarkooDivider marginStyle={styles.divider} />
            <ProfileBadgeSection profile={profile} isVisiting={isVisiting} />
            <VarkooDivider marginStyle={styles.divider} />
            <ProfileTabsSection
              profile={tabProfile}
              tab={tab}
              onTab={changeTab}
              search={search}
              onSearch={setSearch}
              shownCount={shownCount}
            />
          </View>
        }
      />
      <Loader isVisible={page.isLoading} backgroundVisible />
      <UserBlockModal {...userSheet} profile={profile} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  divider: { marginVertical: 12 },
});
