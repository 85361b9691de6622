import { StackActions, type NavigationState } from '@react-navigation/native';
import { screenInFront } from './in-front';
import { navigateBack, navigateBackTo, navigateToPreviousStack, navigationRef } from './navigation-service';
import type { RouteName } from './route-params';

/** Where something has just been sent from. The user can open another page above it before the answer comes. */
export interface SendingPlace {
  key: string | undefined;
  /** Whether the user is still looking at it. */
  isInFront: () => boolean;
  /** Whether it is open, in front or under another page. */
  isOpen: () => boolean;
  /**
   * Closes it once everything has arrived, also where it lies under another page by now: left open, it would look as if
   * nothing had been sent. `base` names the screen to which that leads, where others lie between. It can stand in a stack of
   * its own.
   */
  close: (base?: RouteName) => void;
}

const root = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

const frontKey = () =>
  navigationRef.isReady()
    ? (navigationRef.getCurrentRoute() as { key?: string } | undefined)?.key
    : undefined;

/** The navigator that holds this route. */
function holderOf(key: string | undefined, state: NavigationState | undefined): NavigationState | undefined {
  if (state?.routes.some((route) => route.key === key)) return state;
  const inner = state?.routes.map((route) => holderOf(key, route.state as NavigationState | undefined));
  return inner?.find(Boolean);
}

/** Whether a screen of this name is open in a route. */
const holds = (route: NavigationState['routes'][number], name: RouteName): boolean =>
  route.name === name ||
  Boolean((route.state as NavigationState | undefined)?.routes.some((inner) => holds(inner, name)));

/** Whether a route lies under another page. In front, a link can have brought something else to it since. */
const isBelow = (key: string | undefined) => holderOf(key, root()) !== undefined && frontKey() !== key;

/** Closes a route under another page, which stays. */
function closeBelow(key: string | undefined, base?: RouteName) {
  const stack = holderOf(key, root());
  const at = stack?.routes.findIndex((route) => route.key === key) ?? -1;
  if (!stack || at < 1) return;
  const below = stack.routes.slice(0, at);
  const floor = base ? below.findLastIndex((route) => holds(route, base)) : at - 1;
  navigationRef.dispatch({ ...StackActions.pop(at - floor), source: key, target: stack.key });
}

const placeOf = (
  key: string | undefined,
  isInFront: () => boolean,
  leave: (base?: RouteName) => void,
): SendingPlace => ({
  key,
  isInFront,
  isOpen: () => isInFront() || isBelow(key),
  close(base) {
    if (isInFront()) leave(base);
    else if (isBelow(key)) closeBelow(key, base);
  },
});

/** The screen in front, which has just sent something. */
export function sendingScreen() {
  return placeOf(frontKey(), screenInFront(), (base) => (base ? navigateBackTo(base) : navigateBack()));
}

/** The same for a flow of several steps, which has a stack of its own. */
export function sendingFlow() {
  const front = () => {
    const state = root();
    return state?.routes[state.index].key;
  };
  const key = front();
  return placeOf(key, () => key !== undefined && front() === key, navigateToPreviousStack);
}
