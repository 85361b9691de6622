import { beforeEach, expect, it, vi } from 'vitest';

const { phone, fs, copyToMediaStore, actionViewIntent } = vi.hoisted(() => ({
  phone: { OS: 'android', Version: 35 },
  fs: {
    dirs: { CacheDir: '/cache', LegacyDownloadDir: '/Download' },
    writeFile: vi.fn<(path: string, content: number[]) => Promise<void>>(),
    unlink: vi.fn(async () => {}),
  },
  copyToMediaStore: vi.fn(),
  actionViewIntent: vi.fn(async () => true),
}));
vi.mock('react-native', () => ({ Platform: phone }));
vi.mock('react-native-blob-util', () => ({
  default: { fs, MediaCollection: { copyToMediaStore }, android: { actionViewIntent } },
}));
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { keepPdf }: typeof import('./documents') = await import('./documents.ts');

const name = 'lable_Green vase.pdf';
const keep = () => keepPdf(new Uint8Array([37]), name);
beforeEach(() => void fs.writeFile.mockReset().mockResolvedValue());

it('opens a document though Android never says that it has copied it', async () => {
  phone.Version = 35;
  copyToMediaStore.mockReturnValue(new Promise(() => undefined));
  await keep();
  expect(copyToMediaStore.mock.lastCall).toEqual([
    expect.objectContaining({ name }),
    'Download',
    `/cache/${name}`,
  ]);
  expect(actionViewIntent).toHaveBeenCalledWith(`/cache/${name}`, 'application/pdf');
});

it('puts a document into the folder of an older Android, or nothing at all', async () => {
  phone.Version = 28;
  await keep();
  expect(fs.writeFile.mock.calls.map(([path]) => path)).toEqual([`/cache/${name}`, `/Download/${name}`]);
  expect(fs.unlink).not.toHaveBeenCalled();
  fs.writeFile.mockResolvedValueOnce().mockRejectedValueOnce(new Error('No space left on device'));
  await keep();
  await vi.waitFor(() => expect(fs.unlink).toHaveBeenCalledWith(`/Download/${name}`));
});
