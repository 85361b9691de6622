import { act, renderHook } from '@testing-library/react';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { PickedMedia } from '#/core/records';
import { showAlert } from '#/platform/alert';
import { reportError } from '#/platform/crash-reports';
import { mediaPicker } from '#/platform/media-picker';
import { videoThumbnail } from '#/platform/video-thumbnail';
import { useImagePicker } from './use-image-picker';

vi.mock('#/platform/alert');
vi.mock('#/platform/crash-reports');
vi.mock('#/platform/media-picker');
vi.mock('#/platform/video-thumbnail');

const { camera, gallery, crop } = vi.mocked(mediaPicker);
const photo = (path: string) => ({ path, mime: 'image/jpeg' });
const video = (path: string) => ({ path, mime: 'video/mp4' });
const entry = (uri: string, type = 'image/jpeg'): PickedMedia => ({ uri, type, name: uri });

const onPicked = vi.fn();
const told = () => flashMessages.all().map(({ message }) => message);
function start(initial: PickedMedia[]) {
  const store = legacy_createStore(() => ({ root: { listingSettings: { maximumImages: 8 } } }));
  const { result } = renderHook(() => useImagePicker(initial, onPicked), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return { picker: () => result.current, uris: () => result.current.imageSource.map(({ uri }) => uri) };
}

beforeEach(() => {
  vi.resetAllMocks();
  vi.mocked(videoThumbnail).mockImplementation(async (uri, time) => `${uri} at ${time}`);
});
afterEach(() => {
  Object.assign(Platform, { OS: 'web' });
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

it('keeps one video: the first of a pick takes the place of the old one', async () => {
  const { picker, uris } = start([entry('a'), entry('old', 'video/mp4')]);
  const quickTime = { path: 'q', mime: 'video/quicktime' };
  gallery.mockResolvedValue([photo('b'), video('new'), quickTime, video('second')]);
  await act(() => picker().openGallery());

  expect(uris()).toEqual(['a', 'b', 'new']);
  expect(told()).toEqual(['There was no more room for these files: q, second']);
  expect(picker().imageSource.at(-1)?.thumbnail).toBe('new at 10000');
  expect(onPicked).toHaveBeenCalledExactlyOnceWith();
});

it('offers no more files than the selection has room for', async () => {
  const { picker } = start([entry('a'), entry('b'), entry('c', 'video/mp4')]);
  gallery.mockResolvedValue([photo('d'), photo('e')]);
  await act(() => picker().openGallery());
  expect(gallery.mock.lastCall?.[0]).toMatchObject({ multiple: true, maxFiles: 5 });
  gallery.mockClear();
  await act(() => picker().pickPhotos(3));
  await act(() => picker().takePhoto(3));
  expect(gallery).not.toHaveBeenCalled();
  expect(camera).not.toHaveBeenCalled();
});

it.each([
  ['a cancelled pick', () => gallery.mockRejectedValue(new Error('cancelled'))],
  ['a pick of nothing that can be shown', () => gallery.mockResolvedValue([video('c')])],
])('changes nothing after %s', async (_, fail) => {
  const { picker, uris } = start([entry('a')]);
  vi.mocked(videoThumbnail).mockRejectedValue(new Error('no picture'));
  fail();
  await act(() => picker().openGallery());
  expect(uris()).toEqual(['a']);
  expect(onPicked).not.toHaveBeenCalled();
  expect(reportError).toHaveBeenCalledOnce();
});

it('leads whoever has refused the camera to the settings', async () => {
  const { picker } = start([]);
  camera.mockRejectedValue(Object.assign(new Error('not granted'), { code: 'E_NO_CAMERA_PERMISSION' }));
  await act(() => picker().openCamera());
  expect(vi.mocked(showAlert).mock.lastCall?.[1]).toBe('Please allow varko to access your camera');
  expect(told()).toEqual([]);
});

it('adds what can be read of a pick, and names the rest', async () => {
  const { picker, uris } = start([entry('a')]);
  vi.mocked(videoThumbnail).mockRejectedValue(new Error('no picture'));
  gallery.mockResolvedValue([
    photo('b'),
    video('/phone/clip.mov'),
    { ...photo(''), filename: 'notes.txt', leftOut: 'unreadable' },
    { ...photo(''), filename: 'ninth.jpg', leftOut: 'surplus' },
  ]);
  await act(() => picker().openGallery());
  expect(uris()).toEqual(['a', 'b']);
  expect(told()).toEqual([
    'These files could not be added: notes.txt',
    'There was no more room for these files: ninth.jpg',
    'These files could not be added: clip.mov',
  ]);
});

it('adds to what is selected when a pick arrives, not when it began', async () => {
  const { picker, uris } = start([]);
  camera.mockResolvedValueOnce(photo('a')).mockResolvedValueOnce(photo('b'));
  const { openCamera } = picker();
  await act(async () => void (await Promise.all([openCamera(), openCamera()])));
  expect(uris()).toEqual(['a', 'b']);
});

it('puts a photo that was cropped again first, and drops every entry of a removed address', async () => {
  const { picker, uris } = start([entry('a'), entry('b'), entry('c'), entry('a')]);
  crop.mockResolvedValue(photo('c2'));
  await act(() => picker().editingPhoto('c'));
  expect(uris()).toEqual(['c2', 'a', 'b', 'a']);
  act(() => picker().removeOnePhoto('a'));
  expect(uris()).toEqual(['c2', 'b']);
});

it('makes addresses of the bare paths of iOS', async () => {
  Object.assign(Platform, { OS: 'ios' });
  const { picker, uris } = start([]);
  gallery.mockResolvedValueOnce([photo('/tmp/a.jpg')]).mockResolvedValueOnce([video('file:///tmp/b.mp4')]);
  await act(() => picker().openGalleryFixedSize());
  await act(() => picker().openGalleryFixedSize());
  expect(uris()).toEqual(['file:////tmp/a.jpg', 'file:///tmp/b.mp4']);
});
