import { expect, it, vi } from 'vitest';

const question = vi.hoisted(() => vi.fn());
const messaging = vi.hoisted(() => ({
  getMessaging: () => ({}),
  getInitialNotification: vi.fn(),
  onNotificationOpenedApp: vi.fn(),
}));
vi.mock('expo-notifications', () => ({
  requestPermissionsAsync: question,
  IosAuthorizationStatus: { PROVISIONAL: 3 },
}));
vi.mock('@react-native-firebase/messaging', () => messaging);

type Phone = typeof import('./push-messages');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { pushMessages }: Phone = await import('./push-messages.ts');

it('asks one question for all who want the answer', async () => {
  question.mockImplementation(() => Promise.resolve({ granted: true }));
  expect(await Promise.all([pushMessages.requestPermission(), pushMessages.requestPermission()])).toEqual([
    true,
    true,
  ]);
  expect(question).toHaveBeenCalledOnce();
  question.mockResolvedValue({ granted: false, ios: { status: 3 } });
  expect(await pushMessages.requestPermission()).toBe(true);
  question.mockRejectedValueOnce(new Error('no activity')).mockResolvedValue({ granted: false });
  await expect(pushMessages.requestPermission()).rejects.toThrow();
  expect(await pushMessages.requestPermission()).toBe(false);
});

it('tells only once of the tap that started the app, and of each later one', async () => {
  const listener = vi.fn();
  pushMessages.onOpened(listener);
  const open = messaging.onNotificationOpenedApp.mock.lastCall?.[1] as (message: object) => void;
  // Firebase first hands over the last message that was tapped while the app was open, and only then what has opened it.
  const taps = [{ messageId: 'a' }];
  messaging.getInitialNotification.mockImplementation(async () => taps.shift() ?? null);
  expect(await pushMessages.initial()).toEqual({ messageId: 'a' });
  open({ messageId: 'a' });
  taps.push({ messageId: 'b' });
  open({ messageId: 'b' });
  expect(listener.mock.calls).toEqual([[{ messageId: 'b' }]]);
  taps.push({ messageId: 'c' });
  expect(await pushMessages.initial()).toEqual({ messageId: 'c' });
});
