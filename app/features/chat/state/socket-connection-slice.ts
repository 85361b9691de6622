import type { Socket } from 'socket.io-client';
import type { Changes } from '#/core/base/reducer';
import type { Id } from '#/core/records';
import type { ConversationDetail, OutgoingChatMessage } from './chat-records';
import type { SocketState } from './socket-slice';
import { checked, queued, unclear, type WaitingMessage } from './waiting-rules';

/** A part of the `socket` slice: the realtime connection, and the messages that wait for it. */

export interface ConnectionState {
  /** It outlives sign-in and sign-out. */
  socket: Socket | null;
  /** The id of the connection of which the chat service has been told whose it is. Each reconnection has a new one. */
  announcedId: string | null;
  /** The oldest first, of all conversations. */
  waitingMessages: WaitingMessage[];
}

export const connectionState: ConnectionState = {
  socket: null,
  announcedId: null,
  waitingMessages: [],
};

export const connectionActions = {
  setSocket: (socket: Socket) => ({ socket }),
  socketInit: (url: string) => ({ url }),
  /** The chat service has been told who is connected. */
  connectionAnnounced: (socketId?: string) => ({ socketId }),
  sendChatMessage: (data: OutgoingChatMessage, state: WaitingMessage['state'] = 'new') => ({ data, state }),
  chatMessagesSent: (data: WaitingMessage[]) => ({ data }),
  /** The thread of a conversation that isn't on screen. */
  threadChecked: (data: ConversationDetail) => ({ data }),
  /** What the last run of the app could not send. */
  waitingRestored: (data: WaitingMessage[]) => ({ data }),
  /** Nobody can write in this conversation any more. */
  waitingDropped: (conversationId: Id) => ({ conversationId }),
};

export const connectionChanges = {
  setSocket: ({ waitingMessages }, { socket }) => ({
    socket,
    announcedId: null,
    waitingMessages: unclear(waitingMessages),
  }),
  connectionAnnounced: (_, { socketId }) => ({ announcedId: socketId ?? null }),
  sendChatMessage: (state, { data, state: sendingState }) => ({
    waitingMessages: queued(state, data, sendingState),
  }),
  chatMessagesSent: ({ waitingMessages }, { data }) => ({
    waitingMessages: waitingMessages.map((message) =>
      data.includes(message) ? { ...message, state: 'sent' } : message,
    ),
  }),
  threadChecked: ({ waitingMessages, announcedId }, { data }) => ({
    waitingMessages: checked(waitingMessages, data, announcedId),
  }),
  waitingRestored: ({ waitingMessages }, { data }) => ({
    waitingMessages: [...unclear(data), ...waitingMessages],
  }),
  waitingDropped: ({ waitingMessages }, { conversationId }) => ({
    waitingMessages: waitingMessages.filter((message) => message.conversationId !== conversationId),
  }),
} satisfies Changes<SocketState, typeof connectionActions>;
