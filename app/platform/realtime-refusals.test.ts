import { expect, it, onTestFinished, vi } from 'vitest';
import { openSocket } from './realtime';

const { io } = vi.hoisted(() => ({ io: vi.fn() }));
vi.mock('socket.io-client', () => ({ io }));

it('asks a service that refuses the phone for good less and less often, and soon again after a lasting connection', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const listeners: Record<string, () => void> = {};
  const socket = {
    active: false,
    on: (name: string, listener: () => void) => (listeners[name] = listener),
    connect: vi.fn(() => listeners.connect_error()),
  };
  io.mockReturnValue(socket);
  openSocket('', () => ({}));
  const triesWithin = (minutes: number) => {
    socket.connect.mockClear();
    vi.advanceTimersByTime(minutes * 60_000);
    return socket.connect.mock.calls.length;
  };
  listeners.connect_error();
  triesWithin(5);
  expect(triesWithin(60)).toBeLessThan(120);
  expect(triesWithin(60)).toBeGreaterThan(30);

  // A service that lets the phone in and ends the connection at once refuses it, too.
  const letIn = (minutes: number) => {
    socket.active = true;
    listeners.connect();
    vi.advanceTimersByTime(minutes * 60_000);
    socket.connect.mockClear();
    socket.active = false;
    listeners.disconnect();
    vi.advanceTimersByTime(5500);
    return socket.connect.mock.calls.length;
  };
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  expect(letIn(0)).toBe(0);
  expect(letIn(2)).toBeGreaterThan(0);
});
