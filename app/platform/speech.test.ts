import { Platform } from 'react-native';
import { expect, it, vi } from 'vitest';

const ends = new Set<() => Promise<void>>();
const recognizer = vi.hoisted(() => ({
  requestPermissionsAsync: async () => ({ granted: true }),
  start: vi.fn(),
  getStateAsync: vi.fn(),
  setCategoryIOS: vi.fn(),
  setAudioSessionActiveIOS: vi.fn(),
  addListener: vi.fn(),
}));
vi.mock('expo-speech-recognition', () => ({ ExpoSpeechRecognitionModule: recognizer }));
recognizer.addListener.mockImplementation((_event: string, end: () => Promise<void>) => {
  ends.add(end);
  return { remove: () => ends.delete(end) };
});
const end = (state: string) => {
  recognizer.getStateAsync.mockResolvedValue(state);
  return Promise.all([...ends].map((listener) => listener()));
};

type Phone = typeof import('./speech');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { speech }: Phone = await import('./speech.ts');

it("plays an iPhone's music on once nobody listens any more", async () => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios' as never);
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
});
