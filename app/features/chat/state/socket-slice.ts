import type { Socket } from 'socket.io-client';
import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, PickedMedia, ProductRecord } from '#/core/records';
import type {
  Conversation,
  ConversationCounts,
  ConversationDetail,
  ConversationMessage,
  ConversationSide,
  Offer,
  OutgoingChatMessage,
  WaitingMessage,
} from './chat-records';
import {
  checked,
  currentOfferAfter,
  missingIn,
  queued,
  unclear,
  withMessage,
  withoutArrived,
} from './thread-rules';

export interface SocketState {
  /** It outlives sign-in and sign-out. */
  socket: Socket | null;
  /** The id of the connection of which the chat service has been told whose it is. Each reconnection has a new one. */
  announcedId: string | null;
  /** The key of the current conversation. */
  conversationId: Id | null;
  conversationDetail: ConversationDetail;
  /** The key of the conversation on screen. */
  openConversationId: Id | null;
  /** What has been said in it since it was opened. */
  liveMessages: ConversationMessage[];
  /** The oldest first, of all conversations. */
  waitingMessages: WaitingMessage[];
  /** The connection has just come about. Nothing is sent until the threads have shown what arrived over the last one. */
  isCatchingUp: boolean;
  conversations: Conversation[];
  /** The same list as it came. A conversation that could not be deleted returns from here. */
  loadedConversations: Conversation[];
  isCreatingOffer: boolean;
  createOfferError: string | null;
  /** The sheet that has sent the offer is still open. It shows why the offer is refused. */
  isOfferSheetOpen: boolean;
  /** This flag, the next two and `isDirectOfferSuccess` are signals: the screen that acts on one lowers it. */
  isOfferSuccess: boolean;
  isOfferAccepted: boolean;
  isOfferRejected: boolean;
  offerAcceptedPrice: number;
  /** The offer just created, or only the id of the one just accepted. */
  offerData: Partial<Offer>;
  isSendingMedia: boolean;
  /** How many photos and videos are being sent. */
  uploads: number;
  isDirectOfferSuccess: boolean;
  /** An offer is being answered, or the conversation's product is loading. */
  isLoading: boolean;
  /** The offers that the seller has answered. The buttons make way at once, and not only when the buyer hears of it. */
  answeredOffers: Id[];
  chatThreadLoading: boolean;
  /** The thread didn't come, and may do so next time: that nothing shows doesn't mean that nothing was said. */
  hasThreadFailed: boolean;
  isMakeOfferLoading: boolean;
  chatListLoading: boolean;
  /** The last list didn't come. */
  hasChatListFailed: boolean;
  /** By their ids; null where an offer couldn't be read. */
  offersDetail: Record<Id, Offer | null>;
  conversationOfferId: Id | null;
  /** 0 after a sign-out. */
  conversationCount: ConversationCounts | 0;
  /** The chat service has suspended the user. */
  isChatBlocked: boolean;
  chatProductDetail: ProductRecord | null;
  /** The product didn't come, and may do so next time. */
  hasProductFailed: boolean;
}

const emptyThread = { conversationDetail: { messages: [] }, conversationOfferId: null, offersDetail: {} };

export const initialState: SocketState = {
  ...emptyThread,
  socket: null,
  announcedId: null,
  conversationId: null,
  openConversationId: null,
  liveMessages: [],
  waitingMessages: [],
  isCatchingUp: false,
  conversations: [],
  loadedConversations: [],
  isCreatingOffer: false,
  createOfferError: null,
  isOfferSheetOpen: false,
  isOfferSuccess: false,
  isOfferAccepted: false,
  offerAcceptedPrice: 0,
  isOfferRejected: false,
  offerData: {},
  isSendingMedia: false,
  uploads: 0,
  isDirectOfferSuccess: false,
  isLoading: false,
  answeredOffers: [],
  chatThreadLoading: false,
  hasThreadFailed: false,
  isMakeOfferLoading: false,
  chatListLoading: false,
  hasChatListFailed: false,
  conversationCount: {},
  isChatBlocked: false,
  chatProductDetail: null,
  hasProductFailed: false,
};

