import { StyleSheet, View } from 'react-native';
import type { FollowerEntry } from '#/features/profile/state/follow-services';
import { Colors } from '#/theme/colors';
import { PersonLine } from './person-line';

/** Somebody who follows the user. */
export const MyFollowerItem = ({ follower }: { follower: FollowerEntry }) => (
  <View style={styles.row}>
    <PersonLine person={follower} />
  </View>
);

const styles = StyleSheet.create({
  row: { marginHorizontal: 20, borderBottomWidth: 1, borderColor: Colors.borderListColor },
});
