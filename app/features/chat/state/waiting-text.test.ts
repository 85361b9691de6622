import type { Socket } from 'socket.io-client';
import { expect, it } from 'vitest';
import { startApp } from '#/testing/app';
import { keepWaiting } from './kept-messages';
import { SocketActions } from './socket-slice';

it('a text that waited when the app was closed goes out with the token, which the store gets later', async () => {
  const payload = { message: 'typed offline', type: 'string', media: null, payload: {}, user_id: 'u1' };
  const kept = { conversationId: 'a', number: 1, alikeBefore: 0, state: 'new', messagePayload: payload };
  const { store, dispatch } = await startApp({
    stored: { userId: 'u1', accessToken: 'stored', waitingMessages: [kept] },
  });
  const sent: unknown[] = [];
  const emit = (_: string, { token }: { token?: string }) => sent.push(token);
  await keepWaiting(store as never);
  await dispatch(
    SocketActions.setSocket({ id: 's1', connected: true, emit } as unknown as Socket),
    SocketActions.connectionAnnounced('s1'),
  );
  expect(sent).toEqual(['stored']);
});
