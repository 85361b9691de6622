import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, Spinner, T, VarkooDivider } from '#/components/basic';
import { BadgesHeaderSection, FailureNote } from '#/components/composite';
import { useLocalDate } from '#/core/local-date';
import { navigate } from '#/core/navigation/navigation-service';
import { selectUserProfile } from '#/core/session/root-selectors';
import { BadgeCard } from '#/features/profile/components/badge-card';
import { awardedBadges } from '#/features/profile/components/profile-badge-section';
import { useSellerBadges } from '#/features/profile/components/use-seller-badges';
import { badgesRootSelector } from '#/features/profile/state/badges-selectors';
import { BadgesActions } from '#/features/profile/state/badges-slice';
import { FirstListing } from '#/features/sell/components/first-listing';
import { Typography } from '#/theme/typography';

const userProfileOf = selectUserProfile();

/** The user's own badges. Only sellers have any. */
export default function Badges() {
  const isSeller = Boolean(useSelector(userProfileOf)?.seller?.id);
  return <ScrolledContainer safeEdgesBottom>{isSeller ? <OwnBadges /> : <FirstListing />}</ScrolledContainer>;
}

function OwnBadges() {
  const localDate = useLocalDate();
  const { registeredOn, seller } = useSelector(userProfileOf) ?? {};
  const awarded = useSellerBadges(seller?.id);
  const dispatch = useDispatch();
  const { badgesLoader, badgesFailed } = useSelector(badgesRootSelector);
  // Until they are there, none may look as if it were still to be earned.
  const isUnknown = awarded.length === 0 && (badgesLoader || badgesFailed);
  const open = (badge: string, earned: boolean) => () => navigate('BadgeInfoScreen', { badge, earned });
  const isVerified = seller?.verified ?? false;
  return (
    <ScrollView>
      <BadgesHeaderSection />
      <VarkooDivider />
      <T
        role="heading"
        title="seller"
        intlType="badges"
        textStyle={[Typography.style.header1(), styles.heading]}
      />
      <BadgeCard
        isEarned
        type="member_since"
        date={localDate(registeredOn).format('{year}')}
        onPress={open('member_since', Boolean(registeredOn))}
      />
      <BadgeCard type="verified_seller" isEarned={isVerified} onPress={open('verified_seller', isVerified)} />
      {!isUnknown &&
        awardedBadges.map((type) => (
          <BadgeCard
            key={type}
            type={type}
            isEarned={awarded.includes(type)}
            onPress={open(type, awarded.includes(type))}
          />
        ))}
      {isUnknown && badgesLoader && <Spinner style={styles.loader} />}
      {isUnknown && badgesFailed && seller && (
        <FailureNote onRetry={() => dispatch(BadgesActions.fetchBadgesRequest(seller.id))} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ heading: { marginHorizontal: 20 }, loader: { marginTop: 24 } });
