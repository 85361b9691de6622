import { recordOutsideCall } from './outside-calls.web';

export const marketingProfile = {
  logout: () => recordOutsideCall('marketing', 'logout'),
};
