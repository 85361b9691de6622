import { vi } from 'vitest';

/** Lets the user look at another app, or come back. */
export const look = (state: DocumentVisibilityState) => {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
};

/** Lets the user come back, and the phone send again. It needs fake timers. */
export async function comeBack() {
  look('visible');
  await vi.advanceTimersByTimeAsync(1000);
}
