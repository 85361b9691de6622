import { recordOutsideCall } from './outside-calls.web';

export const sessionRecording = {
  start: () => undefined,
  identify: (userId: string, displayName?: string) =>
    recordOutsideCall('recording', 'identify', userId, displayName),
  hide: () => undefined,
  tagScreen: (name: string) => recordOutsideCall('recording', 'tagScreen', name),
  event: (name: string) => recordOutsideCall('recording', 'event', name),
};
