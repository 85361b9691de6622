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
  /** What showed when the list was asked for again. */
  renewedConversations: Conversation[];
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
  renewedConversations: [],
  chatListLoading: false,
  hasChatListFailed: false,
  conversationCount: {},
  isChatBlocked: false,
};

export const listActions = {
  /** `isRenewal`: the list that shows is asked for again, and stays until the new one is there. */
  requestConversationList: (data: { userId: Id; type: ConversationTab }, isRenewal = false) => ({
    data,
    isRenewal,
  }),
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
  requestConversationList: ({ conversations, chatListLoading, hasChatListFailed }, { isRenewal }) =>
    isRenewal && !chatListLoading && !hasChatListFailed
      ? { renewedConversations: conversations }
      : {
          chatListLoading: true,
          hasChatListFailed: false,
          conversations: [],
          loadedConversations: [],
          renewedConversations: [],
        },
  setConversationList({ conversations, renewedConversations }, { data }) {
    // What the user has deleted while the list was asked for again can still be in the answer.
    const deleted = renewedConversations.filter((one) => !conversations.includes(one)).map(({ _id }) => _id);
    return {
      chatListLoading: false,
      conversations: data.filter(({ _id }) => !deleted.includes(_id)),
      loadedConversations: data,
      isChatBlocked: false,
    };
  },
  // What was only asked for again still shows, and is better than a failure.
  setConversationListFail: ({ chatListLoading }) =>
    chatListLoading ? { chatListLoading: false, hasChatListFailed: true, isChatBlocked: false } : {},
  setIsChatBlocked: () => ({ chatListLoading: false, isChatBlocked: true }),
  deleteConversation: ({ conversations }, { id }) => ({
    conversations: conversations.filter(({ _id }) => _id !== id),
  }),
  deleteConversationFail: ({ conversations, loadedConversations }, { id }) => ({
    conversations: loadedConversations.filter((one) => one._id === id || conversations.includes(one)),
  }),
  setUnreadMessageCount: (_, { data }) => ({ conversationCount: data ?? {} }),
} satisfies Changes<SocketState, typeof listActions>;
