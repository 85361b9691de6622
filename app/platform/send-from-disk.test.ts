import type { UploadOptions } from 'expo-file-system';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { comeBack, look } from '#/testing/look';
import { sendFromDisk } from './send-from-disk';

const send = vi.fn<(options: UploadOptions, cancelled: Promise<never>) => Promise<{ status: number }>>();
vi.mock('./media-form', () => ({
  fileAt: () => ({
    createUploadTask(_address: string, options: UploadOptions) {
      let cancel = () => {};
      const cancelled = new Promise<never>((_, reject) => {
        cancel = () => reject(new Error('Cancelled'));
      });
      const task = {
        state: 'active',
        cancel,
        async uploadAsync() {
          const answer = await send(options, cancelled);
          task.state = 'completed';
          // With any answer the package reports that the whole file has left.
          options.onProgress?.(whole);
          return answer;
        },
      };
      return task;
    },
  }),
}));

// One clock for all tests: what is sent right after a return may break off, too.
beforeAll(() => void vi.useFakeTimers());
afterAll(() => void vi.useRealTimers());
afterEach(async () => {
  await comeBack();
  vi.restoreAllMocks();
  send.mockReset();
});

const none = { bytesSent: 0, totalBytes: 10 };
const half = { bytesSent: 5, totalBytes: 10 };
const whole = { bytesSent: 10, totalBytes: 10 };
const lost = () => Promise.reject(new Error('The connection was lost'));
const refused = async () => ({ status: 400 });

it.each([
  ['broke off half-way while the user looked at another app', half, true, lost, false, 2],
  ['was refused since the rest never came', half, true, refused, false, 2],
  ['left whole, and may have arrived', whole, true, lost, false, 1],
  ['left whole, and may arrive twice', whole, true, lost, true, 2],
  ['began while the user looked at another app', none, 'already', lost, false, 2],
  ['broke off before the eyes of the user', half, false, lost, true, 1],
])('sends only what was broken off again: a file that %s', async (...row) => {
  const [, progress, isAway, end, isRepeatable, times] = row;
  if (isAway === 'already') look('hidden');
  send.mockResolvedValue({ status: 200 }).mockImplementationOnce(async ({ onProgress }) => {
    onProgress?.(progress);
    if (isAway === true) look('hidden');
    return end();
  });
  const done = vi.fn();
  const sending = sendFromDisk('a.mp4', 'https://chat.example', () => ({}), isRepeatable).then(done, done);
  if (times === 2) {
    await vi.waitFor(() => expect(send).toHaveBeenCalledOnce());
    expect(done).not.toHaveBeenCalled();
    await comeBack();
  }
  await sending;
  expect(send).toHaveBeenCalledTimes(times);
  expect(done).toHaveBeenCalledWith(times === 2 ? { status: 200 } : expect.any(Error));
});

it('stops the phone from sending a form a second time by itself', async () => {
  send.mockImplementation(async ({ onProgress }, cancelled) => {
    onProgress?.(whole);
    onProgress?.(half);
    return cancelled;
  });
  await expect(sendFromDisk('a.mp4', 'https://chat.example', () => ({}))).rejects.toThrow('Cancelled');
  expect(send).toHaveBeenCalledOnce();
});
