import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector, type StoreState } from '#/core/base/selectors';
import type { Id } from '#/core/records';
import { initalState } from './chat-detail-slice';
import type { Offer } from './chat-records';
import { selectConversationDetail, selectThread } from './socket-selectors';
import { hasAccepted } from './thread-rules';

export const chatDetailRootSelector = sliceSelector('chatDetail', initalState);

export const selectBuyerOfferList = fieldSelector(chatDetailRootSelector, 'buyerOffers');
export const selectOfferDetailData = fieldSelector(chatDetailRootSelector, 'offerDetailData');

export const chatDetailStateSelector = createStructuredSelector({
  buyerOffers: selectBuyerOfferList(),
  offerDetailData: selectOfferDetailData(),
});

const conversationOf = selectConversationDetail();

/**
 * The offer that the open conversation names, or null. It is undefined while the seller is known to have accepted it, and
 * the marketplace hasn't told the terms yet. Any other offer leaves the item at its price, whether it can be read or not.
 */
export function selectNamedOffer(state: StoreState, offerId?: Id): Offer | null | undefined {
  const { offerDetailData, missingOffer } = chatDetailRootSelector(state);
  // The slice keeps the offer of the conversation before.
  const offer = offerDetailData?.id === offerId ? offerDetailData : null;
  if (!offerId || missingOffer === offerId || (offer && offer.status !== 'active')) return offer;
  const isAccepted =
    hasAccepted(selectThread(state), offerId) ||
    (!offer && conversationOf(state).conversation?.offer_accepted === true);
  return isAccepted ? undefined : offer;
}
