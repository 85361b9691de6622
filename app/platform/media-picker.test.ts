import { expect, it, vi } from 'vitest';

const { openPicker, openCropper, openCamera, copied, forgetPlace } = vi.hoisted(() => ({
  openPicker: vi.fn(),
  openCropper: vi.fn(),
  openCamera: vi.fn(),
  copied: vi.fn(),
  forgetPlace: vi.fn(),
}));
vi.mock('react-native-image-crop-picker', () => ({ default: { openPicker, openCropper, openCamera } }));
vi.mock('./forget-place', () => ({ forgetPlace }));
vi.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    readonly uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    copy = async (to: { uri: string }) => copied(this.uri, to.uri);
  },
}));
// @ts-expect-error -- as below
vi.mock('./media-form', () => import('./media-form.ts'));
type Phone = typeof import('./media-picker');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { mediaPicker }: Phone = await import('./media-picker.ts');

it('takes no more files than were asked for, though an older Android lets the user choose them', async () => {
  const files = ['a', 'b', 'c'].map((path) => ({ path, mime: 'image/jpeg' }));
  openPicker.mockResolvedValue(files);
  const leftOut = async (maxFiles: number) =>
    (await mediaPicker.gallery({ multiple: true, maxFiles })).map((file) => file.leftOut);
  expect(await leftOut(2)).toEqual([undefined, undefined, 'surplus']);
  expect(await leftOut(Infinity)).toEqual([undefined, undefined, undefined]);
  // Android's picker refuses a maximum of more than 100.
  expect(openPicker.mock.lastCall?.[0]).toMatchObject({ maxFiles: 100 });
});

it('leaves out what can only be named, and fails where nothing else was chosen', async () => {
  const [photo, unread] = [{ path: 'a', mime: 'image/jpeg' }, { filename: 'b' }];
  openPicker.mockResolvedValueOnce([unread, photo]).mockResolvedValueOnce([unread]);
  const several = () => mediaPicker.gallery({ multiple: true });
  expect(await several()).toEqual([{ filename: 'b', leftOut: 'unreadable' }, photo]);
  await expect(several()).rejects.toThrow('None');
});

it.each([
  ['file:///storage/sofa #1.jpg', 'file:///storage/sofa%20%231.jpg'],
  ['https://pictures.example/sofa.jpg?width=900', 'https://pictures.example/sofa.jpg?width=900'],
])('crops %s', async (path, address) => {
  openCropper.mockResolvedValue({});
  await mediaPicker.crop(path, {});
  expect(openCropper.mock.lastCall?.[0]).toMatchObject({ path: address });
});

it('crops a picked photo by the name that it has on an Android phone', async () => {
  openPicker.mockResolvedValue({ path: 'file:///cache/WhatsApp%20Image.jpg', mime: 'image/jpeg' });
  openCropper.mockResolvedValue({});
  await mediaPicker.gallery({ mediaType: 'any', cropping: true });
  expect(openCropper.mock.lastCall?.[0]).toMatchObject({ path: 'file:///cache/WhatsApp%2520Image.jpg' });
});

it('gives away no place where something was filmed or taken with an Android phone', async () => {
  const film = { path: 'file:///storage/clip 50%20.mp4', mime: 'video/mp4' };
  openPicker.mockResolvedValue(film);
  const [{ path }] = await mediaPicker.gallery({ mediaType: 'any' });
  expect(copied).toHaveBeenCalledWith('file:///storage/clip%2050%2520.mp4', path);
  openCamera.mockResolvedValue({ ...film, path: 'file:///new.mp4' });
  await mediaPicker.camera({ mediaType: 'video' });
  expect(forgetPlace.mock.calls).toMatchObject([[{ uri: path }], [{ uri: 'file:///new.mp4' }]]);
  // Of a photo, the compression takes the place out. At full quality there would be none.
  openCamera.mockResolvedValue({ path: 'file:///a.jpg', mime: 'image/jpeg' });
  await mediaPicker.camera({ cropping: true, compressImageMaxWidth: 1500, compressImageQuality: 1 });
  expect(openCamera.mock.lastCall?.[0].compressImageQuality).toBeLessThan(1);
});
