import { AppState, type AppStateStatus } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { look } from '#/testing/look';
import { onReturn } from './app-activity';

const { tellConnection } = vi.hoisted(() => ({ tellConnection: { current: (_: boolean) => {} } }));
vi.mock('./network', () => ({
  onConnection(listener: (isConnected: boolean) => void) {
    tellConnection.current = listener;
    return () => undefined;
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

function watchReturns(atLeast = 10_000) {
  const listen = vi.spyOn(AppState, 'addEventListener');
  const now = vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('active');
  const renew = vi.fn();
  const stop = onReturn(atLeast, renew);
  const listener = listen.mock.lastCall![1] as (state: AppStateStatus) => void;
  const turn = (state: AppStateStatus) => {
    now.mockReturnValue(state);
    listener(state);
  };
  /** Goes away, comes back after so many milliseconds, and stays for a while. */
  const leave = (time: number, stay = 2000, as: AppStateStatus = 'background') => {
    turn('inactive');
    turn(as);
    vi.advanceTimersByTime(time);
    turn('active');
    vi.advanceTimersByTime(stay);
  };
  return { renew, stop, turn, leave };
}

it('renews after each absence, and after no glance at something else', () => {
  const { renew, stop, leave } = watchReturns();
  leave(5000);
  leave(60_000, 2000, 'inactive');
  expect(renew).not.toHaveBeenCalled();
  leave(60_000);
  leave(5000);
  leave(60_000);
  expect(renew).toHaveBeenCalledTimes(2);
  leave(60_000, 100);
  stop();
  vi.advanceTimersByTime(2000);
  expect(renew).toHaveBeenCalledTimes(2);
});

it('renews for a user who has only had a glance at the app before', () => {
  const { renew, leave } = watchReturns();
  leave(60_000, 100);
  leave(5000);
  expect(renew).toHaveBeenCalledOnce();
});

it('renews old lists for a user who looks in again and again', () => {
  const { renew, leave } = watchReturns(3_600_000);
  for (let looks = 1; looks <= 5; looks++) leave(1_500_000);
  expect(renew).toHaveBeenCalledOnce();
});

it('leaves old lists to a user who works in them, and looks elsewhere only now and then', () => {
  const { renew, leave } = watchReturns(3_600_000);
  for (let looks = 1; looks <= 5; looks++) leave(15_000, 1_500_000);
  expect(renew).not.toHaveBeenCalled();
});

it('renews though an iPhone, which stops the app at once, tells of the absence only at its end', () => {
  const { renew, turn } = watchReturns();
  turn('inactive');
  vi.advanceTimersByTime(60_000);
  turn('background');
  turn('active');
  vi.advanceTimersByTime(2000);
  expect(renew).toHaveBeenCalledOnce();
});

it('tries without a connection, and renews once there is one', () => {
  const { renew, leave } = watchReturns();
  tellConnection.current(false);
  leave(60_000);
  expect(renew).toHaveBeenCalledOnce();
  tellConnection.current(true);
  vi.advanceTimersByTime(2000);
  expect(renew).toHaveBeenCalledTimes(2);
  tellConnection.current(false);
  tellConnection.current(true);
  vi.advanceTimersByTime(2000);
  expect(renew).toHaveBeenCalledTimes(2);
});

it('takes no start for a return, though an iPhone begins each one in the back', async () => {
  vi.resetModules();
  look('hidden');
  const { watchAbsence } = await import('./app-activity');
  const wasAway = watchAbsence();
  look('visible');
  expect(wasAway()).toBe(false);
});
