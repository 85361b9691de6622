import { recordOutsideCall } from './outside-calls.web';

export const sessionRecording = {
  start: () => undefined,
  tagScreen: (name: string) => recordOutsideCall('recording', 'tagScreen', name),
  event: (name: string) => recordOutsideCall('recording', 'event', name),
};
