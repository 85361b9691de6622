import { recordOutsideCall } from './outside-calls.web';
import type { MarketingUser } from './types';

export const marketingProfile = {
  login: (user: MarketingUser) => recordOutsideCall('marketing', 'login', user),
  setAttribute: (name: string, value: unknown) => recordOutsideCall('marketing', 'setAttribute', name, value),
  event: (name: string, attributes?: Record<string, unknown>) =>
    recordOutsideCall('marketing', 'event', name, attributes),
  logout: () => recordOutsideCall('marketing', 'logout'),
};
