import { recordOutsideCall } from './outside-calls.web';
import type { AdValues } from './types';

export const adNetwork = {
  start: () => recordOutsideCall('adNetwork', 'start'),
  allowTracking: async (): Promise<void> => recordOutsideCall('adNetwork', 'allowTracking'),
  event: (name: string, values?: AdValues) => recordOutsideCall('adNetwork', 'event', name, values),
  aggregatedEvent: (name: string, value: number, currency?: string, values?: AdValues) =>
    recordOutsideCall('adNetwork', 'aggregatedEvent', name, value, currency, values),
  purchase: (amount: number, currency: string, values?: AdValues) =>
    recordOutsideCall('adNetwork', 'purchase', amount, currency, values),
  standardEvents: {
    viewedContent: 'fb_mobile_content_view',
    addedToCart: 'fb_mobile_add_to_cart',
    purchased: 'fb_mobile_purchase',
  },
};
