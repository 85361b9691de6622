import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationState,
} from '@react-navigation/native';
import type { RouteName, Routes } from './route-params';

export const navigationRef = createNavigationContainerRef();

/** Routes that can be open several times, one above the other. Opening one never goes back to an earlier one. */
const stacked = new Set<string>(['ProductDetail', 'ViewAllScreen', 'BrandProducts', 'ProfileScreen']);

/** Routes of the tabs, and the route that holds them: they can be opened from anywhere. */
const holders: Partial<Record<RouteName, RouteName>> = {
  HomeStack: 'MainTab',
  CategoriesStack: 'MainTab',
  Chat: 'MainTab',
  MyAccount: 'MainTab',
};

/** The open navigators, from the one in focus out to the root. */
function focusedNavigators(): NavigationState[] {
  const chain: NavigationState[] = [];
  let state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state?.routeNames) {
    chain.unshift(state);
    state = state.routes[state.index].state as NavigationState | undefined;
  }
  return chain;
}
const nearest = (name: string) => focusedNavigators().find(({ routeNames }) => routeNames.includes(name));

type Params<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

/** Goes back to a route that is open already, and closes what lies above it. Opens it otherwise. */
function goTo(name: RouteName, params?: object) {
  const holder = holders[name];
  if (nearest(name)) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
  else if (holder) goTo(holder, { screen: name, params, pop: true });
}

/** Whether this very page is in front: a second tap on a card must not open its page twice. */
function isInFocus(name: RouteName, params?: object) {
  const route = navigationRef.getCurrentRoute() as { name: string; params?: object } | undefined;
  return (
    route?.name === name && params !== undefined && JSON.stringify(route.params) === JSON.stringify(params)
  );
}

/**
 * Opens a route, or goes back to it if it is open already. Screens and workflows both navigate with this module.
 * Nothing here does anything while no navigator is there that knows the route.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (!stacked.has(name) || !nearest(name)) goTo(name, params);
  else if (!isInFocus(name, params)) navigationRef.dispatch(StackActions.push(name, params));
}

/** Opens a route above the one in front, though the same may be open further down: its screen stays as it is. */
export function navigateAbove<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (nearest(name) && !isInFocus(name, params)) navigationRef.dispatch(StackActions.push(name, params));
}

let lastBack = -Infinity;
/** How long ago a choice, or the answer to one, has closed its page, in milliseconds. */
export const sinceBack = () => Date.now() - lastBack;

export function navigateBack() {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return;
  lastBack = Date.now();
  navigationRef.goBack();
}

/** The stacks that lead to the topmost open route of this name, each with the number of screens that hide the way. */
function wayBackTo(
  name: string,
  stack: NavigationState | undefined,
): { target: string; above: number }[] | undefined {
  if (stack?.type !== 'stack') return undefined;
  for (let above = 0; above <= stack.index; above++) {
    const route = stack.routes[stack.index - above];
    const deeper = wayBackTo(name, route.state as NavigationState | undefined);
    if (deeper || route.name === name) return [{ target: stack.key, above }, ...(deeper ?? [])];
  }
  return undefined;
}

/**
 * Closes whatever lies above an open screen, which can stand in a stack of its own further down: the step of selling
 * below the map, for one. A screen that isn't open yet is opened.
 */
export function navigateBackTo(name: RouteName) {
  const way = navigationRef.isReady() ? wayBackTo(name, navigationRef.getRootState()) : undefined;
  if (!way) return goTo(name);
  lastBack = Date.now();
  // The hidden stacks go first: the user sees a single step back.
  for (const { target, above } of way.reverse()) {
    if (above > 0) navigationRef.dispatch({ ...StackActions.pop(above), target });
  }
}

/** Opens a route in place of the one in front. */
export function navigateReplace<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (nearest(name)) navigationRef.dispatch(StackActions.replace(name, params));
}

/** Goes back to the first screen of the stack in front. */
export function navigateToTheTop() {
  const stack = focusedNavigators().find(({ type }) => type === 'stack');
  // A stack that shows its first screen would pass the action on to its parent, which would then close its own screens.
  if (stack && stack.index > 0) navigationRef.dispatch({ ...StackActions.popToTop(), target: stack.key });
}

/** Closes the nested stack in front, and shows the screen below it. */
export function navigateToPreviousStack() {
  navigateToTheTop();
  navigateBack();
}

/**
 * Leaves nothing but this route in the nearest navigator that knows it. The navigator itself stays the same one: in
 * the place of a new one, a browser would keep the closed screens behind its back button.
 */
export function resetNavigation(name: RouteName, index: number) {
  const navigator = nearest(name);
  if (!navigator) return;
  const emptied = { ...navigator, index, routes: [{ name }] } as NavigationState;
  navigationRef.dispatch({ ...CommonActions.reset(emptied), target: navigator.key });
}
