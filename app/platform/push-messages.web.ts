import type { PushMessage } from './types';

const foreground = new Set<(message: PushMessage) => void>();
// The browser build has no push service behind it; tests and developers hand it messages here.
Object.assign(globalThis, {
  receivePush: (message: PushMessage) => foreground.forEach((listener) => listener(message)),
});

/** Reading the permission holds the page up for a moment: that can wait until it has nothing else to do. */
const idle = () =>
  new Promise<unknown>((resolve) => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(resolve);
    else setTimeout(resolve, 1000);
  });

export const pushMessages = {
  /** The browser decides by itself when its question may show; only an answer given before counts here. */
  async requestPermission() {
    await idle();
    return typeof Notification !== 'undefined' && Notification.permission === 'granted';
  },
  onForeground(listener: (message: PushMessage) => void) {
    foreground.add(listener);
    return () => void foreground.delete(listener);
  },
  onOpened: (_listener: (message: PushMessage) => void) => () => undefined,
  initial: async (): Promise<PushMessage | null> => null,
};
