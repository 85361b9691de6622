import { randomUUID } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';
import type { Device } from './modules';

/** Firebase gives a phone its token, and the same one again until Google has confirmed that it is deleted. */
export const pushMessaging = ({ disk }: Device) => ({
  getToken: async () => (disk.pushToken ??= randomUUID()),
  async deleteToken() {
    await setTimeout(1000);
    disk.pushToken = undefined;
  },
});
