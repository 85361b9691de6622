import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { SegmentedTab } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { ProfileAboutSection } from './profile-about-section';
import { ProfileItemsSection } from './profile-items-section';
import { ProfileReviewsSection } from './profile-reviews-section';
import type { ShownProfile } from './shown-profile';

export const profileTabs = ['items', 'reviews', 'about'] as const;
export type ProfileTab = (typeof profileTabs)[number];

interface ProfileTabsSectionProps {
  profile: ShownProfile;
  tab: ProfileTab;
  onTab: (tab: ProfileTab) => void;
  search: string;
  onSearch: (text: string) => void;
  /** The items that the search has left. */
  shownCount: number;
}

/** The tabs of a profile, and the head of the open one. What it lists are rows of the page itself. */
export function ProfileTabsSection({
  profile,
  tab,
  onTab,
  search,
  onSearch,
  shownCount,
}: ProfileTabsSectionProps) {
  const change = (index: number) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    onTab(profileTabs[index]);
  };
  return (
    <View>
      <View style={styles.tabs}>
        <SegmentedTab
          titles={[...profileTabs]}
          intlType="profile"
          selectedIndex={profileTabs.indexOf(tab)}
          onTabPress={change}
        />
      </View>
      {tab === 'items' && (
        <ProfileItemsSection
          sellerId={profile.id}
          search={search}
          onSearch={onSearch}
          shownCount={shownCount}
        />
      )}
      {tab === 'reviews' && <ProfileReviewsSection sellerId={profile.id} />}
      {tab === 'about' && <ProfileAboutSection bio={profile.bio} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { borderBottomWidth: 1, borderColor: Colors.borderListColor },
});
