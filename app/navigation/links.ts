import {
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { navigate } from '#/core/navigation/navigation-service';
import { ownPath, schemePrefix, webPrefix } from '#/core/navigation/open-link';
import type { RouteName } from '#/core/navigation/route-params';
import { resolveShortLink } from '#/core/navigation/short-links';
import { addresses } from '#/platform/addresses';
import { pushMessages } from '#/platform/push-messages';
import { takeRestart } from '#/platform/restart';
import type { PushMessage } from '#/platform/types';
import { routeTable, type RouteEntry } from './route-table';

type State = NavigationState | PartialState<NavigationState>;
type Route = State['routes'][number];

const tabPaths = {
  HomeStack: 'home/:category?/:brands?',
  CategoriesStack: 'categories',
  Chat: 'chat',
  MyAccount: 'myaccount',
};
const tablePaths = Object.entries(routeTable as Record<string, RouteEntry>).flatMap(
  ([name, { path, screen }]) => (path && screen ? [[name, path] as const] : []),
);
const paths: Record<string, string> = { ...tabPaths, ...Object.fromEntries(tablePaths) };
const config = {
  initialRouteName: 'MainTab',
  screens: { ...Object.fromEntries(tablePaths), MainTab: { screens: tabPaths } },
} as const;

const browserPrefix = '/app/varko';
const withoutPrefix = (path: string) =>
  path.startsWith(browserPrefix) ? path.slice(browserPrefix.length) : path;
/**
 * Only the path counts: a query could set any parameter of a screen. The navigator would show a route's own `path`
 * again later, and that one lacks the prefix.
 */
function stateOf(path: string) {
  const state = getStateFromPath(withoutPrefix(path.split(/[?#]/)[0]), config as never);
  const last = state?.routes.at(-1);
  if (last) delete (focused(last) as { path?: string }).path;
  return state;
}

/** The route in focus in the navigator that a route holds. */
const inside = ({ state }: Route): Route | undefined => state?.routes[state.index ?? state.routes.length - 1];

/** The route in focus within a route, by way of nested navigators. */
const focused = (route: Route): Route => {
  const inner = inside(route);
  return inner ? focused(inner) : route;
};

/** The innermost route on that way that has a link. */
const linked = (route: Route): Route | undefined => {
  const inner = inside(route);
  return (inner && linked(inner)) ?? (Object.hasOwn(paths, route.name) ? route : undefined);
};

/**
 * The address that a browser shows: that of the topmost route with a link, holding only what its path names. Other
 * parameters can be whole records or secrets.
 */
function addressOf(state: State): string {
  const route = [...state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1)]
    .reverse()
    .map(linked)
    .find((one) => one !== undefined);
  if (!route) return `${browserPrefix}/home`;
  const given = (route.params ?? {}) as Record<string, unknown>;
  const named = [...paths[route.name].matchAll(/:(\w+)/g)].map(([, name]) => name);
  const params = Object.fromEntries(named.flatMap((name) => (given[name] ? [[name, given[name]]] : [])));
  const screen = { name: route.name, params };
  const routes = Object.hasOwn(tabPaths, route.name)
    ? [{ name: 'MainTab', state: { routes: [screen] } }]
    : [screen];
  return browserPrefix + getPathFromState({ routes } as State, config as never);
}

const linkOf = (message: PushMessage | null) => {
  const link = message?.data?.link;
  return typeof link === 'string' && link ? link : null;
};

const answerWithin = 3000;

/** The link that the app was opened with. A slow answer must not hold the first screen back. */
async function initialLink(): Promise<string | null> {
  const late = new Promise<null>((resolve) => setTimeout(() => resolve(null), answerWithin));
  const home = `${schemePrefix}home`;
  const link = Promise.all([
    takeRestart(),
    addresses.initial().then(resolveShortLink),
    // Asked in any case: the phone hands a push over once.
    pushMessages.initial(),
  ]).then(
    // What a restarted app was opened with is done with. It may even be what made it fail.
    ([isRestart, address, message]) => (isRestart ? home : (linkOf(message) ?? address ?? home)),
    () => null,
  );
  return Promise.race([link, late]);
}

let hasOpened = false;

/**
 * The app opens at home by itself: laying out the whole table of routes to learn this would hold the first screen
 * up. Later on, the way back to home needs its state.
 */
function openedState(path: string) {
  const opensByItself = !hasOpened && /^\/?(home\/?)?$/.test(withoutPrefix(path));
  hasOpened = true;
  return opensByItself ? undefined : stateOf(path);
}

export const linking: LinkingOptions<ParamListBase> = {
  prefixes: [webPrefix, schemePrefix],
  config: config as never,
  getInitialURL: initialLink,
  // Links that come while the app runs go through `listenToLinks`, on phones and in browsers alike.
  subscribe: () => () => undefined,
  getStateFromPath: openedState,
  getPathFromState: addressOf,
};

/** Opens the route of one of the app's own links. */
function openRoute(link: string | null) {
  const path = link === null ? undefined : ownPath(link);
  const route = path === undefined ? undefined : stateOf(path)?.routes.at(-1);
  if (!route) return;
  const nested = route.state?.routes ?? [];
  const last = nested.at(-1);
  // A route inside another navigator can bring the one below it along.
  const params = last
    ? { screen: last.name, params: last.params, pop: true, initial: nested.length === 1 }
    : route.params;
  (navigate as (name: RouteName, params?: object) => void)(route.name as RouteName, params);
}

/** Links and tapped pushes that arrive while the app runs. */
export function listenToLinks() {
  const stops = [
    addresses.onOpened((address) => void resolveShortLink(address).then(openRoute)),
    pushMessages.onOpened((message) => {
      const link = linkOf(message);
      if (link) openRoute(link);
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
