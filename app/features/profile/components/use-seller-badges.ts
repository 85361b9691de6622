import { useEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import type { Id } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useSlice } from '#/core/store/use-slice';
import { badgesRootSelector } from '#/features/profile/state/badges-selectors';
import { BadgesActions, badgesReducer } from '#/features/profile/state/badges-slice';
import { isSameId } from '#/features/profile/state/same-id';

/**
 * The kinds of badges that the marketplace has awarded to a seller. They load whenever the screen comes to the front, as
 * the page of another seller may have used the slice in between, and after a sign-out, which has emptied it.
 */
export function useSellerBadges(sellerId: Id | undefined): string[] {
  useSlice('badges', badgesReducer);
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const viewerId = useViewerId();
  const { badges, badgesOwner } = useSelector(badgesRootSelector);
  useEffect(() => {
    if (isFocused && sellerId) dispatch(BadgesActions.fetchBadgesRequest(sellerId));
  }, [dispatch, isFocused, sellerId, viewerId]);
  return isSameId(badgesOwner, sellerId) ? badges.map(({ type }) => type) : [];
}
