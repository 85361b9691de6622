import type { UploadOptions } from 'expo-file-system';
import { afterEach, expect, it, vi } from 'vitest';
import { sendFromDisk } from './send-from-disk';

const send = vi.fn<(options: UploadOptions, cancelled: Promise<never>) => Promise<{ status: number }>>();
vi.mock('./media-form', () => ({
  fileAt: () => ({
    createUploadTask(_address: string, options: UploadOptions) {
      let cancel = () => {};
      const cancelled = new Promise<never>((_, reject) => {
        cancel = () => reject(new Error('Cancelled'));
      });
      return { uploadAsync: () => send(options, cancelled), cancel };
    },
  }),
}));

const look = (state: DocumentVisibilityState) => {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
};
afterEach(() => {
  vi.restoreAllMocks();
  send.mockReset();
});

const half = { bytesSent: 5, totalBytes: 10 };
const whole = { bytesSent: 10, totalBytes: 10 };
const lost = () => Promise.reject(new Error('The connection was lost'));
const refused = async () => ({ status: 400 });

it.each([
  ['broke off half-way while the user looked at another app', half, true, lost, false, 2],
  ['was refused since the rest never came', half, true, refused, false, 2],
  ['left whole, and may have arrived', whole, true, lost, false, 1],
  ['left whole, and may arrive twice', whole, true, lost, true, 2],
  ['broke off before the eyes of the user', half, false, lost, true, 1],
])('sends only what was broken off again: a file that %s', async (...row) => {
  const [, progress, isAway, end, isRepeatable, times] = row;
  send.mockResolvedValue({ status: 200 }).mockImplementationOnce(async ({ onProgress }) => {
    onProgress?.(progress);
    if (isAway) look('hidden');
    return end();
  });
  const done = vi.fn();
  const sending = sendFromDisk('a.mp4', 'https://chat.example', () => ({}), isRepeatable).then(done, done);
  if (times === 2) {
    await vi.waitFor(() => expect(send).toHaveBeenCalledOnce());
    expect(done).not.toHaveBeenCalled();
    look('visible');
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
