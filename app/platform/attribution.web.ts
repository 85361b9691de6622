import { recordOutsideCall } from './outside-calls.web';
import type { Revenue } from './types';

const authorised = 3;

export const attribution = {
  start: (production: boolean) => recordOutsideCall('attribution', 'start', production),
  requestTracking: (answered: (status: number) => void) => answered(authorised),
  event: (token: string, revenue?: Revenue) => recordOutsideCall('attribution', 'event', token, revenue),
};
