import { adjustEvent } from '#/core/base/attribution-events';
import { ENV } from '#/core/base/settings';
import { storageRead, storageWrite } from '#/core/base/storage';
import { analytics } from '#/platform/analytics';
import { attribution } from '#/platform/attribution';

const launchedKey = 'alreadyLaunched';
const authorised = 3;
let firstOpen: Promise<void> = Promise.resolve();

/**
 * Reports the first launch of the app, once. Attribution can start several times within a launch, so each check waits
 * for the one before.
 */
function reportFirstOpen() {
  firstOpen = firstOpen.then(async () => {
    if (await storageRead<boolean>(launchedKey)) return;
    attribution.event(adjustEvent.first_open);
    await storageWrite(launchedKey, true);
  });
  return firstOpen;
}

/** Attribution events, named by `adjustEvent`. It is no hook; screens know it by this name among the hooks. */
export const useAdjust = {
  adjustInit() {
    attribution.start(ENV === 'production');
    attribution.requestTracking(async (status) => {
      try {
        await reportFirstOpen();
        if (status === authorised) await analytics.enable();
      } catch {
        // Analytics must never disturb the app.
      }
    });
  },
  trackEvent: (token: string) => attribution.event(token),
  trackRevenueEvent: (token: string, amount: number, currency: string, transactionId: string) =>
    attribution.event(token, { amount, currency, transactionId }),
};