/** Finds the conversation of this buyer, seller and product, or opens it. */
export interface ConversationRequest {
  seller_id: Id;
  buyer_id: Id;
  app_product_id: Id;
  payload: { isShowDelete?: boolean };
}
/** An offer that the product page sends along. The price is as the buyer typed it. */
export interface DirectOffer {
  price: string | number;
  isDirectMakeOffer: boolean;
  app_product_id: Id;
}
export interface NewOffer {
  userId: Id;
  data: { price: string | number; productId: Id };
}
/** Where a button was pressed. The message that tells of the outcome goes there, whatever is on screen by then. */
export interface InConversation {
  conversationId: Id;
}
export interface OfferAnswer {
  sellerId: Id;
  offerId: Id;
}
/** `id` blocks or unblocks `fk`. */
export interface BlockRequest {
  id: Id;
  fk: Id;
  conversationId: Id;
}
export interface OfferDetailRequest {
  isSeller: boolean;
  /** The seller record's id for a seller. */
  userId: Id;
  offerId?: Id;
}
export interface ConversationPhoto {
  name: string;
  /** Base64 text. */
  data: string;
  mime: string;
  userId: Id;
  conversationId: Id;
}
export type ConversationTab = 'buying' | 'selling';

const flag = (status: boolean) => ({ status });

export const { Creators: SocketActions, Types: SocketTypes } = createActions({
  setSocket: (socket: Socket) => ({ socket }),
  socketInit: (url: string) => ({ url }),
  getConversation: (data: ConversationRequest, payload?: DirectOffer) => ({ data, payload }),
  getConversationDetail: (conversationId: Id) => ({ conversationId }),
  setCurrentConversation: (conversationId: Id) => ({ conversationId }),
  setConversationDetail: (data: ConversationDetail) => ({ data }),
  /** `isUnknown`: there is no such conversation, and asking again is no use. */
  setConversationDetailFail: (isUnknown?: boolean) => ({ isUnknown }),
  deleteConversation: (id: Id, userScope: ConversationSide) => ({ id, userScope }),
  deleteConversationFail: (id: Id) => ({ id }),
  requestConversationList: (data: { userId: Id; type: ConversationTab }) => ({ data }),
  setConversationList: (data: Conversation[]) => ({ data }),
  setConversationListFail: () => ({}),
  sendConversationMedia: (data: ConversationPhoto) => ({ data }),
  sendConversationMediaVideo: (data: PickedMedia, userId: Id, conversationId: Id) => ({
    data,
    userId,
    conversationId,
  }),
  setOfferAcceptedPrice: (data: number) => ({ data }),
  createOffer: (data: NewOffer & InConversation) => ({ data }),
  createOfferSuccess: (data: Offer) => ({ data }),
  createOfferError: (message?: string) => ({ message }),
  resetOfferError: () => ({}),
  setIsOfferSuccess: (data: boolean) => ({ data }),
  setIsOfferAccepted: (data: boolean, offer?: Pick<Offer, 'id'>) => ({ data, offer }),
  setIsOfferRejected: (data: boolean) => ({ data }),
  setIsLoading: flag,
  acceptOffer: (data: OfferAnswer & InConversation & { offerPrice: number }) => ({ data }),
  rejectOffer: (data: OfferAnswer & InConversation & { body: { reason: string } }) => ({ data }),
  answerOfferFail: (offerId: Id) => ({ offerId }),
  updateSendingMedia: flag,
  switchMakeOfferLoader: flag,
  setBlockStatus: (data: { id: Id; status: ConversationSide }) => ({ data }),
  requestBlockUser: (data: BlockRequest) => ({ data }),
  requestUnBlockUser: (data: BlockRequest) => ({ data }),
  updateDirectOfferSuccess: flag,
  requestOfferDetail: (data: OfferDetailRequest) => ({ data }),
  setOffersDetail: (data: Record<Id, Offer | null>) => ({ data }),
  setConversationOfferId: (id: Id | null) => ({ id }),
  setIsChatBlocked: (value?: boolean) => ({ value }),
  readConversationMessage: (data: { reference_id: Id; userType: ConversationTab }) => ({ data }),
  setUnreadMessageCount: (data?: ConversationCounts | 0) => ({ data }),
  getUnreadMessageCount: () => ({}),
  chatProductDetailRequest: (productId: Id) => ({ productId }),
  chatProductDetailRequestSuccess: (data: ProductRecord) => ({ data }),
  /** `isUnknown`: the seller has removed it. */
  chatProductDetailRequestFail: (isUnknown?: boolean) => ({ isUnknown }),
  resetChatProductData: () => ({}),

  // The connection and what goes over it
  /** The chat service has been told who is connected. */
  connectionAnnounced: (socketId?: string) => ({ socketId }),
  caughtUp: () => ({}),
  sendChatMessage: (data: OutgoingChatMessage, state: WaitingMessage['state'] = 'new') => ({ data, state }),
  chatMessagesSent: (numbers: number[]) => ({ numbers }),
  chatMessageArrived: (conversationId: Id, message: ConversationMessage) => ({ conversationId, message }),
  /** The thread of a conversation that isn't on screen. */
  threadChecked: (data: ConversationDetail) => ({ data }),
  leaveConversation: (conversationId: Id) => ({ conversationId }),
  /** What the last run of the app could not send. */
  waitingRestored: (data: WaitingMessage[]) => ({ data }),
  /** Nobody can write in this conversation any more. */
  waitingDropped: (conversationId: Id) => ({ conversationId }),
});

