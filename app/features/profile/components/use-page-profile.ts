import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import type { Id } from '#/core/records';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useViewerId } from '#/core/session/use-viewer-id';
import { profileRootSelector } from '#/features/profile/state/profile-selectors';
import { ProfileActions, type ProfileFailure } from '#/features/profile/state/profile-slice';
import { isSameId } from '#/features/profile/state/same-id';
import { ownShownProfile, type ShownProfile } from './shown-profile';

const userProfileOf = selectUserProfile();

interface PageProfile {
  /** The page shows somebody else. */
  isVisiting: boolean;
  profile: ShownProfile;
  /** The profile whose items, reviews and text the tabs show. On a page of one's own it can be what others see. */
  tabProfile: ShownProfile;
  /** Whether the visited user's profile is there, so that something can be done with it. */
  isLoaded: boolean;
  isLoading: boolean;
  /** Why there is nothing to show of the visited user. */
  absence?: ProfileFailure | 'no seller';
  reload: () => void;
}

/**
 * The profile that a page shows, by the ids of its route. All pages share one slice, which can hold the profile of
 * somebody else: of the page visited before, or of one that lay above this one. So a page only shows its own user, and
 * loads again when it comes back to find another, or when a sign-out has emptied the slice.
 */
export function usePageProfile(userId: Id | undefined, sellerId: Id | undefined): PageProfile {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const user = useSelector(userProfileOf);
  const viewerId = useViewerId();
  const { visitedProfile, visitedSellerId, visitedFailure, isLoading } = useSelector(profileRootSelector);
  const isVisiting = Boolean(userId) && !isSameId(userId, user?.id);
  const visited = isSameId(visitedProfile?.userId, userId) ? visitedProfile : null;

  const reload = () => {
    if (sellerId) dispatch(ProfileActions.visitedSellerProfileRequest(sellerId));
  };
  const hasAsked = useRef(false);
  const keepLoaded = useEffectEvent(() => {
    const isUnderWay = isLoading && isSameId(visitedSellerId, sellerId);
    if (hasAsked.current && (visited || isUnderWay)) return;
    hasAsked.current = true;
    reload();
  });
  // In a layout effect: the first frame would still tell of an earlier failure.
  useLayoutEffect(() => {
    if (isFocused) keepLoaded();
  }, [isFocused, userId, sellerId, viewerId]);

  // Listings, followers and ratings change without the user's doing.
  const ownId = isVisiting ? undefined : user?.id;
  useEffect(() => {
    if (isFocused && ownId) dispatch(ProfileActions.ownProfileRequest());
  }, [dispatch, isFocused, ownId]);

  const isMissing = isVisiting && !visited;
  const isAnswered = isSameId(visitedSellerId, sellerId) && !isLoading;
  // A link can name a seller who is somebody else than its user.
  const failure = isAnswered ? (visitedFailure ?? (visitedProfile && 'unknown')) : null;
  const absence = isMissing ? (sellerId ? (failure ?? undefined) : 'no seller') : undefined;
  // Items, reviews and badges go by the seller's id alone, so they load beside the profile.
  const profile = isVisiting ? (visited ?? { id: sellerId }) : ownShownProfile(user);
  return {
    isVisiting,
    profile,
    tabProfile: visited ?? profile,
    isLoaded: visited !== null,
    isLoading: isLoading || (isMissing && !absence) || (!isVisiting && !user),
    absence,
    reload,
  };
}
