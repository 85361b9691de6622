import { lazy, type ComponentType } from 'react';
import { startLaterWatchers } from '#/core/store/store';
import { onConnection } from '#/platform/network';

type LaterScreens = typeof import('./later-screens');

/** Completes after a moment with a connection. */
const connection = () =>
  new Promise<void>((resolve) => {
    const stop = onConnection((connected) => {
      if (connected) setTimeout(() => resolve(stop()), 1000);
    });
  });

/** A browser fetches them, and may be offline just then: the screen comes when the connection does. */
async function load(tries = 3): Promise<LaterScreens> {
  try {
    const screens = await import('./later-screens');
    startLaterWatchers();
    return screens;
  } catch (error) {
    if (tries === 1) throw error;
    await connection();
    return load(tries - 1);
  }
}

/** A screen that is loaded when it is first drawn: `later((screens) => screens.SignUpScreen)`. */
export const later = <Props>(pick: (screens: LaterScreens) => ComponentType<Props>) =>
  lazy(async () => ({ default: pick(await load()) }));

/** Loads the later screens while the user looks at the first one. */
export function loadLaterScreens(delay: number) {
  const timer = setTimeout(() => void load().catch(() => undefined), delay);
  return () => clearTimeout(timer);
}
