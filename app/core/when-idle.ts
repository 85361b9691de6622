/**
 * Does something once nothing else waits to be done or drawn, a tap least of all, or after a second at the latest. Safari
 * has no idle callbacks.
 */
export const whenIdle = (work: () => void) =>
  typeof requestIdleCallback === 'function'
    ? requestIdleCallback(work, { timeout: 1000 })
    : setTimeout(work, 200);
