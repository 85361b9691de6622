import { AEMReporterIOS, AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import { buildSettings } from './build-settings';
import type { AdValues } from './types';

const appId = buildSettings.FACEBOOK_APP_ID;

let hasStarted = false;
/** The SDK takes nothing before its start, which each run of the app needs, not only the first one. */
function isOn() {
  if (appId && !hasStarted) {
    hasStarted = true;
    Settings.initializeSDK();
  }
  return !!appId;
}

/** Facebook app events. Without the app's id there they stay off. */
export const adNetwork = {
  start: () => void isOn(),
  /** Passes the user's consent on. */
  async allowTracking() {
    if (isOn()) await Settings.setAdvertiserTrackingEnabled(true);
  },
  event(name: string, values?: AdValues) {
    if (!isOn()) return;
    if (values) AppEventsLogger.logEvent(name, values);
    else AppEventsLogger.logEvent(name);
  },
  /** For iPhone users who don't want to be tracked; does nothing on Android. */
  aggregatedEvent(name: string, value: number, currency?: string, values?: AdValues) {
    if (isOn()) AEMReporterIOS.logAEMEvent(name, value, currency, values);
  },
  purchase(amount: number, currency: string, values?: AdValues) {
    if (isOn()) AppEventsLogger.logPurchase(amount, currency, values);
  },
  /** Names that the network itself gives to common events. */
  standardEvents: {
    viewedContent: AppEventsLogger.AppEvents.ViewedContent,
    addedToCart: AppEventsLogger.AppEvents.AddedToCart,
    purchased: AppEventsLogger.AppEvents.Purchased,
  },
};
