import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { useSingleTap } from '#/components/second-tap';
import { adjustEvent } from '#/core/base/constants';
import type { Id } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useAdjust } from '#/device/hooks';
import { profileRootSelector } from '#/features/profile/state/profile-selectors';
import { ProfileActions } from '#/features/profile/state/profile-slice';

interface FollowButtonProps {
  sellerId: Id;
  isFollowed: boolean;
}

/** Follows the seller of a page, or no longer does. */
export function FollowButton({ sellerId, isFollowed }: FollowButtonProps) {
  const dispatch = useDispatch();
  const userId = useViewerId();
  const { followUnderWay } = useSelector(profileRootSelector);
  const singleTap = useSingleTap();
  const followSellerHandler = () => {
    useAdjust.trackEvent(adjustEvent.follow_user);
    dispatch(ProfileActions.requestFollowSeller({ sellerId, userId }));
  };
  const unfollowSellerHandler = () => {
    useAdjust.trackEvent(adjustEvent.unfollow_user);
    dispatch(ProfileActions.requestUnfollowSeller({ sellerId, userId }));
  };
  return (
    <Button
      title={isFollowed ? 'unfollow' : 'follow'}
      outline={isFollowed}
      loading={followUnderWay === sellerId}
      buttonStyle={styles.button}
      onPress={(event) => singleTap(event, isFollowed ? unfollowSellerHandler : followSellerHandler)}
    />
  );
}

const styles = StyleSheet.create({ button: { width: 150, height: 44 } });
