import { itemsOf } from '#/core/base/items-of';
import { delay, put, select, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { isNotTheirs, nobodysAnswer, type ApiResponse } from '#/core/http/response';
import type { Id } from '#/core/records';
import { ownCall } from '#/core/session/own-call';
import { selectAccessToken } from '#/core/session/root-selectors';
import type { ConversationDetail } from './chat-records';
import { getConversationDetailService } from './chat-services';
import { SocketRootSelector } from './socket-selectors';
import { SocketActions } from './socket-slice';

export const retryPause = 3000;
/** The chat service relays a message at once. One that stays away this long has been refused, or its relay was lost. */
const relayTime = 5000;

/** Whether it is any use to ask once more after a failure. */
export const mayComeLater = (answer: ApiResponse) =>
  !answer.ok && answer !== nobodysAnswer && (answer.status ?? 500) >= 500;

export function* loadThread(conversationId: Id): Workflow<ApiResponse<ConversationDetail>> {
  const answer = yield* ownCall(() => getConversationDetailService(conversationId));
  if (!answer.ok) return answer;
  const thread = answer.data?.data;
  if (!thread?.conversation) return { ok: false, status: answer.status };
  return { ...answer, data: { ...thread, messages: itemsOf(thread.messages) } };
}

/**
 * Loads a thread again without a spinner. If that fails, what is shown stays. Tells whether it is any use to try once
 * more.
 */
export function* refreshThread(conversationId: Id): Workflow<boolean> {
  const answer = yield* loadThread(conversationId);
  const { openConversationId, waitingMessages } = yield* select(SocketRootSelector);
  if (!answer.ok) {
    const isWaiting = waitingMessages.some((message) => message.conversationId === conversationId);
    if (isWaiting && isNotTheirs(answer)) {
      yield* put(SocketActions.waitingDropped(conversationId));
      flashFailure(answer);
    }
    return mayComeLater(answer);
  }
  const isOpen = openConversationId === conversationId;
  yield* put((isOpen ? SocketActions.setConversationDetail : SocketActions.threadChecked)(answer.data));
  return false;
}

/**
 * After each connect: what was said in the meantime is loaded, and shows which of the user's messages have arrived over
 * the connection before. Then the others are sent.
 */
export function* catchUp(): Workflow {
  const { openConversationId, chatThreadLoading, waitingMessages } = yield* select(SocketRootSelector);
  const open = openConversationId && !chatThreadLoading ? [openConversationId] : [];
  for (const key of new Set([...open, ...waitingMessages.map(({ conversationId }) => conversationId)])) {
    const isUnclear = waitingMessages.some(
      ({ conversationId, state }) => conversationId === key && state === 'unclear',
    );
    while ((yield* refreshThread(key)) && isUnclear) yield* delay(retryPause);
  }
  yield* put(SocketActions.caughtUp());
}

/** Loads the threads that still lack a sent message. They also tell that the other party has blocked the user since. */
function* checkSent(): Workflow {
  const { socket, waitingMessages } = yield* select(SocketRootSelector);
  if (!socket?.connected) return;
  const sent = waitingMessages.filter(({ state }) => state === 'sent');
  for (const key of new Set(sent.map(({ conversationId }) => conversationId))) yield* refreshThread(key);
}

/** Sends what waits, in its order. Without a connection, the messages go on waiting. */
export function* sendWaiting(): Workflow {
  const { socket, isCatchingUp, waitingMessages } = yield* select(SocketRootSelector);
  if (!socket?.connected || isCatchingUp) return;
  // Behind a message that may have arrived or not, the others of its conversation wait, too.
  const held = new Set(
    waitingMessages.flatMap(({ state, conversationId }) => (state === 'unclear' ? [conversationId] : [])),
  );
  const ready = waitingMessages.filter(
    ({ state, conversationId }) => state === 'new' && !held.has(conversationId),
  );
  if (ready.length === 0) return;
  yield* put(SocketActions.chatMessagesSent(ready.map(({ number }) => number)));
  const token = yield* select(selectAccessToken());
  for (const { conversationId, messagePayload } of ready) {
    const isText = messagePayload.type === 'string';
    socket.emit('message', { conversationId, ...(isText && { token }), messagePayload });
  }
  yield* delay(relayTime);
  yield* checkSent();
}
