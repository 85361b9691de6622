import { recordOutsideCall } from './outside-calls.web';

export interface MarketingUser {
  id: string;
  email?: string;
  phone?: string;
  firstName?: string;
  lastName?: string;
  gender?: string;
  birthDate?: string;
  attributes: Record<string, unknown>;
}

export const marketingProfile = {
  login: (user: MarketingUser) => recordOutsideCall('marketing', 'login', user),
  setAttribute: (name: string, value: unknown) => recordOutsideCall('marketing', 'setAttribute', name, value),
  event: (name: string, attributes?: Record<string, unknown>) =>
    recordOutsideCall('marketing', 'event', name, attributes),
  logout: () => recordOutsideCall('marketing', 'logout'),
};
