import { Pressable, StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { followerType } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import type { ShownProfile } from './shown-profile';

interface MetaDataBoxesProps {
  profile: ShownProfile;
  /** Those of somebody else lead nowhere. */
  isVisiting: boolean;
}

/** How much a user has listed, and how many follow whom. */
export function MetaDataBoxes({ profile, isVisiting }: MetaDataBoxesProps) {
  const openList = (name: string) => (isVisiting ? undefined : () => navigate('FollowerScreen', { name }));
  return (
    <View style={styles.row}>
      <Box title="listing" count={profile.totalListings} />
      <View style={styles.line} />
      <Box title="followers" count={profile.followersCount} onPress={openList(followerType.MY_FOLLOWERS)} />
      <View style={styles.line} />
      <Box title="following" count={profile.following} onPress={openList(followerType.FOLLOWED_SELLERS)} />
    </View>
  );
}

const Box = ({ title, count, onPress }: { title: string; count?: number; onPress?: () => void }) => (
  <Pressable role={onPress && 'button'} disabled={!onPress} style={styles.box} onPress={onPress}>
    <T isPlain title={count ?? 0} textStyle={Typography.style.header1()} />
    <T title={title} size={13} textStyle={styles.title} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { ...Mixins.rowCenter, alignSelf: 'stretch' },
  box: { ...Mixins.columnCenter, flex: 1, gap: 2, minHeight: 56 },
  line: { width: 1, height: 32, backgroundColor: Colors.borderGrey },
  title: { textTransform: 'capitalize' },
});
