import { afterEach, expect, it, vi } from 'vitest';
import { calculateTimeDifference } from './elapsed-time';

afterEach(() => vi.useRealTimers());

it.each([
  [-5, ''],
  [1, ''],
  [2, '2 secs ago'],
  [60, '60 secs ago'],
  [61, '1 min ago'],
  [3600, '60 mins ago'],
  [3601, '1 hour ago'],
  [86_400, '24 hours ago'],
  [2_592_000, '30 days ago'],
  [2_592_001, '1 month ago'],
  [31_536_001, '1 year ago'],
])('%s seconds read "%s"', (seconds, text) => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  const created = Date.now() - seconds * 1000;
  expect(calculateTimeDifference(created)).toBe(text);
  expect(calculateTimeDifference(new Date(created).toISOString())).toBe(text);
});

it('says nothing without a readable date', () => {
  expect([calculateTimeDifference(), calculateTimeDifference('soon')]).toEqual(['', '']);
});
