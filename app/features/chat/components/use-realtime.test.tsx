import type { ReactNode } from 'react';
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { connect as connectApp } from '#/features/chat/state/connection';
import { startApp } from '#/testing/app';
import { settled } from '#/testing/server';
import { useRealtime } from './use-realtime';

const { openSocket } = vi.hoisted(() => ({ openSocket: vi.fn() }));
vi.mock('#/platform/realtime', () => ({ openSocket }));

/** A connection that the test brings about, each time under another id. */
function wire() {
  const listeners: [string, (data?: object) => void][] = [];
  const hear = (name: string, data?: object) =>
    listeners.filter(([event]) => event === name).forEach(([, listener]) => listener(data));
  const socket = {
    id: undefined as string | undefined,
    emit: vi.fn(),
    on: (...listener: (typeof listeners)[0]) => listeners.push(listener),
    off: (name: string, listener: unknown) => {
      const index = listeners.findIndex((one) => one[0] === name && one[1] === listener);
      listeners.splice(index, 1);
    },
  };
  const connect = (id: string) =>
    act(async () => {
      socket.id = id;
      hear('connect');
      await settled();
    });
  return { socket, connect, hear, heard: () => listeners.map(([name]) => name) };
}

it('tells after each connect who is there, then which conversation is open, and hears each message once', async () => {
  const { store } = await startApp({ user: { id: 'u1' } });
  const { socket, connect, hear, heard } = wire();
  openSocket.mockReturnValue(socket);
  const onMessage = vi.fn();
  const { unmount, rerender } = renderHook(({ id }) => useRealtime(id, 'u1', onMessage), {
    initialProps: { id: 'a' as string | null },
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  // The conversation was opened before the app has connected. Both share one connection.
  connectApp(store as never, null);
  await act(settled);
  expect(openSocket).toHaveBeenCalledOnce();
  await connect('1');
  await connect('2');
  act(() => hear('a', { type: 'string', message: 'Hi', user_id: 'u2', createdAt: '2026-01-01T10:00:00Z' }));
  expect(onMessage).toHaveBeenCalledOnce();
  // The service has said by now that the conversation is that of other people.
  rerender({ id: null });
  expect(heard()).toEqual(['connect', 'u1']);
  unmount();
  const told = socket.emit.mock.calls.map(([name, data]) => [name, data.socketId ?? data.conversationId]);
  expect(told).toEqual([
    ['acknowledge_socket', '1'],
    ['active_conversation', 'a'],
    ['acknowledge_socket', '2'],
    ['active_conversation', 'a'],
    ['active_conversation', null],
  ]);
  expect(heard()).toEqual(['connect']);
});
