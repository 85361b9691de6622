import { itemsOf } from '#/core/base/items-of';
import type { Id } from '#/core/records';
import type { ConversationDetail, ConversationMessage, OutgoingChatMessage } from './chat-records';
import { blockerOf, merged } from './thread-rules';

/**
 * A message of the user that the chat service isn't known to have yet. The service confirms none: a message has arrived
 * when it comes back, live or in the thread of its conversation. Until then it waits in one of three states, and outlives
 * the app.
 *
 * - `new`: yet to be sent. It goes out, and is `sent`, once there is a connection and nothing before it is `unclear`.
 * - `sent`: on its way. If the connection is lost before the message comes back, it is `unclear`.
 * - `unclear`: only a thread that was loaded since can tell. What the thread lacks was lost, and is `new` again.
 */
export interface WaitingMessage extends OutgoingChatMessage {
  state: 'new' | 'sent' | 'unclear';
  /** How many messages like this one the user had written in the conversation before. */
  alikeBefore: number;
  /** The same, in whatever words. */
  ownBefore?: number;
  /** It was sent again, though the thread may hold it in other words. */
  isRepeated?: boolean;
}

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
  waitingMessages: WaitingMessage[];
}

/** The waiting messages with one more. */
export function queued(
  { conversationDetail, liveMessages, waitingMessages }: Known,
  message: OutgoingChatMessage,
  state: WaitingMessage['state'],
): WaitingMessage[] {
  const { conversationId, messagePayload } = message;
  // The seller can have left the conversation before the marketplace took the answer to an offer.
  const isKnown = conversationDetail.conversation?.reference_id === conversationId;
  const thread = isKnown ? merged(conversationDetail.messages, liveMessages) : [];
  const waiting = waitingMessages
    .filter((other) => other.conversationId === conversationId)
    .map((other): ConversationMessage => ({ ...other.messagePayload, createdAt: '' }));
  const before = [...thread, ...waiting];
  const places = messagePayload.payload.id
    ? { alikeBefore: 0 }
    : { alikeBefore: count(before, message), ownBefore: countOwn(before, message) };
  return [...waitingMessages, { ...message, ...places, state }];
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
