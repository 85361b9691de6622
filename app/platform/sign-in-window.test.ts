import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { askProvider } from './sign-in-window.web';

const frame = document.createElement('iframe');
let popup: Window;
let isClosed: boolean;

beforeEach(() => {
  vi.useFakeTimers();
  document.body.append(frame);
  popup = frame.contentWindow as Window;
  isClosed = false;
  Object.defineProperty(popup, 'closed', { get: () => isClosed, configurable: true });
  vi.spyOn(window, 'open').mockReturnValue(popup);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const post = (data: unknown, { source = popup, origin = location.origin } = {}) =>
  dispatchEvent(new MessageEvent('message', { data, source, origin }));

it('believes only the page that it opened', async () => {
  const answer = askProvider('google');
  post({ token: 'forged' }, { source: window });
  post({ token: 'forged' }, { origin: 'https://evil.example' });
  post({ token: 'real', user: { email: 'a@b.kw' } });
  expect(await answer).toEqual({ token: 'real', user: { email: 'a@b.kw' } });
});

it.each([{ cancelled: true }, { token: '' }, null])('takes %j for giving up', async (message) => {
  const answer = askProvider('apple');
  post(message);
  expect(await answer).toBeNull();
});

it('ends when the window is closed, but still hears its last word', async () => {
  const first = askProvider('facebook');
  isClosed = true;
  await vi.advanceTimersByTimeAsync(300);
  post({ token: 'late' });
  expect(await first).toEqual({ token: 'late' });

  const second = askProvider('facebook');
  await vi.advanceTimersByTimeAsync(600);
  expect(await second).toBeNull();
});
