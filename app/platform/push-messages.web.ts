import { createListeners } from './listeners';
import type { PushMessage } from './types';

const foreground = createListeners<PushMessage>();
// The browser build has no push service behind it; tests and developers hand it messages here.
Object.assign(globalThis, { receivePush: foreground.tell });

/** Completes when the browser has nothing else to do, as reading the permission holds the page up for a moment. */
const idle = () =>
  new Promise<unknown>((resolve) => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(resolve);
    else setTimeout(resolve, 1000);
  });

export const pushMessages = {
  /** Never asks: browsers refuse that unless the user has just pressed something. Only an earlier answer counts. */
  async requestPermission() {
    await idle();
    return typeof Notification !== 'undefined' && Notification.permission === 'granted';
  },
  onForeground: foreground.add,
  onOpened: (_listener: (message: PushMessage) => void) => () => undefined,
  initial: async (): Promise<PushMessage | null> => null,
};
