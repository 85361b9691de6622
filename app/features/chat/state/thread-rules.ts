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

/** The live messages that a thread lacks. */
export function missingIn(thread: ConversationMessage[], live: ConversationMessage[]) {
  const ids = new Set(thread.map(({ _id }) => _id));
  const isThere = (message: ConversationMessage) =>
    message._id && ids.has(message._id) ? true : thread.some((other) => isSame(other, message));
  return live.filter((message) => !isThere(message));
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

/** Who of the two has blocked the other one. */
export const blockerOf = (conversation?: Conversation): ConversationSide | undefined =>
  (['buyer', 'seller'] as const).find((side) => side === conversation?.blocked_by);
