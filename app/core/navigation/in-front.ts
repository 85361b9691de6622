import { navigationRef } from './navigation-service';
import type { RouteName } from './route-params';

const front = () =>
  navigationRef.isReady()
    ? (navigationRef.getCurrentRoute() as { name: RouteName; key: string; params?: object } | undefined)
    : undefined;

/**
 * Whether the user is looking at one of these screens. An answer that comes later must not move somebody who has left.
 */
export const isInFront = (...names: RouteName[]) => names.includes(front()?.name as RouteName);

/**
 * The texts and numbers by which a route names what it shows. A link brings them as texts, in an order of its own. Whoever
 * taps a button can hand over more, such as the whole record, and is at the same page.
 */
const namedBy = (params: object = {}) =>
  Object.entries(params)
    .filter(([, value]) => typeof value === 'string' || typeof value === 'number')
    .map(([name, value]) => `${name}: ${value}`)
    .sort();

/**
 * Remembers the screen in front, which has just asked for something. The function that it returns says, when the answer
 * is there, whether the user is still looking at that screen: `if (isStillThere()) navigateBack()`. A link can have
 * brought something else to the same screen, which is then no longer the one that asked.
 */
export function screenInFront() {
  const place = () => {
    const { key, params } = front() ?? {};
    return key && JSON.stringify([key, namedBy(params)]);
  };
  const asked = place();
  return () => asked !== undefined && place() === asked;
}
