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

/**
 * Goes to a route: back to it where it is open already, dropping what lies above. Screens and workflows both
 * navigate through this module. Every operation does nothing while no navigator can carry it out.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  const holder = holders[name];
  if (nearest(name)) {
    navigationRef.dispatch(
      stacked.has(name)
        ? StackActions.push(name, params)
        : CommonActions.navigate(name, params, { pop: true }),
    );
  } else if (holder && nearest(holder)) {
    navigationRef.dispatch(
      CommonActions.navigate(holder, { screen: name, params, pop: true }, { pop: true }),
    );
  }
}

export function navigateBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

export const navigateBackTo = (name: RouteName) => (navigate as (name: RouteName) => void)(name);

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
