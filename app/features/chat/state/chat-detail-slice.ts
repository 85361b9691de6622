import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id } from '#/core/records';
import type { Offer } from './chat-records';

export interface ChatDetailState {
  buyerOffers: Offer[];
  /** The offer that a conversation named last. It stays when another conversation opens. */
  offerDetailData: Offer | null;
  /** The offer that the marketplace doesn't have, though a conversation names it. */
  missingOffer: Id | null;
}

export const initalState: ChatDetailState = { buyerOffers: [], offerDetailData: null, missingOffer: null };

export const { Creators: ChatDetailActions, Types: ChatDetailTypes } = createActions({
  getBuyerOffers: () => ({}),
  setOffers: (data: Offer[]) => ({ data }),
  /** `userId` is the seller record's id for a seller. */
  getOfferDetail: (isSeller: boolean, userId: Id, offerId: Id) => ({ isSeller, userId, offerId }),
  getOfferDetailSuccess: (data: Offer) => ({ data }),
  getOfferDetailFail: (offerId: Id) => ({ offerId }),
});

export const chatDetailReducer = createReducer(initalState, ChatDetailActions, {
  getOfferDetailSuccess: (_, { data }) => ({ offerDetailData: data, missingOffer: null }),
  getOfferDetailFail: (_, { offerId }) => ({ missingOffer: offerId }),
});
