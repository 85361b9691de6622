import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Avatar } from '#/components/avatar';
import { Image, T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import { Colors, quietTextColor } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { MetaDataBoxes } from './meta-data-boxes';
import type { ShownProfile } from './shown-profile';

interface ProfileInfoSectionProps {
  profile: ShownProfile;
  isVisiting: boolean;
  /** The button that follows a visited seller. */
  children?: ReactNode;
}

/** Who a user is: picture, name, rating and counters. */
export function ProfileInfoSection({ profile, isVisiting, children }: ProfileInfoSectionProps) {
  const localDate = useLocalDate();
  const { displayName, profileImage, verified, rating, ratingsCount, registeredOn } = profile;
  return (
    <View style={styles.section}>
      <Avatar picture={profileImage} name={displayName} size={moderateScale(96)} />
      <View style={styles.names}>
        {displayName ? (
          <T
            isPlain
            role="heading"
            title={displayName}
            textStyle={[Typography.style.header1(), styles.text]}
          />
        ) : null}
        {verified && (
          <View style={styles.line}>
            <Image source={Images.Verified} style={styles.mark} />
            <T title="genuine_seller" intlType="profile" color={Colors.primaryColor} />
          </View>
        )}
        <View style={styles.line}>
          <Ionicons aria-hidden name="star" size={17} color={rating ? Colors.starGold : Colors.iconGrey} />
          <T isPlain title={rating ?? 0} textStyle={Typography.weights.boldU()} />
          <T title="review_amount" intlType="profile" value={ratingsCount ?? 0} />
        </View>
        {registeredOn && (
          <T
            title="joinedDate"
            intlType="profile"
            value={localDate(registeredOn).format('{month} {year}')}
            size={13}
            color={quietTextColor}
          />
        )}
      </View>
      {children}
      <MetaDataBoxes profile={profile} isVisiting={isVisiting} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingTop: 8 },
  names: { alignItems: 'center', gap: 6, maxWidth: '100%' },
  line: { ...Mixins.rowCenter, gap: 5 },
  mark: { width: 18, height: 18 },
  // Long names break.
  text: { maxWidth: '100%', textAlign: 'center' },
});
