import type { PushMessage } from './types';

const foreground = new Set<(message: PushMessage) => void>();
// The browser build has no push service behind it; tests and developers hand it messages here.
Object.assign(globalThis, {
  receivePush: (message: PushMessage) => foreground.forEach((listener) => listener(message)),
});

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
  onForeground(listener: (message: PushMessage) => void) {
    foreground.add(listener);
    return () => void foreground.delete(listener);
  },
  onOpened: (_listener: (message: PushMessage) => void) => () => undefined,
  initial: async (): Promise<PushMessage | null> => null,
};
