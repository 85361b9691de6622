import { Platform } from 'react-native';
import { expect, it, vi } from 'vitest';
import { later } from '#/testing/server';

type Listener = (event?: object) => unknown;
const listeners = new Set<[event: string, listener: Listener]>();
const recognizer = vi.hoisted(() => ({
  requestPermissionsAsync: async () => ({ granted: true }),
  getSpeechRecognitionServices: vi.fn(),
  start: vi.fn(),
  stop: vi.fn(),
  getStateAsync: vi.fn(),
  setCategoryIOS: vi.fn(),
  setAudioSessionActiveIOS: vi.fn(),
  addListener: vi.fn(),
}));
vi.mock('expo-speech-recognition', () => ({ ExpoSpeechRecognitionModule: recognizer }));
recognizer.addListener.mockImplementation((...added: [string, Listener]) => {
  listeners.add(added);
  return { remove: () => listeners.delete(added) };
});
const tell = (event: string, detail?: object) =>
  Promise.all([...listeners].map(([name, listener]) => name === event && listener(detail)));
const end = (state: string) => {
  recognizer.getStateAsync.mockResolvedValue(state);
  return tell('end');
};

type Phone = typeof import('./speech');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { speech }: Phone = await import('./speech.ts');

it("plays an iPhone's music on once nobody listens any more", async () => {
  const platform = vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios' as never);
  await speech.start('en-US');
  await speech.start('ar-SA');
  await end('recognizing');
  expect(recognizer.setAudioSessionActiveIOS).not.toHaveBeenCalled();
  await end('inactive');
  expect(recognizer.setAudioSessionActiveIOS).toHaveBeenCalledWith(false, {
    notifyOthersOnDeactivation: true,
  });

  // A screen that closes ends a recogniser that hasn't listened. A video may play then.
  recognizer.setAudioSessionActiveIOS.mockClear();
  await end('inactive');
  expect(recognizer.setAudioSessionActiveIOS).not.toHaveBeenCalled();
  platform.mockRestore();
});

const unknownLanguage = () => tell('error', { error: 'language-not-supported' });
const listen = () => {
  const listener = { onStart: vi.fn(), onEnd: vi.fn(), onResult: vi.fn(), onError: vi.fn() };
  speech.listen(listener);
  recognizer.start.mockClear();
  return listener;
};

it('listens on when a former turn ends late', async () => {
  const { onEnd } = listen();
  await speech.start('en-US');
  speech.stop();
  await speech.start('en-US');
  await end('recognizing');
  expect(onEnd).not.toHaveBeenCalled();
  await end('inactive');
  expect(onEnd).toHaveBeenCalledOnce();
});

const google = 'com.google.android.tts';
it("goes on with Google's recogniser where the phone's own doesn't know the language", async () => {
  recognizer.getSpeechRecognitionServices.mockReturnValue(['com.google.android.as', google]);
  const { onEnd, onError } = listen();
  await speech.start('ar-SA');
  expect(recognizer.start).toHaveBeenLastCalledWith({ lang: 'ar-SA', interimResults: true });
  await unknownLanguage();
  expect(recognizer.start).toHaveBeenCalledOnce();
  await tell('end');
  expect(recognizer.start).toHaveBeenLastCalledWith(
    expect.objectContaining({ lang: 'ar-SA', androidRecognitionServicePackage: google }),
  );
  expect(onError).not.toHaveBeenCalled();
  expect(onEnd).not.toHaveBeenCalled();

  // That one doesn't know it either.
  await unknownLanguage();
  await tell('end');
  expect(recognizer.start).toHaveBeenCalledTimes(2);
  expect(onError).toHaveBeenCalledExactlyOnceWith('language-not-supported');
  expect(onEnd).toHaveBeenCalledOnce();
});

it.each([
  ['refused before', [unknownLanguage, () => speech.stop()]],
  ['refused since', [() => speech.stop(), unknownLanguage]],
])('does not go on once the user has stopped, where the language was %s', async (_, steps) => {
  const olderGoogle = 'com.google.android.googlequicksearchbox';
  recognizer.getSpeechRecognitionServices.mockReturnValue([google, olderGoogle]);
  const { onEnd } = listen();
  await speech.start('ar-SA');
  for (const step of steps) await step();
  await tell('end');
  expect(recognizer.start).toHaveBeenCalledOnce();
  expect(onEnd).toHaveBeenCalledOnce();
});

it.each([
  ['its user has stopped', () => speech.stop()],
  ['the late end of a former turn has closed its sheet', () => end('inactive')],
])('does not begin where %s before the phone allowed it', async (_, happens) => {
  listen();
  const permission = later();
  vi.spyOn(recognizer, 'requestPermissionsAsync').mockImplementationOnce(permission.wait as never);
  const start = speech.start('en-US');
  await happens();
  permission.answer({ granted: true });
  await start;
  expect(recognizer.start).not.toHaveBeenCalled();
});
