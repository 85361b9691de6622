import type { FastifyInstance } from 'fastify';
import { Server, type Socket } from 'socket.io';
import type { OutgoingChatMessage } from '#/features/chat/state/chat-records';
import { messageRecord, say, sideOf, type Talk } from './chat';
import type { Account, Marketplace } from './marketplace';

/** Who sits behind a connection, and which conversation is open there. */
interface Presence {
  account?: Account;
  talk?: Talk;
}

type Payload = Record<string, unknown>;

/**
 * Relays what is said in a conversation to every connection, under the conversation's name. It is for the app to listen
 * to nobody else's.
 */
export function serveRealtime(app: FastifyInstance, market: Marketplace) {
  const server = new Server(app.server, { transports: ['websocket'], cors: { origin: '*' } });
  const presences = new Map<Socket, Presence>();
  const accountWith = (id: unknown) => market.accounts.find((account) => account.id === id);
  /** The handler of the app's events. Whatever else arrives must not stop the marketplace. */
  const handled = (handle: (data: Payload) => void) => (data: unknown) => {
    if (typeof data === 'object' && data !== null) handle(data as Payload);
  };
  const refreshOnline = () => {
    market.online.clear();
    for (const { account } of presences.values()) if (account) market.online.add(account.id);
  };

  market.talkListeners.add((talk, message) => {
    // The photo's address becomes a whole one where it is sent, as in the answers to calls.
    for (const [socket, { account, talk: open }] of presences) {
      const side = open === talk && sideOf(talk, account);
      if (side) talk.unread[side] = 0;
      const record = messageRecord(message, account?.language ?? 'en');
      const media = record.media && new URL(record.media, `http://${socket.handshake.headers.host}`).href;
      socket.emit(talk.key, { ...record, media });
    }
  });

  server.on('connection', (socket) => {
    const presence: Presence = {};
    presences.set(socket, presence);
    socket.on('disconnect', () => {
      presences.delete(socket);
      refreshOnline();
    });
    socket.on(
      'acknowledge_socket',
      handled(({ userId }) => {
        presence.account = accountWith(userId);
        refreshOnline();
      }),
    );
    socket.on(
      'active_conversation',
      handled(({ conversationId, userId }) => {
        presence.account = accountWith(userId) ?? presence.account;
        const talk = market.talks.find(({ key }) => key === conversationId);
        presence.talk = talk && sideOf(talk, presence.account) ? talk : undefined;
        refreshOnline();
      }),
    );
    socket.on(
      'message',
      handled((data) => {
        const { conversationId, token, messagePayload } = data as Partial<OutgoingChatMessage>;
        const author = accountWith(messagePayload?.user_id);
        const talk = market.talks.find(({ key }) => key === conversationId);
        if (!author || !talk || !messagePayload || presence.account !== author) return;
        const { type, message, payload } = messagePayload;
        if (type === 'string' && market.sessions.get(token ?? '') !== author) {
          socket.emit(author.id, { type: 'Unauthorized' });
          return;
        }
        say(market, talk, { author, type, text: message, payload });
      }),
    );
  });
  // An open connection would keep the server from closing.
  app.addHook('preClose', async () => {
    server.disconnectSockets(true);
    server.engine.close();
  });
}
