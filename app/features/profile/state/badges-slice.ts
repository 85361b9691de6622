import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, SellerBadge } from '#/core/records';

export interface BadgesState {
  badges: SellerBadge[];
  /** The seller whose badges these are. */
  badgesOwner: Id | null;
  badgesLoader: boolean;
  badgesFailed: boolean;
  badgesErrorMessage: string | null;
}

export const initialState: BadgesState = {
  badges: [],
  badgesOwner: null,
  badgesLoader: false,
  badgesFailed: false,
  badgesErrorMessage: null,
};

export const { Creators: BadgesActions, Types: BadgesTypes } = createActions({
  fetchBadgesRequest: (sellerId: Id) => ({ sellerId }),
  fetchBadgesSuccess: (badges: SellerBadge[]) => ({ badges }),
  fetchBadgesFailed: (errorMessage?: string) => ({ errorMessage }),
});

export const badgesReducer = createReducer(initialState, BadgesActions, {
  fetchBadgesRequest: ({ badges, badgesOwner }, { sellerId }) => ({
    badges: badgesOwner === sellerId ? badges : [],
    badgesOwner: sellerId,
    badgesLoader: true,
    badgesFailed: false,
    badgesErrorMessage: null,
  }),
  fetchBadgesSuccess: (_, { badges }) => ({ badgesLoader: false, badges }),
  fetchBadgesFailed: (_, { errorMessage }) => ({
    badgesLoader: false,
    badgesFailed: true,
    badgesErrorMessage: errorMessage ?? null,
  }),
});
