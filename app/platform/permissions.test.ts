import { AppState, Platform } from 'react-native';
import { expect, it, vi } from 'vitest';
import { later, settled } from '#/testing/server';

const sdk = vi.hoisted(() => ({ notifications: vi.fn(), tracking: vi.fn(), adjust: vi.fn() }));
vi.mock('expo-notifications', () => ({
  requestPermissionsAsync: sdk.notifications,
  IosAuthorizationStatus: {},
}));
vi.mock('expo-tracking-transparency', () => ({ requestTrackingPermissionsAsync: sdk.tracking }));
vi.mock('react-native-permissions', () => ({ PERMISSIONS: { ANDROID: {}, IOS: {} } }));
vi.mock('react-native-adjust', () => ({ Adjust: { requestAppTrackingAuthorization: sdk.adjust } }));
vi.mock('./build-settings', () => ({ buildSettings: { ADJUST_KEY: 'key' } }));
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
vi.mock('./permissions', () => import('./permissions.ts'));

Object.assign(Platform, { OS: 'ios' });
const state = vi.spyOn(AppState, 'currentState', 'get');
const watchApp = vi.spyOn(AppState, 'addEventListener');
const { permissions } = await import('./permissions');
type Phone = typeof import('./attribution');
// @ts-expect-error -- as above
const { attribution }: Phone = await import('./attribution.ts');

it("asks an iPhone's user about tracking when no other question is open, and once for all", async () => {
  const [notifications, tracking] = [later<object>(), later<object>()];
  sdk.notifications.mockImplementation(notifications.wait);
  sdk.tracking.mockImplementation(tracking.wait);
  state.mockReturnValue('active');
  attribution.requestTracking(() => undefined);
  const consent = permissions.requestTracking();
  await settled();
  expect(sdk.tracking).not.toHaveBeenCalled();

  // The first question is answered, and its window still fades out.
  state.mockReturnValue('inactive');
  notifications.answer({ granted: false });
  await settled();
  expect(sdk.tracking).not.toHaveBeenCalled();
  watchApp.mock.lastCall?.[1]('active');
  await settled();
  expect(sdk.tracking).toHaveBeenCalledOnce();
  expect(sdk.adjust).not.toHaveBeenCalled();

  tracking.answer({ granted: true });
  expect(await consent).toBe('granted');
  await settled();
  expect(sdk.adjust).toHaveBeenCalledOnce();
});
