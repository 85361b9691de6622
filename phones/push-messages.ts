import { randomUUID } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';
import type { Device } from './modules';

/**
 * Firebase gives a phone its token, and the same one again until Google has confirmed that it is deleted. Asked what has
 * opened the app, it first names the last message that was tapped while the app was open, however long ago that was.
 */
export const pushMessaging = ({ disk, taps }: Device) => ({
  getToken: async () => (disk.pushToken ??= randomUUID()),
  async deleteToken() {
    await setTimeout(1000);
    disk.pushToken = undefined;
  },
  async getInitialNotification() {
    const from = taps.whileOpen ? 'whileOpen' : 'opener';
    const message = taps[from];
    taps[from] = undefined;
    return message;
  },
});
