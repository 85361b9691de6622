import { createSelector, createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector, type StoreState } from '#/core/base/selectors';
import type { Id } from '#/core/records';
import { initialState } from './socket-slice';
import { merged } from './thread-rules';

export const SocketRootSelector = sliceSelector('socket', initialState);

export const selectSocketDetail = fieldSelector(SocketRootSelector, 'socket');
export const selectConversationIdDetail = fieldSelector(SocketRootSelector, 'conversationId');
export const selectConversationDetail = fieldSelector(SocketRootSelector, 'conversationDetail');
export const selectConversationList = fieldSelector(SocketRootSelector, 'conversations');
export const selectIsCreatingOffer = fieldSelector(SocketRootSelector, 'isCreatingOffer');
export const selectCreateOfferError = fieldSelector(SocketRootSelector, 'createOfferError');
export const selectIsOfferSuccess = fieldSelector(SocketRootSelector, 'isOfferSuccess');
export const selectIsOfferData = fieldSelector(SocketRootSelector, 'offerData');
export const selectIsOfferAccepted = fieldSelector(SocketRootSelector, 'isOfferAccepted');
export const selectIsOfferRejected = fieldSelector(SocketRootSelector, 'isOfferRejected');
export const isSendingMediaDetail = fieldSelector(SocketRootSelector, 'isSendingMedia');
export const isLoadingDetail = fieldSelector(SocketRootSelector, 'isLoading');
export const offerAcceptedPriceDetail = fieldSelector(SocketRootSelector, 'offerAcceptedPrice');
export const offersDetail = fieldSelector(SocketRootSelector, 'offersDetail');
export const isDirectOfferSuccessDetail = fieldSelector(SocketRootSelector, 'isDirectOfferSuccess');
export const conversationOfferIdDetail = fieldSelector(SocketRootSelector, 'conversationOfferId');
export const selectIsMakeOfferLoading = fieldSelector(SocketRootSelector, 'isMakeOfferLoading');
export const chatIsLoadingLoading = fieldSelector(SocketRootSelector, 'chatListLoading');
export const chatThreadLoading = fieldSelector(SocketRootSelector, 'chatThreadLoading');
export const conversationCount = fieldSelector(SocketRootSelector, 'conversationCount');
export const isChatBlockedSelector = fieldSelector(SocketRootSelector, 'isChatBlocked');
export const chatProductDetailSelector = fieldSelector(SocketRootSelector, 'chatProductDetail');

export const selectAnnouncedId = fieldSelector(SocketRootSelector, 'announcedId');
export const selectOpenConversationId = fieldSelector(SocketRootSelector, 'openConversationId');
export const selectWaitingMessages = fieldSelector(SocketRootSelector, 'waitingMessages');
export const selectAnsweredOffers = fieldSelector(SocketRootSelector, 'answeredOffers');
export const selectHasThreadFailed = fieldSelector(SocketRootSelector, 'hasThreadFailed');
export const selectHasProductFailed = fieldSelector(SocketRootSelector, 'hasProductFailed');
export const selectProductTitles = fieldSelector(SocketRootSelector, 'productTitles');
export const selectHasChatListFailed = fieldSelector(SocketRootSelector, 'hasChatListFailed');

const selectLiveMessages = fieldSelector(SocketRootSelector, 'liveMessages')();

/** Everything that has been said in the open conversation, each message once and the oldest first. */
export const selectThread = createSelector(
  [selectConversationDetail(), selectLiveMessages],
  ({ messages }, live) => merged(messages, live),
);

/** The last word on an offer since the conversation was opened: the offer was made or accepted. */
export const selectOfferNews = createSelector([selectLiveMessages], (live) =>
  live.filter(({ type, payload }) => payload?.id && /^offer(_accepted)?$/.test(type)).at(-1),
);

const selectOffers = offersDetail();

/** The offer about which the other party has just written, once it has come. The user's own messages don't show it. */
export function selectLastOffer(state: StoreState, userId: Id) {
  const last = selectThread(state).at(-1);
  return last?.user_id === userId ? undefined : selectOffers(state)[last?.payload?.id ?? ''];
}

export const socketStateSelector = createStructuredSelector({
  socket: selectSocketDetail(),
  conversationId: selectConversationIdDetail(),
  conversationDetail: selectConversationDetail(),
  conversations: selectConversationList(),
  isCreatingOffer: selectIsCreatingOffer(),
  createOfferError: selectCreateOfferError(),
  isOfferSuccess: selectIsOfferSuccess(),
  isOfferAccepted: selectIsOfferAccepted(),
  offerAcceptedPrice: offerAcceptedPriceDetail(),
  isOfferRejected: selectIsOfferRejected(),
  offerData: selectIsOfferData(),
  isSendingMedia: isSendingMediaDetail(),
  isDirectOfferSuccess: isDirectOfferSuccessDetail(),
  isLoading: isLoadingDetail(),
  chatThreadLoading: chatThreadLoading(),
  isMakeOfferLoading: selectIsMakeOfferLoading(),
  chatListLoading: chatIsLoadingLoading(),
  offersDetail: offersDetail(),
  conversationOfferId: conversationOfferIdDetail(),
  conversationCount: conversationCount(),
  isChatBlocked: isChatBlockedSelector(),
  chatProductDetail: chatProductDetailSelector(),
});
