import { expect, it, vi } from 'vitest';

const sdk = vi.hoisted(() => ({ getCrashlytics: () => 'reporter', recordError: vi.fn() }));
vi.mock('@react-native-firebase/crashlytics', () => sdk);

type Phone = typeof import('./crash-reports');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { reportError }: Phone = await import('./crash-reports.ts');

it('gives a crash report the name that its caller says', () => {
  const error = new Error('broken');
  reportError(error, 'Send OTP API Failed');
  expect(sdk.recordError).toHaveBeenCalledWith('reporter', error, 'Send OTP API Failed');
});
