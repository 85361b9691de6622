import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './chat-detail-slice';

export const chatDetailRootSelector = sliceSelector('chatDetail', initalState);

export const selectBuyerOfferList = fieldSelector(chatDetailRootSelector, 'buyerOffers');
export const selectOfferDetailData = fieldSelector(chatDetailRootSelector, 'offerDetailData');
export const selectMissingOffer = fieldSelector(chatDetailRootSelector, 'missingOffer');

export const chatDetailStateSelector = createStructuredSelector({
  buyerOffers: selectBuyerOfferList(),
  offerDetailData: selectOfferDetailData(),
});
