import { recordOutsideCall } from './outside-calls.web';

export interface Revenue {
  amount: number;
  currency: string;
  transactionId: string;
}

const authorised = 3;

export const attribution = {
  start: (production: boolean) => recordOutsideCall('attribution', 'start', production),
  requestTracking: (answered: (status: number) => void) => answered(authorised),
  event: (token: string, revenue?: Revenue) => recordOutsideCall('attribution', 'event', token, revenue),
};
