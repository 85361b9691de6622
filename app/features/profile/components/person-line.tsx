import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/avatar';
import { T } from '#/components/basic';
import type { FollowerEntry } from '#/features/profile/state/follow-services';
import { quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** Somebody's picture and name. Whoever has neither has an empty disc, and whoever has gone no record at all. */
export const PersonLine = ({ person }: { person: FollowerEntry | null | undefined }) => (
  <View style={styles.line}>
    <Avatar picture={person?.profileImage} name={person?.displayName || ' '} size={50} />
    {person ? (
      <T isPlain title={person.displayName} numberOfLines={1} size={16} textStyle={styles.name} />
    ) : (
      <T title="closed_account" intlType="follow" size={16} color={quietTextColor} />
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { ...Mixins.rowStart, gap: 14, minHeight: 74 },
  name: { flex: 1, textTransform: 'capitalize' },
});
