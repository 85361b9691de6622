import { expect, it, vi } from 'vitest';
import { RootScreenActions } from '#/core/session/root-slice';
import { startApp } from '#/testing/app';
import { settled } from '#/testing/server';
import { connect, openConnection } from './connection';
import { SocketRootSelector } from './socket-selectors';

const { openSocket } = vi.hoisted(() => ({ openSocket: vi.fn() }));
vi.mock('#/platform/realtime', () => ({ openSocket }));

it('shows the token of whoever is signed in each time that it connects again, and says who that is', async () => {
  const { store, dispatch, read } = await startApp({ user: { id: 'u1' } });
  const socket = { id: 'socket', connected: true, on: vi.fn(), emit: vi.fn() };
  openSocket.mockReturnValue(socket);
  // The app starts before the stored sign-in has been read.
  await openConnection(store as never, null);
  const auth = openSocket.mock.calls[0][1] as () => object;
  const connect = async () => {
    (socket.on.mock.calls.find(([name]) => name === 'connect')![1] as () => void)();
    await settled();
  };
  expect(auth()).toEqual({ token: null });
  await connect();
  expect(read(SocketRootSelector).socket).toBe(socket);
  expect(auth()).toEqual({ token: 'token of u1' });

  await dispatch(RootScreenActions.deactivateSignout());
  expect(auth()).toEqual({ token: null });
  await connect();
  expect(socket.emit.mock.calls).toEqual([
    ['acknowledge_socket', { socketId: 'socket', userId: 'u1', isOnline: true }],
    ['acknowledge_socket', { socketId: 'socket', userId: null, isOnline: true }],
  ]);
});

it('asks a service that has refused the phone again as soon as a conversation opens, with the token of now', async () => {
  const { store, dispatch } = await startApp();
  const socket = { active: false, on: vi.fn(), connect: vi.fn() };
  openSocket.mockReturnValue(socket);
  connect(store as never, null);
  await settled();
  const auth = openSocket.mock.lastCall![1] as () => object;
  expect(auth()).toEqual({ token: null });
  expect(socket.connect).not.toHaveBeenCalled();
  await dispatch(RootScreenActions.signIn({ id: 'u1' }, 'token of u1'));
  connect(store as never, 'token of u1');
  await settled();
  expect(socket.connect).toHaveBeenCalledOnce();
  expect(auth()).toEqual({ token: 'token of u1' });
});
