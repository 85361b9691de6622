import type { Id } from '#/core/records';
import type { Conversation, ConversationMessage, ConversationSide } from './chat-records';

/** What has been said in a conversation. One and the same message can come live and stand in the loaded thread, too. */

const isSame = (one: ConversationMessage, other: ConversationMessage) =>
  one._id && other._id
    ? one._id === other._id
    : one.user_id === other.user_id &&
      one.createdAt === other.createdAt &&
      one.type === other.type &&
      one.message === other.message;

/**
 * The live messages that a thread lacks. Each message of the thread accounts for one live message only: somebody can have
 * written "ok" twice in the same moment.
 */
export function missingIn(thread: ConversationMessage[], live: ConversationMessage[]) {
  const left = [...thread];
  return live.filter((message) => {
    const index = left.findIndex((other) => isSame(other, message));
    if (index >= 0) left.splice(index, 1);
    return index < 0;
  });
}

/** A thread with the messages that it lacks. */
export function merged(thread: ConversationMessage[], live: ConversationMessage[]) {
  const missing = missingIn(thread, live);
  return missing.length > 0 ? [...thread, ...missing] : thread;
}

/** The offer that the seller can still answer after these messages. `before` was the one until then. */
export const currentOfferAfter = (messages: ConversationMessage[], before: Id | null): Id | null =>
  messages.reduce((current, { type, payload }) => {
    if (type === 'offer') return payload?.id ?? null;
    return /^offer_(accepted|rejected)$/.test(type) ? null : current;
  }, before);

/** Whether the seller has said yes to an offer in these messages. */
export const hasAccepted = (messages: ConversationMessage[], offerId: Id) =>
  messages.some(({ type, payload }) => type === 'offer_accepted' && payload?.id === offerId);

/** What stands for a message that has no words to show, as a key of "chats". */
export function noticeOf({ soft_delete_by_admin, type = '' }: ConversationMessage) {
  if (soft_delete_by_admin) return 'this_message_was_deleted_by_varko_admin';
  if (type === 'image') return 'image_sent';
  return type.includes('video') ? 'video_sent' : undefined;
}

/** Who of the two has blocked the other one. */
export const blockerOf = (conversation?: Conversation): ConversationSide | undefined =>
  (['buyer', 'seller'] as const).find((side) => side === conversation?.blocked_by);
