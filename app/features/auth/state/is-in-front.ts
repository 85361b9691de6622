import { navigationRef } from '#/core/navigation/navigation-service';
import type { RouteName } from '#/core/navigation/route-params';

/** Whether the user still looks at one of these screens: an answer moves nobody who has left. */
export function isInFront(...names: RouteName[]) {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  return names.includes((route as { name: RouteName } | undefined)?.name as RouteName);
}
