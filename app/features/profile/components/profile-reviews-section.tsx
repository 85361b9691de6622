import { useDispatch } from 'react-redux';
import { useOpenList } from '#/components/use-open-list';
import type { Id } from '#/core/records';
import { profileRootSelector } from '#/features/profile/state/profile-selectors';
import { ProfileActions, reviewsList } from '#/features/profile/state/profile-slice';
import { TabNotice } from './tab-notice';

/** The head of a seller's reviews: keeps them loaded. The reviews themselves are rows of the page's list. */
export function ProfileReviewsSection({ sellerId }: { sellerId: Id | undefined }) {
  const dispatch = useDispatch();
  const list = useOpenList({
    slice: profileRootSelector,
    paging: reviewsList,
    owner: sellerId,
    load: () => sellerId && dispatch(ProfileActions.sellerReviewRequest(sellerId)),
    reset: () => dispatch(ProfileActions.clearProfileItems()),
  });
  return list.items.length === 0 && <TabNotice list={list} empty="empty_reviews" />;
}
