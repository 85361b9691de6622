import { createActions } from '#/core/base/actions';
import { pagedList } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { Id, ProductRecord, SellerProfileRecord, SellerReview } from '#/core/records';

export const reviewsPerPage = 50;

/** The marketplace knows no such seller, or could not be reached. */
export type ProfileFailure = 'unknown' | 'failed';

export interface ProfileState {
  /** The visited profile is loading. */
  isLoading: boolean;
  /** The profile that came last. Only the page of that user may show it. */
  visitedProfile: SellerProfileRecord | null;
  /** The seller whose profile was asked for last. */
  visitedSellerId: Id | null;
  /** Why that profile did not come. */
  visitedFailure: ProfileFailure | null;

  listedItems: ProductRecord[];
  listedItemsLoader: boolean;
  listedItemsFailed: boolean;
  /** The seller whose items these are. */
  itemsOwner: Id | null;

  reviews: SellerReview[];
  reviewsLoader: boolean;
  reviewsFailed: boolean;
  reviewsOwner: Id | null;
  /** Of the page of reviews that was asked for last. */
  offset: number;
  isLastItem: boolean;

  /** The seller whom the user is just following, or leaving. */
  followUnderWay: Id | null;

  /** The user whom the last report is about. Only the form about this user shows what became of it. */
  reportedId: Id | null;
  isReporting: boolean;
  /** The server's text, if it refused the report. */
  reportError: string | null;
  reportModal: boolean;
}

export const initialState: ProfileState = {
  isLoading: false,
  visitedProfile: null,
  visitedSellerId: null,
  visitedFailure: null,
  listedItems: [],
  listedItemsLoader: false,
  listedItemsFailed: false,
  itemsOwner: null,
  reviews: [],
  reviewsLoader: false,
  reviewsFailed: false,
  reviewsOwner: null,
  offset: 0,
  isLastItem: false,
  followUnderWay: null,
  reportedId: null,
  isReporting: false,
  reportError: null,
  reportModal: false,
};

/** Whom the signed-in user follows, or no longer does. */
export interface Following {
  sellerId: Id;
  userId?: Id;
}

export const { Creators: ProfileActions, Types: ProfileTypes } = createActions({
  /** Loads the signed-in user's own profile anew. */
  ownProfileRequest: () => ({}),
  visitedSellerProfileRequest: (sellerId: Id) => ({ sellerId }),
  visitedSellerProfileSuccess: (sellerProfile: SellerProfileRecord) => ({ sellerProfile }),
  visitedSellerProfileFinish: (failure: ProfileFailure) => ({ failure }),
  sellerItemsRequest: (sellerId: Id) => ({ sellerId }),
  sellerItemsSuccess: (data: ProductRecord[]) => ({ data }),
  sellerItemsSuccessLoader: () => ({}),
  sellerItemsFailedLoader: () => ({}),
  sellerReviewRequest: (sellerId: Id) => ({ sellerId }),
  sellerReviewSuccess: (data: SellerReview[]) => ({ data }),
  sellerReviewsFail: (errorMessage?: string) => ({ errorMessage }),
  sellerReviewMoreRequest: (sellerId: Id) => ({ sellerId }),
  sellerReviewMoreSuccess: (data: SellerReview[]) => ({ data }),
  clearProfileItems: () => ({}),
  requestFollowSeller: (data: Following) => ({ data }),
  requestUnfollowSeller: (data: Following) => ({ data }),
  followSellerFinish: () => ({}),
  reportUser: (reason: { reason: string }, reportedId: Id) => ({ reason, reportedId }),
  reportUserSuccess: () => ({}),
  reportUserError: (error?: string) => ({ error }),
  reportUserModalOpen: () => ({}),
  reportUserModalClose: () => ({}),
  blockingUser: (blockedId: Id) => ({ blockedId }),
  blockingUserSuccess: () => ({}),
  unBlockingUser: (unBlockedId: Id) => ({ unBlockedId }),
  unBlockingUserSuccess: () => ({}),
});

/** The seller's items, which come in one answer. The paging of the slice is that of the reviews. */
export const itemsList = pagedList<ProfileState, ProductRecord>({
  items: 'listedItems',
  loading: 'listedItemsLoader',
  failed: 'listedItemsFailed',
  owner: 'itemsOwner',
  isLast: undefined,
  offset: undefined,
  error: undefined,
});
export const reviewsList = pagedList<ProfileState, SellerReview>(
  {
    items: 'reviews',
    loading: 'reviewsLoader',
    failed: 'reviewsFailed',
    owner: 'reviewsOwner',
    error: undefined,
  },
  reviewsPerPage,
);

const marked = ({ visitedProfile }: ProfileState, blocked: boolean) =>
  visitedProfile ? { visitedProfile: { ...visitedProfile, blocked } } : undefined;

export const profileReducer = createReducer(initialState, ProfileActions, {
  visitedSellerProfileRequest: (_, { sellerId }) => ({
    isLoading: true,
    visitedSellerId: sellerId,
    visitedFailure: null,
  }),
  visitedSellerProfileSuccess: (_, { sellerProfile }) => ({
    isLoading: false,
    visitedProfile: { ...sellerProfile },
  }),
  visitedSellerProfileFinish: (_, { failure }) => ({ isLoading: false, visitedFailure: failure }),
  sellerItemsRequest: (state, { sellerId }) => itemsList.first(state, sellerId),
  sellerItemsSuccess: (_, { data }) => ({ listedItems: data }),
  sellerItemsSuccessLoader: () => ({ listedItemsLoader: false }),
  sellerItemsFailedLoader: () => ({ listedItemsLoader: false, listedItemsFailed: true }),
  sellerReviewRequest: (state, { sellerId }) => reviewsList.first(state, sellerId),
  sellerReviewSuccess: reviewsList.loaded,
  sellerReviewsFail: reviewsList.failed,
  sellerReviewMoreRequest: (state) => reviewsList.next(state),
  sellerReviewMoreSuccess: reviewsList.added,
  clearProfileItems: () => ({ ...itemsList.emptied(), ...reviewsList.emptied() }),
  requestFollowSeller: (_, { data }) => ({ followUnderWay: data.sellerId }),
  requestUnfollowSeller: (_, { data }) => ({ followUnderWay: data.sellerId }),
  followSellerFinish: () => ({ followUnderWay: null }),
  reportUser: (_, { reportedId }) => ({ isReporting: true, reportedId, reportError: null }),
  reportUserSuccess: () => ({ isReporting: false }),
  reportUserError: (_, { error }) => ({ isReporting: false, reportError: error ?? null }),
  reportUserModalOpen: () => ({ reportModal: true }),
  reportUserModalClose: () => ({ reportModal: false }),
  blockingUserSuccess: (state) => marked(state, true),
  unBlockingUserSuccess: (state) => marked(state, false),
});
