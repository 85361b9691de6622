import { recordOutsideCall } from './outside-calls.web';

export type EventValues = Record<string, unknown>;

export const analytics = {
  enable: async () => recordOutsideCall('analytics', 'enable'),
  screenView: async (name: string) => recordOutsideCall('analytics', 'screenView', name),
  event: async (name: string, values?: EventValues) => recordOutsideCall('analytics', 'event', name, values),
};
