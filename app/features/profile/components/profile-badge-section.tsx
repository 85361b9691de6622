import { ScrollView, StyleSheet } from 'react-native';
import { useLocalDate } from '#/core/local-date';
import { navigate } from '#/core/navigation/navigation-service';
import { Colors } from '#/theme/colors';
import { Badge } from './badge';
import type { ShownProfile } from './shown-profile';
import { useSellerBadges } from './use-seller-badges';

interface ProfileBadgeSectionProps {
  profile: ShownProfile;
  isVisiting: boolean;
}

/** The badges that the marketplace awards by how somebody sells. */
export const awardedBadges = ['fast_responder', 'reliable', 'quick_shipper'];

/**
 * A user's badges. On their own page users see every kind, with a colour where they have earned it, and learn by a press
 * how to earn it.
 */
export function ProfileBadgeSection({ profile, isVisiting }: ProfileBadgeSectionProps) {
  const localDate = useLocalDate();
  const awarded = useSellerBadges(profile.id);
  const { registeredOn, verified = false } = profile;
  const year = registeredOn ? localDate(registeredOn).format('{year}') : '';
  const earned = ['member_since', ...(verified ? ['verified_seller'] : []), ...awarded];
  const isEarned = (type: string) =>
    type === 'member_since' ? Boolean(registeredOn) : earned.includes(type);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {isVisiting
        ? earned
            .filter((type) => type !== 'social_verified')
            .map((type) => <Badge key={type} disabled type={type} date={year} />)
        : ['member_since', 'verified_seller', ...awardedBadges].map((type) => (
            <Badge
              key={type}
              type={type}
              date={year}
              color={isEarned(type) ? Colors.primaryColor : undefined}
              onPress={() => navigate('BadgeInfoScreen', { badge: type, earned: isEarned(type) })}
            />
          ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ strip: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 4 } });
