import { lazy, type ComponentType } from 'react';

type LaterScreens = typeof import('./later-screens');
const load = () => import('./later-screens');

/** A screen that is loaded when it is first drawn: `later((screens) => screens.SignUpScreen)`. */
export const later = <Props>(pick: (screens: LaterScreens) => ComponentType<Props>) =>
  lazy(async () => ({ default: pick(await load()) }));

/** Loads the later screens while the user looks at the first one. */
export function loadLaterScreens(delay: number) {
  const timer = setTimeout(() => void load().catch(() => undefined), delay);
  return () => clearTimeout(timer);
}
