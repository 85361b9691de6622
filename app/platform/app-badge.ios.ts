import { setBadgeCountAsync } from 'expo-notifications';

export const setAppBadge = (count: number) => {
  // Users can forbid the badge.
  setBadgeCountAsync(count).catch(() => undefined);
};
