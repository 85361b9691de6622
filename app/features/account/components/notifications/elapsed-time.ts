import type { NotificationRecord } from '#/device/notifications/notification-slice';

const units = [
  ['year', 31_536_000],
  ['month', 2_592_000],
  ['day', 86_400],
  ['hour', 3600],
  ['min', 60],
  ['sec', 1],
] as const;

/** "2 hours ago", in the largest unit that has passed by; no text for what is newer than that or has no date. */
export function calculateTimeDifference(creationDate?: NotificationRecord['creationDate']): string {
  const seconds = creationDate ? Math.floor((Date.now() - new Date(creationDate).getTime()) / 1000) : 0;
  const unit = units.find(([, length]) => length < seconds);
  if (!unit) return '';
  const count = Math.floor(seconds / unit[1]);
  return `${count} ${unit[0]}${count === 1 ? '' : 's'} ago`;
}
