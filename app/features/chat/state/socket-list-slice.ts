import type { Changes } from '#/core/base/reducer';
import type { Id } from '#/core/records';
import type { Conversation, ConversationCounts, ConversationSide } from './chat-records';
import type { SocketState } from './socket-slice';

/** A part of the `socket` slice: the conversations of a user, and how many of them hold something unread. */

export type ConversationTab = 'buying' | 'selling';

export interface ListState {
  conversations: Conversation[];
  /** The same list as it came. A conversation that could not be deleted returns from here. */
  loadedConversations: Conversation[];
  chatListLoading: boolean;
  /** The last list didn't come. */
  hasChatListFailed: boolean;
  /** 0 after a sign-out. */
  conversationCount: ConversationCounts | 0;
  /** The chat service has suspended the user. */
  isChatBlocked: boolean;
}

export const listState: ListState = {
  conversations: [],
  loadedConversations: [],
  chatListLoading: false,
  hasChatListFailed: false,
  conversationCount: {},
  isChatBlocked: false,
};

export const listActions = {
  requestConversationList: (data: { userId: Id; type: ConversationTab }) => ({ data }),
  setConversationList: (data: Conversation[]) => ({ data }),
  setConversationListFail: () => ({}),
  setIsChatBlocked: (value?: boolean) => ({ value }),
  deleteConversation: (id: Id, userScope: ConversationSide) => ({ id, userScope }),
  deleteConversationFail: (id: Id) => ({ id }),
  readConversationMessage: (data: { reference_id: Id; userType: ConversationTab }) => ({ data }),
  getUnreadMessageCount: () => ({}),
  setUnreadMessageCount: (data?: ConversationCounts | 0) => ({ data }),
};

export const listChanges = {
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
  setIsChatBlocked: () => ({ chatListLoading: false, isChatBlocked: true }),
  deleteConversation: ({ conversations }, { id }) => ({
    conversations: conversations.filter(({ _id }) => _id !== id),
  }),
  deleteConversationFail: ({ conversations, loadedConversations }, { id }) => ({
    conversations: loadedConversations.filter((one) => one._id === id || conversations.includes(one)),
  }),
  setUnreadMessageCount: (_, { data }) => ({ conversationCount: data ?? {} }),
} satisfies Changes<SocketState, typeof listActions>;
