import type { Changes } from '#/core/base/reducer';
import type { Id, PickedMedia, ProductRecord } from '#/core/records';
import type { ConversationDetail, ConversationMessage, ConversationSide, Offer } from './chat-records';
import type { SocketState } from './socket-slice';
import { currentOfferAfter, merged, missingIn } from './thread-rules';
import { checked, withoutArrived } from './waiting-rules';

/** A part of the `socket` slice: the open conversation, what is said in it, and its product. */

/** `id` blocks or unblocks `fk`. */
export interface BlockRequest {
  id: Id;
  fk: Id;
  conversationId: Id;
}
export interface ConversationPhoto {
  name: string;
  /** Base64 text. */
  data: string;
  mime: string;
  userId: Id;
  conversationId: Id;
}

export interface ThreadState {
  /** The key of the current conversation. */
  conversationId: Id | null;
  /** The key of the conversation on screen. */
  openConversationId: Id | null;
  conversationDetail: ConversationDetail;
  /** What is known to have been said in it, and isn't in `conversationDetail` yet. */
  liveMessages: ConversationMessage[];
  conversationOfferId: Id | null;
  /** By their ids; null where an offer couldn't be read. */
  offersDetail: Record<Id, Offer | null>;
  chatThreadLoading: boolean;
  /** The thread didn't come, and may do so next time: that nothing shows doesn't mean that nothing was said. */
  hasThreadFailed: boolean;
  isSendingMedia: boolean;
  /** How many photos and videos are being sent. */
  uploads: number;
  chatProductDetail: ProductRecord | null;
  /** The product didn't come, and may do so next time. */
  hasProductFailed: boolean;
  /** The names of the products in all conversations that have been opened. The chat service only knows their photos. */
  productTitles: Record<Id, string>;
}

const emptyThread = { conversationDetail: { messages: [] }, conversationOfferId: null, offersDetail: {} };

export const threadState: ThreadState = {
  ...emptyThread,
  conversationId: null,
  openConversationId: null,
  liveMessages: [],
  chatThreadLoading: false,
  hasThreadFailed: false,
  isSendingMedia: false,
  uploads: 0,
  chatProductDetail: null,
  hasProductFailed: false,
  productTitles: {},
};

export const threadActions = {
  getConversationDetail: (conversationId: Id) => ({ conversationId }),
  setCurrentConversation: (conversationId: Id) => ({ conversationId }),
  setConversationDetail: (data: ConversationDetail) => ({ data }),
  /** `isUnknown`: there is no such conversation, and asking again is no use. */
  setConversationDetailFail: (isUnknown?: boolean) => ({ isUnknown }),
  chatMessageArrived: (conversationId: Id, message: ConversationMessage) => ({ conversationId, message }),
  leaveConversation: (conversationId: Id) => ({ conversationId }),
  sendConversationMedia: (data: ConversationPhoto) => ({ data }),
  sendConversationMediaVideo: (data: PickedMedia, userId: Id, conversationId: Id) => ({
    data,
    userId,
    conversationId,
  }),
  updateSendingMedia: (status: boolean) => ({ status }),
  setBlockStatus: (data: { id: Id; status: ConversationSide }) => ({ data }),
  requestBlockUser: (data: BlockRequest) => ({ data }),
  requestUnBlockUser: (data: BlockRequest) => ({ data }),
  chatProductDetailRequest: (productId: Id) => ({ productId }),
  chatProductDetailRequestSuccess: (data: ProductRecord) => ({ data }),
  /** `isUnknown`: the seller has removed it. */
  chatProductDetailRequestFail: (isUnknown?: boolean) => ({ isUnknown }),
  resetChatProductData: () => ({}),
};

const uploading = ({ uploads }: SocketState) => ({ isSendingMedia: true, uploads: uploads + 1 });

export const threadChanges = {
  getConversationDetail: (_, { conversationId }) => ({
    ...emptyThread,
    openConversationId: conversationId,
    liveMessages: [],
    chatThreadLoading: true,
    hasThreadFailed: false,
  }),
  setCurrentConversation: (_, { conversationId }) => ({ conversationId }),
  setConversationDetail({ waitingMessages, announcedId, conversationDetail, liveMessages }, { data }) {
    // What is known since the service wrote its answer is newer than the answer.
    const newer = missingIn(data.messages, merged(conversationDetail.messages, liveMessages));
    return {
      waitingMessages: checked(
        waitingMessages,
        { ...data, messages: [...data.messages, ...newer] },
        announcedId,
      ),
      chatThreadLoading: false,
      hasThreadFailed: false,
      conversationDetail: data,
      liveMessages: newer,
      conversationOfferId: currentOfferAfter(newer, data.conversation?.current_offer ?? null),
    };
  },
  setConversationDetailFail: (_, { isUnknown = false }) => ({
    ...emptyThread,
    chatThreadLoading: false,
    hasThreadFailed: !isUnknown,
  }),
  chatMessageArrived(state, { conversationId, message }) {
    if (conversationId !== state.openConversationId) return undefined;
    const isKnown = state.liveMessages.some(({ _id }) => _id && _id === message._id);
    const liveMessages = isKnown ? state.liveMessages : [...state.liveMessages, message];
    const thread = merged(state.conversationDetail.messages, liveMessages);
    const waitingMessages = withoutArrived(state.waitingMessages, conversationId, thread);
    const conversationOfferId = currentOfferAfter([message], state.conversationOfferId);
    return { liveMessages, waitingMessages, conversationOfferId };
  },
  leaveConversation: ({ openConversationId }, { conversationId }) =>
    openConversationId === conversationId ? { openConversationId: null } : undefined,
  sendConversationMedia: uploading,
  sendConversationMediaVideo: uploading,
  updateSendingMedia: ({ uploads }, { status }) => ({
    isSendingMedia: status || uploads > 1,
    uploads: status ? uploads : Math.max(0, uploads - 1),
  }),
  // A product that is already there stays while it is looked up again.
  chatProductDetailRequest: ({ isLoading, chatProductDetail }) => ({
    isLoading: isLoading || !chatProductDetail,
    hasProductFailed: false,
  }),
  chatProductDetailRequestSuccess: ({ productTitles }, { data }) => ({
    chatProductDetail: data,
    isLoading: false,
    productTitles: { ...productTitles, [data.id]: data.title },
  }),
  chatProductDetailRequestFail: (_, { isUnknown = false }) => ({
    isLoading: false,
    hasProductFailed: !isUnknown,
  }),
  resetChatProductData: () => ({ chatProductDetail: null, hasProductFailed: false }),
} satisfies Changes<SocketState, typeof threadActions>;
