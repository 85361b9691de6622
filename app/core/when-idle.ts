const knowsIdle = typeof requestIdleCallback === 'function';

/**
 * Does something once nothing else waits to be done or drawn, a tap least of all, or after a second at the latest. Phones
 * pass over the `timeout` of an idle callback, so a timer keeps that promise. Safari has no idle callbacks.
 */
export function whenIdle(work: () => void) {
  let isDone = false;
  const once = () => {
    if (isDone) return;
    isDone = true;
    work();
  };
  setTimeout(once, knowsIdle ? 1000 : 200);
  if (knowsIdle) requestIdleCallback(once);
}