const answered = ({ answeredOffers }: SocketState, { data }: { data: OfferAnswer }) => ({
  isLoading: true,
  answeredOffers: [...answeredOffers, data.offerId],
});
const uploading = ({ uploads }: SocketState) => ({ isSendingMedia: true, uploads: uploads + 1 });

export const SocketReducer = createReducer(initialState, SocketActions, {
  setSocket: ({ waitingMessages }, { socket }) => ({
    socket,
    isCatchingUp: true,
    waitingMessages: unclear(waitingMessages),
  }),
  getConversation: () => ({ isMakeOfferLoading: true }),
  getConversationDetail: (_, { conversationId }) => ({
    ...emptyThread,
    openConversationId: conversationId,
    liveMessages: [],
    chatThreadLoading: true,
    hasThreadFailed: false,
  }),
  setCurrentConversation: (_, { conversationId }) => ({ conversationId }),
  setConversationDetail: ({ waitingMessages, liveMessages }, { data }) => ({
    waitingMessages: checked(waitingMessages, data),
    chatThreadLoading: false,
    hasThreadFailed: false,
    conversationDetail: data,
    // An offer that has come live since the service wrote its answer is newer than the answer.
    conversationOfferId: currentOfferAfter(
      missingIn(data.messages, liveMessages),
      data.conversation?.current_offer ?? null,
    ),
  }),
  setConversationDetailFail: (_, { isUnknown = false }) => ({
    ...emptyThread,
    chatThreadLoading: false,
    hasThreadFailed: !isUnknown,
  }),
  deleteConversation: ({ conversations }, { id }) => ({
    conversations: conversations.filter(({ _id }) => _id !== id),
  }),
  deleteConversationFail: ({ conversations, loadedConversations }, { id }) => ({
    conversations: loadedConversations.filter((one) => one._id === id || conversations.includes(one)),
  }),
  requestConversationList: () => ({
    chatListLoading: true,
    hasChatListFailed: false,
    conversations: [],
    loadedConversations: [],
  }),
  setConversationList: (_, { data }) => ({
    chatListLoading: false,
    conversations: data,
    loadedConversations: data,
    isChatBlocked: false,
  }),
  setConversationListFail: () => ({
    chatListLoading: false,
    hasChatListFailed: true,
    conversations: [],
    isChatBlocked: false,
  }),
  sendConversationMedia: uploading,
  sendConversationMediaVideo: uploading,
  setOfferAcceptedPrice: (_, { data }) => ({ offerAcceptedPrice: data }),
  createOffer: () => ({ isCreatingOffer: true, createOfferError: null, isOfferSheetOpen: true }),
  createOfferSuccess: (_, { data }) => ({ isCreatingOffer: false, offerData: data }),
  createOfferError: (_, { message }) => ({
    isCreatingOffer: false,
    createOfferError: message ?? null,
    isOfferSuccess: false,
    isMakeOfferLoading: false,
  }),
  resetOfferError: () => ({ createOfferError: null, isOfferSheetOpen: false }),
  setIsOfferSuccess: (_, { data }) => ({ isOfferSuccess: data }),
  setIsOfferAccepted: (_, { data, offer }) => ({ isOfferAccepted: data, offerData: offer ?? {} }),
  setIsOfferRejected: (_, { data }) => ({ isOfferRejected: data }),
  setIsLoading: (_, { status }) => ({ isLoading: status }),
  acceptOffer: answered,
  rejectOffer: answered,
  answerOfferFail: ({ answeredOffers }, { offerId }) => ({
    isLoading: false,
    answeredOffers: answeredOffers.filter((id) => id !== offerId),
  }),
  updateSendingMedia: ({ uploads }, { status }) => ({
    isSendingMedia: status || uploads > 1,
    uploads: status ? uploads : Math.max(0, uploads - 1),
  }),
  switchMakeOfferLoader: (_, { status }) => ({ isMakeOfferLoading: status }),
  updateDirectOfferSuccess: (_, { status }) => ({ isDirectOfferSuccess: status, isMakeOfferLoading: false }),
  setOffersDetail: ({ offersDetail }, { data }) => ({ offersDetail: { ...offersDetail, ...data } }),
  setConversationOfferId: (_, { id }) => ({ conversationOfferId: id }),
  setIsChatBlocked: () => ({ chatListLoading: false, isChatBlocked: true }),
  setUnreadMessageCount: (_, { data }) => ({ conversationCount: data ?? {} }),
  // A product that is already there stays while it is looked up again.
  chatProductDetailRequest: ({ isLoading, chatProductDetail }) => ({
    isLoading: isLoading || !chatProductDetail,
    hasProductFailed: false,
  }),
  chatProductDetailRequestSuccess: (_, { data }) => ({ chatProductDetail: data, isLoading: false }),
  chatProductDetailRequestFail: (_, { isUnknown = false }) => ({
    isLoading: false,
    hasProductFailed: !isUnknown,
  }),
  resetChatProductData: () => ({ chatProductDetail: null, hasProductFailed: false }),

  connectionAnnounced: (_, { socketId }) => ({ announcedId: socketId ?? null }),
  caughtUp: () => ({ isCatchingUp: false }),
  sendChatMessage: (state, { data, state: sendingState }) => ({
    waitingMessages: queued(state, data, sendingState),
  }),
  chatMessagesSent: ({ waitingMessages }, { numbers }) => ({
    waitingMessages: waitingMessages.map((message) =>
      numbers.includes(message.number) ? { ...message, state: 'sent' } : message,
    ),
  }),
  chatMessageArrived(state, { conversationId, message }) {
    if (conversationId !== state.openConversationId) return undefined;
    const liveMessages = withMessage(state.liveMessages, message);
    const waitingMessages = withoutArrived(state.waitingMessages, conversationId, [
      ...state.conversationDetail.messages,
      ...liveMessages,
    ]);
    const conversationOfferId = currentOfferAfter([message], state.conversationOfferId);
    return { liveMessages, waitingMessages, conversationOfferId };
  },
  threadChecked: ({ waitingMessages }, { data }) => ({ waitingMessages: checked(waitingMessages, data) }),
  leaveConversation: ({ openConversationId }, { conversationId }) =>
    openConversationId === conversationId ? { openConversationId: null, liveMessages: [] } : undefined,
  waitingRestored: ({ waitingMessages }, { data }) => ({
    waitingMessages: [...data, ...waitingMessages].map((message, index) => ({
      ...message,
      number: index + 1,
    })),
  }),
  waitingDropped: ({ waitingMessages }, { conversationId }) => ({
    waitingMessages: waitingMessages.filter((message) => message.conversationId !== conversationId),
  }),
});
