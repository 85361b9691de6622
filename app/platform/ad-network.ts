import { AEMReporterIOS, AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import { buildSettings } from './build-settings';
import type { AdValues } from './types';

const appId = buildSettings.FACEBOOK_APP_ID;

/** Facebook app events. Without the app's id there they stay off. */
export const adNetwork = {
  start() {
    if (appId) Settings.initializeSDK();
  },
  /** Passes the user's consent on. */
  async allowTracking() {
    if (appId) await Settings.setAdvertiserTrackingEnabled(true);
  },
  event(name: string, values?: AdValues) {
    if (!appId) return;
    if (values) AppEventsLogger.logEvent(name, values);
    else AppEventsLogger.logEvent(name);
  },
  /** For iPhone users who don't want to be tracked; does nothing on Android. */
  aggregatedEvent(name: string, value: number, currency?: string, values?: AdValues) {
    if (appId) AEMReporterIOS.logAEMEvent(name, value, currency, values);
  },
  purchase(amount: number, currency: string, values?: AdValues) {
    // Android's SDK ends the app over anything but a number and a currency of three letters.
    const isValid = Number.isFinite(amount) && /^[a-z]{3}$/i.test(currency);
    if (appId && isValid) AppEventsLogger.logPurchase(amount, currency, values);
  },
  /** Names that the network itself gives to common events. */
  standardEvents: {
    viewedContent: AppEventsLogger.AppEvents.ViewedContent,
    addedToCart: AppEventsLogger.AppEvents.AddedToCart,
    purchased: AppEventsLogger.AppEvents.Purchased,
  },
};
