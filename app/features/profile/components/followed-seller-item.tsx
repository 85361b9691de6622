import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { useAdjust } from '#/device/hooks';
import type { FollowedSeller } from '#/features/profile/state/follow-services';
import { FollowActions } from '#/features/profile/state/follow-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { PersonLine } from './person-line';

interface FollowedSellerItemProps {
  seller: FollowedSeller;
  /** Its place in the list. */
  index: number;
}

/** A seller whom the user follows. It stays in the list until the marketplace knows that they no longer do. */
export function FollowedSellerItem({ seller: { id, user }, index }: FollowedSellerItemProps) {
  const dispatch = useDispatch();
  const unfollow = () => {
    useAdjust.trackEvent(adjustEvent.unfollow_user);
    dispatch(FollowActions.unfollowSellerRequest(id, index));
  };
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        style={styles.person}
        onPress={() => navigate('ProfileScreen', { userId: user?.id, sellerId: id })}
      >
        <PersonLine person={user} />
      </Pressable>
      <Button outline title="unfollow" intlType="follow" buttonStyle={styles.button} onPress={unfollow} />
    </View>
  );
}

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
