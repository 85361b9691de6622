import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { comeBack, look } from '#/testing/look';
import type { ApiResponse } from './response';
import { throughAbsence } from './through-absence';

// One clock for all tests: what is sent right after a return may break off, too.
beforeAll(() => void vi.useFakeTimers());
afterAll(() => void vi.useRealTimers());
afterEach(async () => {
  await comeBack();
  vi.restoreAllMocks();
});

const lost: ApiResponse = { ok: false };
const refused: ApiResponse = { ok: false, status: 422 };
const done: ApiResponse = { ok: true, status: 200, data: {} };

it.each<[string, ApiResponse, boolean, number]>([
  ['gets no answer while the user is in another app', lost, true, 2],
  ['is refused while the user is in another app', refused, true, 1],
  ['gets no answer before the eyes of the user', lost, false, 1],
])('makes a call again, if at all, when the user is back: one that %s', async (_, answer, isAway, times) => {
  const send = vi.fn(async () => done).mockResolvedValueOnce(answer as typeof done);
  if (isAway) look('hidden');
  const result = throughAbsence(send);
  await vi.waitFor(() => expect(send).toHaveBeenCalledOnce());
  if (isAway) await comeBack();
  expect(await result).toBe(times === 2 ? done : answer);
  expect(send).toHaveBeenCalledTimes(times);
});

const nothing: ApiResponse = { ok: true, status: 200, data: undefined };

it.each<[string, boolean, ApiResponse, ApiResponse, number]>([
  ['had arrived before the eyes of the user', false, done, done, 1],
  ['never arrived there', false, nothing, lost, 1],
  ['had arrived when the user was away', true, done, done, 1],
  ['never arrived then', true, nothing, done, 2],
  ['may have arrived or not', true, refused, lost, 1],
])('asks before it makes a call twice: one that %s', async (_, isAway, found, result, times) => {
  const send = vi.fn<() => Promise<ApiResponse>>().mockResolvedValue(done).mockResolvedValueOnce(lost);
  if (isAway) look('hidden');
  const answer = throughAbsence(send, async () => found);
  await vi.waitFor(() => expect(send).toHaveBeenCalledOnce());
  if (isAway) await comeBack();
  expect(await answer).toBe(result);
  expect(send).toHaveBeenCalledTimes(times);
});

it.each([
  [502, done, done],
  [504, nothing, { ok: false, status: 504 }],
])('asks after a gateway gave up waiting (%d), and sends nothing twice', async (status, found, result) => {
  const send = vi.fn(async (): Promise<ApiResponse> => ({ ok: false, status }));
  expect(await throughAbsence(send, async () => found)).toEqual(result);
  expect(send).toHaveBeenCalledOnce();
});

it('tells of a lost call soon, where the question for it gets no answer either', async () => {
  const answer = throughAbsence(
    async () => lost,
    () => new Promise<never>(() => undefined),
  );
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await answer).toBe(lost);
});
