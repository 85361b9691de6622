import { createActions } from '#/core/base/actions';
import { pagedList } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { Id } from '#/core/records';
import type { FollowedSeller, FollowerEntry } from './follow-services';

export interface FollowState {
  myFollowers: FollowerEntry[];
  followersLoader: boolean;
  followersFailed: boolean;
  followedSellers: FollowedSeller[];
  sellersLoader: boolean;
  sellersFailed: boolean;
  /** The sellers whom the user has just left. They are out of sight, and show again if the marketplace refuses. */
  leaving: Id[];
  /** The server's text on the last failure. */
  errorMessage: string;
}

export const initialState: FollowState = {
  myFollowers: [],
  followersLoader: false,
  followersFailed: false,
  followedSellers: [],
  sellersLoader: false,
  sellersFailed: false,
  leaving: [],
  errorMessage: '',
};

export const { Creators: FollowActions, Types: FollowTypes } = createActions({
  getMyFollowersRequest: () => ({}),
  getMyFollowersRequestSuccess: (data: FollowerEntry[]) => ({ data }),
  getFollowedSellersRequest: () => ({}),
  getFollowedSellersRequestSuccess: (data: FollowedSeller[]) => ({ data }),
  unfollowSellerRequest: (sellerId: Id, index: number) => ({ sellerId, index }),
  unfollowSellerRequestSuccess: (message: string | undefined, index: number) => ({ message, index }),
  unfollowSellerRequestFinish: (sellerId: Id) => ({ sellerId }),
  /** Without a list, it was no load that has failed. */
  folllowRequestFail: (errorMessage?: string, list?: 'followers' | 'sellers') => ({ errorMessage, list }),
});

/** Neither list has pages. */
const whole = { isLast: undefined, offset: undefined, error: undefined };
export const followersList = pagedList<FollowState, FollowerEntry>({
  ...whole,
  items: 'myFollowers',
  loading: 'followersLoader',
  failed: 'followersFailed',
});
export const followedSellersList = pagedList<FollowState, FollowedSeller>({
  ...whole,
  items: 'followedSellers',
  loading: 'sellersLoader',
  failed: 'sellersFailed',
});
const lists = { followers: followersList, sellers: followedSellersList };

export const FollowReducer = createReducer(initialState, FollowActions, {
  getMyFollowersRequest: (state) => followersList.first(state),
  getMyFollowersRequestSuccess: followersList.loaded,
  getFollowedSellersRequest: (state) => followedSellersList.first(state),
  getFollowedSellersRequestSuccess: followedSellersList.loaded,
  unfollowSellerRequest: ({ leaving }, { sellerId }) => ({ leaving: [...leaving, sellerId] }),
  unfollowSellerRequestFinish: ({ leaving }, { sellerId }) => ({
    leaving: leaving.filter((id) => id !== sellerId),
  }),
  unfollowSellerRequestSuccess: ({ followedSellers }, { index }) => ({
    followedSellers: followedSellers.filter((_, position) => position !== index),
  }),
  folllowRequestFail: (state, { errorMessage, list }) => ({
    ...(list && lists[list].firstFailed(state, {})),
    errorMessage: errorMessage ?? '',
  }),
});
