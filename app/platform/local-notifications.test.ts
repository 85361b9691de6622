import { AppState } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

const sdk = vi.hoisted(() => ({
  setNotificationHandler: vi.fn(),
  setNotificationChannelAsync: vi.fn(),
  scheduleNotificationAsync: vi.fn(),
  addNotificationResponseReceivedListener: vi.fn((_listener: (response: object) => void) => ({
    remove: () => undefined,
  })),
  AndroidImportance: { HIGH: 6 },
  DEFAULT_ACTION_IDENTIFIER: 'default',
}));
vi.mock('expo-notifications', () => sdk);

const watchApp = vi.spyOn(AppState, 'addEventListener');
type Phone = typeof import('./local-notifications');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { localNotifications }: Phone = await import('./local-notifications.ts');
const changeTo = watchApp.mock.calls[0][1] as (state: string) => void;
const [{ handleNotification }] = sdk.setNotificationHandler.mock.calls[0];

const notification = (type: string, data = {}) => ({ request: { trigger: { type }, content: { data } } });

beforeEach(() => void vi.useFakeTimers({ now: Date.now() + 60_000 }));
afterEach(() => vi.useRealTimers());

describe("the phone's notifications", () => {
  it('are shown on their channel; pushes that pass by are not shown twice', async () => {
    await localNotifications.display('news', { title: 'Sold', data: { link: 'a' } });
    expect(sdk.setNotificationChannelAsync).toHaveBeenCalledWith('news', { name: 'news', importance: 6 });
    expect(sdk.scheduleNotificationAsync.mock.calls[0][0]).toMatchObject({
      content: { title: 'Sold', data: { link: 'a' } },
      trigger: { channelId: 'news' },
    });
    expect(await handleNotification(notification('channel'))).toMatchObject({ shouldShowBanner: true });
    expect(await handleNotification(notification('push'))).toMatchObject({ shouldShowBanner: false });
  });

  it.each<[string, { away?: number; back?: boolean; type?: string; action?: string }, boolean]>([
    ['in front, after a look at the list of messages', { back: true }, true],
    ['in front', {}, true],
    ['in front, while Android sends the app to the back for it', { away: 50 }, true],
    ['in front, told after the app is back', { away: 50, back: true }, true],
    ['from behind', { away: 5000 }, false],
    ['from behind, told after the app is back', { away: 5000, back: true }, false],
    ['on a push, which is a link already', { type: 'push' }, false],
    ['on a button', { action: 'reply' }, false],
  ])('pressed %s', (_, { away, back, type = 'channel', action = 'default' }, heard) => {
    const listener = vi.fn();
    localNotifications.onPress(listener);
    const press = sdk.addNotificationResponseReceivedListener.mock.lastCall?.[0];
    changeTo('active');
    vi.advanceTimersByTime(10_000);
    if (away) {
      changeTo('background');
      vi.advanceTimersByTime(away);
    }
    if (back) {
      changeTo('active');
      vi.advanceTimersByTime(50);
    }
    press?.({ actionIdentifier: action, notification: notification(type, { link: 'a' }) });
    expect(listener.mock.calls).toEqual(heard ? [[{ link: 'a' }]] : []);
  });
});
