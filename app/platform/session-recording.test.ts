import UXCam from 'react-native-ux-cam';
import { expect, it, vi } from 'vitest';

vi.mock('react-native-ux-cam', () => ({ default: { occludeSensitiveScreen: vi.fn() } }));
vi.mock('./build-settings', () => ({ buildSettings: { UXCAM_KEY: 'key' } }));
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { sessionRecording }: typeof import('./session-recording') = await import('./session-recording.ts');

it('films again once the last of the hidden pages has slid out', () => {
  vi.useFakeTimers();
  const isHidden = () => vi.mocked(UXCam.occludeSensitiveScreen).mock.lastCall?.[0];
  const closeAccounts = sessionRecording.hide();
  const closePayment = sessionRecording.hide();
  closePayment?.();
  vi.runAllTimers();
  expect(isHidden()).toBe(true);
  closeAccounts?.();
  expect(isHidden()).toBe(true);
  vi.runAllTimers();
  expect(isHidden()).toBe(false);
  vi.useRealTimers();
});
