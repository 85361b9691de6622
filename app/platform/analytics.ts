import {
  getAnalytics,
  logEvent,
  logScreenView,
  setAnalyticsCollectionEnabled,
} from '@react-native-firebase/analytics';
import type { EventValues } from './types';

/** Firebase Analytics. */
export const analytics = {
  enable: async () => setAnalyticsCollectionEnabled(getAnalytics(), true),
  screenView: (name: string) => logScreenView(getAnalytics(), { screen_name: name, screen_class: name }),
  event: async (name: string, values?: EventValues): Promise<void> => logEvent(getAnalytics(), name, values),
};
