import { Pressable, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { Button } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { FollowedSeller } from '#/features/profile/state/follow-services';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { PersonLine } from './person-line';

interface FollowedSellerItemProps {
  seller: FollowedSeller;
  onUnfollow: (event: GestureResponderEvent) => void;
}

/** A seller whom the user follows. One who has closed their account has no page to open. */
export const FollowedSellerItem = ({ seller: { id, user }, onUnfollow }: FollowedSellerItemProps) => (
  <View style={styles.row}>
    <Pressable
      role={user?.id ? 'button' : undefined}
      disabled={!user?.id}
      style={styles.person}
      onPress={() => navigate('ProfileScreen', { userId: user?.id, sellerId: id })}
    >
      <PersonLine person={user} />
    </Pressable>
    <Button outline title="unfollow" intlType="follow" buttonStyle={styles.button} onPress={onUnfollow} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    gap: 12,
    marginHorizontal: 20,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  person: { flex: 1 },
  button: { height: 44, paddingHorizontal: 14 },
});
