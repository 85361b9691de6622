import { Platform } from 'react-native';
import { Adjust, AdjustConfig, AdjustEvent } from 'react-native-adjust';
import { buildSettings } from './build-settings';
import { permissions } from './permissions';
import type { Revenue } from './types';

const appToken = buildSettings.ADJUST_KEY;
const authorised = 3;

/** Adjust: tells which advertisement brought a user. Without its token it stays off. */
export const attribution = {
  start(production: boolean) {
    if (!appToken) return;
    const { EnvironmentProduction, EnvironmentSandbox } = AdjustConfig;
    const config = new AdjustConfig(appToken, production ? EnvironmentProduction : EnvironmentSandbox);
    // An iPhone sends nothing before Apple's tracking question is answered, or these seconds are over: the SDK waits no
    // longer. What is counted meanwhile goes out then.
    config.setAttConsentWaitingInterval(120);
    Adjust.initSdk(config);
  },
  /** The answer to Apple's tracking question: 0 not determined, 1 restricted, 2 denied, 3 authorised. */
  requestTracking(answered: (status: number) => void) {
    if (!appToken) return;
    // Android asks nothing of that kind, and the SDK would never answer there.
    if (Platform.OS !== 'ios') return answered(authorised);
    // The app asks, since the SDK would do so at once, beside other questions. Of a user who has answered, the SDK only
    // reads the answer.
    const read = () => Adjust.requestAppTrackingAuthorization(answered);
    void permissions.requestTracking().then(read, read);
  },
  event(token: string, revenue?: Revenue) {
    if (!appToken || !token) return;
    const event = new AdjustEvent(token);
    if (revenue) {
      event.setRevenue(revenue.amount, revenue.currency);
      event.setTransactionId(revenue.transactionId);
    }
    Adjust.trackEvent(event);
  },
};
