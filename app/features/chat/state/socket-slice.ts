import type { Socket } from 'socket.io-client';
import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, PickedMedia, ProductRecord } from '#/core/records';
import type {
  Conversation,
  ConversationCounts,
  ConversationDetail,
  ConversationSide,
  Offer,
} from './chat-records';

export interface SocketState {
  /** The connection that connected last. It outlives sign-in and sign-out. */
  socket: Socket | null;
  /** The key of the current conversation. */
  conversationId: Id | null;
  conversationDetail: ConversationDetail;
  conversations: Conversation[];
  isCreatingOffer: boolean;
  createOfferError: string | null;
  /** This flag, the next two and `isDirectOfferSuccess` are signals: the screen that acts on one lowers it. */
  isOfferSuccess: boolean;
  isOfferAccepted: boolean;
  isOfferRejected: boolean;
  offerAcceptedPrice: number;
  /** The offer just created, or only the id of the one just accepted. */
  offerData: Partial<Offer>;
  isSendingMedia: boolean;
  isDirectOfferSuccess: boolean;
  /** An offer is being answered, or the conversation's product is loading. */
  isLoading: boolean;
  chatThreadLoading: boolean;
  isMakeOfferLoading: boolean;
  chatListLoading: boolean;
  offersDetail: Record<Id, Offer>;
  conversationOfferId: Id | null;
  /** 0 after a sign-out. */
  conversationCount: ConversationCounts | 0;
  /** The chat service has suspended the user. */
  isChatBlocked: boolean;
  chatProductDetail: ProductRecord | null;
}

const emptyThread = { conversationDetail: { messages: [] }, conversationOfferId: null, offersDetail: {} };

export const initialState: SocketState = {
  ...emptyThread,
  socket: null,
  conversationId: null,
  conversations: [],
  isCreatingOffer: false,
  createOfferError: null,
  isOfferSuccess: false,
  isOfferAccepted: false,
  offerAcceptedPrice: 0,
  isOfferRejected: false,
  offerData: {},
  isSendingMedia: false,
  isDirectOfferSuccess: false,
  isLoading: false,
  chatThreadLoading: false,
  isMakeOfferLoading: false,
  chatListLoading: false,
  conversationCount: {},
  isChatBlocked: false,
  chatProductDetail: null,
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
  setConversationDetailFail: () => ({}),
  deleteConversation: (id: Id, userScope: ConversationSide) => ({ id, userScope }),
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
  createOffer: (data: NewOffer) => ({ data }),
  createOfferSuccess: (data: Offer) => ({ data }),
  createOfferError: (message?: string) => ({ message }),
  resetOfferError: () => ({}),
  setIsOfferSuccess: (data: boolean) => ({ data }),
  setIsOfferAccepted: (data: boolean, offer?: Pick<Offer, 'id'>) => ({ data, offer }),
  setIsOfferRejected: (data: boolean) => ({ data }),
  setIsLoading: flag,
  acceptOffer: (data: OfferAnswer & { offerPrice: number }) => ({ data }),
  rejectOffer: (data: OfferAnswer & { body: { reason: string } }) => ({ data }),
  updateSendingMedia: flag,
  switchMakeOfferLoader: flag,
  setBlockStatus: (data: { id: Id; status: ConversationSide }) => ({ data }),
  requestBlockUser: (data: BlockRequest) => ({ data }),
  requestUnBlockUser: (data: BlockRequest) => ({ data }),
  updateDirectOfferSuccess: flag,
  requestOfferDetail: (data: OfferDetailRequest) => ({ data }),
  setOffersDetail: (data: Record<Id, Offer>) => ({ data }),
  setConversationOfferId: (id: Id | null) => ({ id }),
  setIsChatBlocked: (value?: boolean) => ({ value }),
  readConversationMessage: (data: { reference_id: Id; userType: ConversationTab }) => ({ data }),
  setUnreadMessageCount: (data?: ConversationCounts | 0) => ({ data }),
  getUnreadMessageCount: () => ({}),
  chatProductDetailRequest: (productId: Id) => ({ productId }),
  chatProductDetailRequestSuccess: (data: ProductRecord) => ({ data }),
  chatProductDetailRequestFail: (errorMessage?: string, showMessage?: boolean) => ({
    errorMessage,
    showMessage,
  }),
  resetChatProductData: () => ({}),
});

const busy = () => ({ isLoading: true });

export const SocketReducer = createReducer(initialState, SocketActions, {
  setSocket: (_, { socket }) => ({ socket }),
  getConversation: () => ({ isMakeOfferLoading: true }),
  getConversationDetail: () => ({ ...emptyThread, chatThreadLoading: true }),
  setCurrentConversation: (_, { conversationId }) => ({ conversationId }),
  setConversationDetail: (_, { data }) => ({
    chatThreadLoading: false,
    conversationDetail: data,
    conversationOfferId: data.conversation?.current_offer ?? null,
  }),
  setConversationDetailFail: () => ({ ...emptyThread, chatThreadLoading: false }),
  deleteConversation: ({ conversations }, { id }) => ({
    conversations: conversations.filter(({ _id }) => _id !== id),
  }),
  requestConversationList: () => ({ chatListLoading: true, conversations: [] }),
  setConversationList: (_, { data }) => ({
    chatListLoading: false,
    conversations: data,
    isChatBlocked: false,
  }),
  setConversationListFail: () => ({ chatListLoading: false, conversations: [], isChatBlocked: false }),
  sendConversationMedia: () => ({ isSendingMedia: true }),
  sendConversationMediaVideo: () => ({ isSendingMedia: true }),
  setOfferAcceptedPrice: (_, { data }) => ({ offerAcceptedPrice: data }),
  createOffer: () => ({ isCreatingOffer: true, createOfferError: null }),
  createOfferSuccess: (_, { data }) => ({ isCreatingOffer: false, offerData: data }),
  createOfferError: (_, { message }) => ({
    isCreatingOffer: false,
    createOfferError: message ?? null,
    isOfferSuccess: false,
    isMakeOfferLoading: false,
  }),
  resetOfferError: () => ({ createOfferError: null }),
  setIsOfferSuccess: (_, { data }) => ({ isOfferSuccess: data }),
  setIsOfferAccepted: (_, { data, offer }) => ({ isOfferAccepted: data, offerData: offer ?? {} }),
  setIsOfferRejected: (_, { data }) => ({ isOfferRejected: data }),
  setIsLoading: (_, { status }) => ({ isLoading: status }),
  acceptOffer: busy,
  rejectOffer: busy,
  updateSendingMedia: (_, { status }) => ({ isSendingMedia: status }),
  switchMakeOfferLoader: (_, { status }) => ({ isMakeOfferLoading: status }),
  updateDirectOfferSuccess: (_, { status }) => ({ isDirectOfferSuccess: status, isMakeOfferLoading: false }),
  setOffersDetail: ({ offersDetail }, { data }) => ({ offersDetail: { ...offersDetail, ...data } }),
  setConversationOfferId: (_, { id }) => ({ conversationOfferId: id }),
  setIsChatBlocked: () => ({ chatListLoading: false, isChatBlocked: true }),
  setUnreadMessageCount: (_, { data }) => ({ conversationCount: data ?? {} }),
  chatProductDetailRequest: busy,
  chatProductDetailRequestSuccess: (_, { data }) => ({ chatProductDetail: data, isLoading: false }),
  chatProductDetailRequestFail: () => ({ isLoading: false }),
  resetChatProductData: () => ({ chatProductDetail: null }),
});
