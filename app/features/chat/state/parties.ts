import type { Id } from '#/core/records';
import type { ChatUser, Conversation, ConversationSide } from './chat-records';

/** A conversation names its two people by records; lists can name one of them by the bare id. */

export const idOfUser = (user?: ChatUser | Id): Id => (typeof user === 'object' ? user?._id : user) ?? '';
const recordOf = (user?: ChatUser | Id) => (typeof user === 'object' ? (user ?? undefined) : undefined);

export const sideOf = ({ seller_id }: Conversation, userId?: Id): ConversationSide =>
  idOfUser(seller_id) === userId ? 'seller' : 'buyer';

export const otherParty = (conversation: Conversation, userId?: Id): ChatUser | undefined =>
  recordOf(idOfUser(conversation.buyer_id) === userId ? conversation.seller_id : conversation.buyer_id);
