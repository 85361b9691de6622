import { itemsOf } from '#/core/base/items-of';
import type { Id } from '#/core/records';
import type {
  Conversation,
  ConversationDetail,
  ConversationMessage,
  ConversationSide,
  OutgoingChatMessage,
  WaitingMessage,
} from './chat-records';

/**
 * What the `socket` slice does with messages. One and the same can come live and stand in the loaded thread, too; and
 * one that the user has sent is only known to have arrived when it comes back in either way.
 */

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

/** Whether a message says the same as a sent one: about the same offer, or in the same words. */
const isLike = ({ messagePayload: sent }: OutgoingChatMessage) =>
  sent.payload.id
    ? ({ type, payload }: ConversationMessage) => type === sent.type && payload?.id === sent.payload.id
    : ({ type, message, user_id }: ConversationMessage) =>
        type === sent.type && message === sent.message && user_id === sent.user_id;

const count = (thread: ConversationMessage[], sent: OutgoingChatMessage) =>
  thread.filter(isLike(sent)).length;

/** The messages of the same kind and author, in whatever words. */
const countOwn = (thread: ConversationMessage[], { messagePayload: sent }: OutgoingChatMessage) =>
  thread.filter(({ type, user_id }) => type === sent.type && user_id === sent.user_id).length;

interface Known {
  conversationDetail: ConversationDetail;
  liveMessages: ConversationMessage[];
  openConversationId: Id | null;
  waitingMessages: WaitingMessage[];
}

/** The waiting messages with one more. */
export function queued(
  { conversationDetail, liveMessages, openConversationId, waitingMessages }: Known,
  message: OutgoingChatMessage,
  state: WaitingMessage['state'],
): WaitingMessage[] {
  const { conversationId, messagePayload } = message;
  const thread =
    conversationId === openConversationId ? merged(conversationDetail.messages, liveMessages) : [];
  const waiting = waitingMessages
    .filter((other) => other.conversationId === conversationId)
    .map((other): ConversationMessage => ({ ...other.messagePayload, createdAt: '' }));
  const before = [...thread, ...waiting];
  const number = (waitingMessages.at(-1)?.number ?? 0) + 1;
  const places = messagePayload.payload.id
    ? { alikeBefore: 0 }
    : { alikeBefore: count(before, message), ownBefore: countOwn(before, message) };
  return [...waitingMessages, { ...message, ...places, number, state }];
}

/** A connection that comes about tells that the one before was lost, perhaps with what had just been sent. */
export const unclear = (waiting: WaitingMessage[]): WaitingMessage[] =>
  waiting.map((message) => (message.state === 'sent' ? { ...message, state: 'unclear' } : message));

/** Leaves out the sent messages that a thread holds by now. */
export function withoutArrived(waiting: WaitingMessage[], key: Id, thread: ConversationMessage[]) {
  const left = waiting.filter(
    (message) =>
      message.conversationId !== key ||
      message.state === 'new' ||
      count(thread, message) <= message.alikeBefore,
  );
  return left.length < waiting.length ? left : waiting;
}

/** Who of the two has blocked the other one. */
export const blockerOf = (conversation?: Conversation): ConversationSide | undefined =>
  (['buyer', 'seller'] as const).find((side) => side === conversation?.blocked_by);

/**
 * An unclear message that a thread doesn't hold was lost, and is sent again, as often as it is lost. But a service can
 * change a text. Where the thread may hold it in other words, it is sent a second time, and never a third.
 */
function again(message: WaitingMessage, thread: ConversationMessage[]): WaitingMessage[] {
  const isReworded = countOwn(thread, message) > (message.ownBefore ?? Infinity);
  if (isReworded && message.isRepeated) return [];
  return [{ ...message, state: 'new', isRepeated: isReworded || message.isRepeated }];
}

/**
 * The waiting messages after a thread has been loaded. It clears up what has arrived over a lost connection, unless the
 * service was asked before the connection of now stood. A blocked conversation takes no more.
 */
export function checked(
  waiting: WaitingMessage[],
  { conversation, messages, askedOver }: ConversationDetail,
  connectionId: string | null,
) {
  const key = conversation?.reference_id;
  if (!key || waiting.length === 0) return waiting;
  if (blockerOf(conversation)) return waiting.filter(({ conversationId }) => conversationId !== key);
  const thread = itemsOf(messages);
  const left = withoutArrived(waiting, key, thread);
  if (askedOver !== connectionId) return left;
  return left.flatMap((message) =>
    message.conversationId === key && message.state === 'unclear' ? again(message, thread) : [message],
  );
}
