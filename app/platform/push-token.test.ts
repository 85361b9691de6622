import { afterEach, expect, it, vi } from 'vitest';
import { later, settled } from '#/testing/server';

const sdk = vi.hoisted(() => ({ getMessaging: () => ({}), getToken: vi.fn(), deleteToken: vi.fn() }));
vi.mock('@react-native-firebase/messaging', () => sdk);

type Phone = typeof import('./push-token');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { readPushToken, deletePushToken }: Phone = await import('./push-token.ts');

afterEach(() => void vi.useRealTimers());

it('waits until a token that is being deleted is gone, though not for ever', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const token = vi.fn();
  sdk.getToken.mockResolvedValue('new');
  const deletion = later<void>();
  sdk.deleteToken.mockImplementation(deletion.wait);
  void deletePushToken();
  void readPushToken().then(token);
  await settled();
  expect(sdk.getToken).not.toHaveBeenCalled();
  deletion.answer();
  await settled();
  expect(token).toHaveBeenCalledWith('new');

  sdk.deleteToken.mockRejectedValue(new Error('SERVICE_NOT_AVAILABLE'));
  await expect(deletePushToken()).rejects.toThrow();
  expect(await readPushToken()).toBe('new');

  sdk.deleteToken.mockReturnValue(new Promise(() => undefined));
  void deletePushToken();
  void readPushToken().then(token);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(token).toHaveBeenCalledTimes(2);
});
