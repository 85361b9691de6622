import { useSyncExternalStore } from 'react';
import { computeOfferExpiryTime } from '#/core/base/converters';
import type { DateText } from '#/core/records';

const everySecond = (tick: () => void) => {
  const timer = setInterval(tick, 1000);
  return () => clearInterval(timer);
};

function remaining(deadline: DateText) {
  const seconds = (Date.parse(deadline) - Date.now()) / 1000;
  return seconds > 0 ? computeOfferExpiryTime(seconds) : null;
}

/** The time that is left until a deadline, as "1D 5H 3M"; null once it has passed, or where there is none. */
export const useRemainingTime = (deadline?: DateText) =>
  useSyncExternalStore(everySecond, () => remaining(deadline ?? ''));
