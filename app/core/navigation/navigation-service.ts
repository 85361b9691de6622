import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationState,
} from '@react-navigation/native';
import type { RouteName, Routes } from './route-params';

export const navigationRef = createNavigationContainerRef();

/** Routes that can lie on each other: opening one never goes back to an earlier one. */
const stacked = new Set<string>(['ProductDetail', 'ViewAllScreen', 'BrandProducts', 'ProfileScreen']);

/** Navigators whose screens open from anywhere, through the route that holds them. */
const holders: Partial<Record<RouteName, RouteName>> = {
  HomeStack: 'MainTab',
  CategoriesStack: 'MainTab',
  Chat: 'MainTab',
  MyAccount: 'MainTab',
};

/** The navigators from the root to the one in focus. */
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

/** Back to a route where it is open already, dropping what lies above; else to a new one. */
function goTo(name: RouteName, params?: object) {
  const holder = holders[name];
  if (nearest(name)) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
  else if (holder) goTo(holder, { screen: name, params, pop: true });
}

/** A second tap on the same thing reaches the page that the first one has opened. */
function isInFocus(name: RouteName, params?: object) {
  const route = navigationRef.getCurrentRoute() as { name: string; params?: object } | undefined;
  return (
    route?.name === name && params !== undefined && JSON.stringify(route.params) === JSON.stringify(params)
  );
}

/**
 * Opens a route, or goes back to it where it is open already. Screens and workflows both navigate through this
 * module. Every operation does nothing while no navigator can carry it out.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (!stacked.has(name) || !nearest(name)) goTo(name, params);
  else if (!isInFocus(name, params)) navigationRef.dispatch(StackActions.push(name, params));
}

export function navigateBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

export const navigateBackTo = (name: RouteName) => goTo(name);

/** Puts a route in the place of the one in focus. */
export function navigateReplace<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (nearest(name)) navigationRef.dispatch(StackActions.replace(name, params));
}

/** Back to the first screen of the stack in focus. */
export function navigateToTheTop() {
  const stack = focusedNavigators().find(({ type }) => type === 'stack');
  // At its first screen already, the stack would hand the action on, and its parent would lose its screens.
  if (stack && stack.index > 0) navigationRef.dispatch({ ...StackActions.popToTop(), target: stack.key });
}

/** Leaves the nested stack in focus for the screen below it. */
export function navigateToPreviousStack() {
  navigateToTheTop();
  navigateBack();
}

/** Leaves nothing but this route in the nearest navigator that knows it. */
export function resetNavigation(name: RouteName, index: number) {
  const navigator = nearest(name);
  if (navigator) {
    navigationRef.dispatch({ ...CommonActions.reset({ index, routes: [{ name }] }), target: navigator.key });
  }
}
