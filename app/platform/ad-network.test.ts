import { expect, it, vi } from 'vitest';

const sdk = vi.hoisted(() => ({ logPurchase: vi.fn(), AppEvents: {} }));
vi.mock('react-native-fbsdk-next', () => ({ AppEventsLogger: sdk, AEMReporterIOS: {}, Settings: {} }));
vi.mock('./build-settings', () => ({ buildSettings: { FACEBOOK_APP_ID: '1' } }));
type Phone = typeof import('./ad-network');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { adNetwork }: Phone = await import('./ad-network.ts');

it.each([
  [12, 'KWD', true],
  [12, '', false],
  [12, 'KD', false],
  [12, '£UK', false],
  [NaN, 'KWD', false],
])('reports a purchase of %s %s: %s', (amount, currency, isReported) => {
  sdk.logPurchase.mockClear();
  adNetwork.purchase(amount, currency);
  expect(sdk.logPurchase).toHaveBeenCalledTimes(isReported ? 1 : 0);
});
