import { AEMReporterIOS, AppEventsLogger, Settings } from 'react-native-fbsdk-next';

export type AdValues = Record<string, string | number>;

/** Facebook app events. */
export const adNetwork = {
  start: () => Settings.initializeSDK(),
  /** Passes the user's consent on. */
  allowTracking: async (): Promise<void> => void (await Settings.setAdvertiserTrackingEnabled(true)),
  event: (name: string, values?: AdValues) =>
    values ? AppEventsLogger.logEvent(name, values) : AppEventsLogger.logEvent(name),
  /** For iPhone users who don't want to be tracked; does nothing on Android. */
  aggregatedEvent: (name: string, value: number, currency?: string, values?: AdValues) =>
    AEMReporterIOS.logAEMEvent(name, value, currency, values),
  purchase: (amount: number, currency: string, values?: AdValues) =>
    AppEventsLogger.logPurchase(amount, currency, values),
  /** Names that the network itself gives to common events. */
  standardEvents: {
    viewedContent: AppEventsLogger.AppEvents.ViewedContent,
    addedToCart: AppEventsLogger.AppEvents.AddedToCart,
    purchased: AppEventsLogger.AppEvents.Purchased,
  },
};
