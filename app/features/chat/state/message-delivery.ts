import { itemsOf } from '#/core/base/items-of';
import { storageRead } from '#/core/base/storage';
import { all, call, delay, put, select, take, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { inOwnWords, isNotTheirs, nobodysAnswer, type ApiResponse } from '#/core/http/response';
import type { Id } from '#/core/records';
import { ownCall } from '#/core/session/own-call';
import { i18n } from '#/i18n/i18n';
import type { ConversationDetail } from './chat-records';
import { getConversationDetailService } from './chat-services';
import { SocketRootSelector } from './socket-selectors';
import { SocketActions } from './socket-slice';

/** The first pause before a failed call is made again. */
export const retryPause = 3000;
const longestPause = 300_000;
/** The chat service relays a message at once. One that stays away this long has been refused, or its relay was lost. */
const relayTime = 5000;

/** Whether it is any use to ask once more after a failure. Only the service itself can say that it isn't. */
export const mayComeLater = (answer: ApiResponse) =>
  !answer.ok && answer !== nobodysAnswer && !isNotTheirs(answer);

export function* loadThread(conversationId: Id): Workflow<ApiResponse<ConversationDetail>> {
  const { announcedId: askedOver } = yield* select(SocketRootSelector);
  const answer = inOwnWords(yield* ownCall(() => getConversationDetailService(conversationId)));
  if (!answer.ok) return answer;
  const thread = answer.data?.data;
  if (!thread?.conversation) return { ok: false, status: answer.status };
  return { ...answer, data: { ...thread, messages: itemsOf(thread.messages), askedOver } };
}

/**
 * Loads a thread again without a spinner. If that fails, what is shown stays. Tells whether somebody still waits for
 * the thread, and may get it next time.
 */
export function* refreshThread(conversationId: Id): Workflow<boolean> {
  const answer = yield* loadThread(conversationId);
  const { openConversationId, chatThreadLoading, waitingMessages } = yield* select(SocketRootSelector);
  const isOpen = openConversationId === conversationId;
  if (!answer.ok) {
    const isWaiting = waitingMessages.some((message) => message.conversationId === conversationId);
    if (isWaiting && isNotTheirs(answer)) {
      yield* put(SocketActions.waitingDropped(conversationId));
      flashFailure(answer, i18n.t('message_not_sent', { ns: 'chats' }));
    }
    return (isOpen || isWaiting) && mayComeLater(answer);
  }
  const isShown = isOpen && !chatThreadLoading;
  yield* put((isShown ? SocketActions.setConversationDetail : SocketActions.threadChecked)(answer.data));
  return false;
}

/** Loads a thread again until it comes, with growing pauses. */
export function* awaitThread(conversationId: Id): Workflow {
  let pause = retryPause;
  while (yield* refreshThread(conversationId)) {
    yield* delay(pause);
    pause = Math.min(2 * pause, longestPause);
  }
}

/** What was said between the service's answer and the connection is in neither: a thread that loads is loaded again. */
function* catchUpWith(conversationId: Id): Workflow {
  const { openConversationId, chatThreadLoading } = yield* select(SocketRootSelector);
  if (chatThreadLoading && openConversationId === conversationId)
    yield* take([SocketActions.setConversationDetail.type, SocketActions.setConversationDetailFail.type]);
  yield* awaitThread(conversationId);
}

/**
 * After each connect: what was said in the meantime is loaded, and shows which of the user's messages have arrived over
 * the connection before. No conversation waits for another one's thread.
 */
export function* catchUp(): Workflow {
  const { openConversationId, waitingMessages } = yield* select(SocketRootSelector);
  const keys = new Set(waitingMessages.map(({ conversationId }) => conversationId));
  if (openConversationId) keys.add(openConversationId);
  yield* all([...keys].map((key) => call(catchUpWith, key)));
}

/** Loads the threads that still lack a sent message. They also tell that the other party has blocked the user since. */
export function* checkSent(): Workflow {
  yield* delay(relayTime);
  const { socket, waitingMessages } = yield* select(SocketRootSelector);
  if (!socket?.connected) return;
  const sent = waitingMessages.filter(({ state }) => state === 'sent');
  const keys = new Set(sent.map(({ conversationId }) => conversationId));
  yield* all([...keys].map((key) => call(awaitThread, key)));
}

/**
 * Sends what waits, in its order. Until the service has been told who is connected, the messages go on waiting. Their token
 * comes from the keychain, as that of every call: at the start the store has none yet, and the service would refuse them.
 */
export function* sendWaiting(): Workflow {
  const token = yield* call(storageRead<string>, 'accessToken');
  const { socket, announcedId, waitingMessages } = yield* select(SocketRootSelector);
  if (!token || !socket?.connected || socket.id !== announcedId) return;
  // Behind a message that may have arrived or not, the others of its conversation wait, too.
  const held = new Set(
    waitingMessages.flatMap(({ state, conversationId }) => (state === 'unclear' ? [conversationId] : [])),
  );
  const ready = waitingMessages.filter(
    ({ state, conversationId }) => state === 'new' && !held.has(conversationId),
  );
  if (ready.length === 0) return;
  yield* put(SocketActions.chatMessagesSent(ready));
  for (const { conversationId, messagePayload } of ready) {
    const isText = messagePayload.type === 'string';
    socket.emit('message', { conversationId, ...(isText && { token }), messagePayload });
  }
}
