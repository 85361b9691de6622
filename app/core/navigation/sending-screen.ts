import { StackActions, type NavigationState } from '@react-navigation/native';
import { screenInFront } from './in-front';
import { navigateBack, navigateBackTo, navigationRef } from './navigation-service';
import type { RouteName } from './route-params';

/** The innermost navigator that holds this screen. */
function holderOf(key: string, state: NavigationState | undefined): NavigationState | undefined {
  const inner = state?.routes.map((route) => holderOf(key, route.state as NavigationState | undefined));
  return inner?.find(Boolean) ?? (state?.routes.some((route) => route.key === key) ? state : undefined);
}

/**
 * The screen in front, which has just sent something. `close` closes it once that has arrived, also where it lies under
 * another page by now: left open, it would look as if nothing had been sent. `base` names the screen to which that leads,
 * where others lie between.
 */
export function sendingScreen() {
  const isInFront = screenInFront();
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const key = (route as { key: string } | undefined)?.key;

  function closeBelow(base?: RouteName) {
    const stack = key === undefined ? undefined : holderOf(key, navigationRef.getRootState());
    const at = stack?.routes.findIndex((route) => route.key === key) ?? -1;
    if (!stack || at < 1) return;
    const floor = base ? stack.routes.findLastIndex(({ name }) => name === base) : at - 1;
    navigationRef.dispatch({ ...StackActions.pop(at - floor), source: key, target: stack.key });
  }
  return {
    isInFront,
    close(base?: RouteName) {
      if (!isInFront()) closeBelow(base);
      else if (base) navigateBackTo(base);
      else navigateBack();
    },
  };
}
