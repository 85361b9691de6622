import { beforeEach, expect, it, vi } from 'vitest';
import { adjustEvent } from '#/core/base/attribution-events';
import { storageRead } from '#/core/base/storage';
import { settled } from '#/testing/server';

const sdk = vi.hoisted(() => ({ asks: vi.fn(), sent: vi.fn() }));
vi.mock('react-native-adjust', () => ({
  Adjust: {
    initSdk: () => undefined,
    requestAppTrackingAuthorization: sdk.asks,
    trackEvent: sdk.sent,
  },
  AdjustConfig: class {
    setAttConsentWaitingInterval = () => undefined;
  },
  AdjustEvent: class {
    constructor(public token: string) {}
  },
}));
vi.mock('#/platform/build-settings', () => ({ buildSettings: { ADJUST_KEY: 'key' } }));
vi.mock('#/core/base/attribution-events', () => ({ adjustEvent: { first_open: 'abc123' } }));
// The phone's module, where tests otherwise get the browser's.
vi.mock('#/platform/attribution', async () => {
  // @ts-expect-error -- only the ending names it
  return import('#/platform/attribution.ts');
});
const { useAdjust } = await import('./attribution');

beforeEach(() => localStorage.clear());

it('reports the first start once, however often attribution starts in it', async () => {
  for (let start = 0; start < 3; start++) useAdjust.adjustInit();
  await settled();
  expect(sdk.asks).not.toHaveBeenCalled();
  expect(sdk.sent.mock.calls).toEqual([[{ token: adjustEvent.first_open }]]);
  expect(await storageRead('alreadyLaunched')).toBe(true);
});
