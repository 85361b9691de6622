/**
 * Does something once nothing else is to be drawn, or after a second at the latest: a tap right after the first screen has
 * come must not wait for it. Safari has no idle callbacks.
 */
export const whenIdle = (work: () => void) =>
  typeof requestIdleCallback === 'function'
    ? requestIdleCallback(work, { timeout: 1000 })
    : setTimeout(work, 200);
