import { recordOutsideCall } from './outside-calls.web';
import type { EventValues } from './types';

export const analytics = {
  enable: async () => recordOutsideCall('analytics', 'enable'),
  screenView: async (name: string) => recordOutsideCall('analytics', 'screenView', name),
  event: async (name: string, values?: EventValues) => recordOutsideCall('analytics', 'event', name, values),
};
