import {
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { isInFront } from '#/core/navigation/in-front';
import { navigate, navigationRef } from '#/core/navigation/navigation-service';
import { ownPath, schemePrefix, webPrefix } from '#/core/navigation/open-link';
import type { RouteName } from '#/core/navigation/route-params';
import { resolveShortLink } from '#/core/navigation/short-links';
import { addresses } from '#/platform/addresses';
import { afterPicking } from '#/platform/picking';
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
const table = Object.entries(routeTable as Record<string, RouteEntry>);
const tablePaths = Object.fromEntries(table.flatMap(([name, { path }]) => (path ? [[name, path]] : [])));
/** The routes that hold others, with the links of these. */
const holders: Record<string, { screens: Record<string, string> }> = {
  ...Object.fromEntries(table.flatMap(([name, { inside }]) => (inside ? [[name, inside]] : []))),
  MainTab: { screens: tabPaths },
};
const paths: Record<string, string> = Object.assign(
  { ...tablePaths },
  ...Object.values(holders).map(({ screens }) => screens),
);
const config = { initialRouteName: 'MainTab', screens: { ...tablePaths, ...holders } };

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

/** The route in focus within a route, by way of nested navigators. */
function focused(route: Route): Route {
  const { state } = route;
  return state ? focused(state.routes[state.index ?? state.routes.length - 1]) : route;
}

const namesIn = (path: string) =>
  [...path.matchAll(/:(\w+)(\??)/g)].map(([, name, mark]) => ({ name, mark }));

/** Whether a link leads to this very route. Some pages know from the screen before what a link would have to name. */
function isLinked({ name, params }: Route) {
  const given = (params ?? {}) as Record<string, unknown>;
  return (
    Object.hasOwn(paths, name) &&
    namesIn(paths[name]).every((one) => one.mark !== '' || Boolean(given[one.name]))
  );
}

/** The topmost route with a link, and the route that holds it. */
function linked({ routes, index = routes.length - 1, type }: State, holder?: Route): Route[] | undefined {
  // Tabs lie beside each other, and the screens of a stack one above the other.
  const open = type === 'tab' ? [routes[index]] : routes.slice(0, index + 1).reverse();
  for (const route of open) {
    const found = route.state && linked(route.state, route);
    if (found) return found;
    if (isLinked(route)) return holder ? [holder, route] : [route];
  }
  return undefined;
}

/**
 * The address that a browser shows: that of the topmost route with a link, holding only what its path names. Other
 * parameters can be whole records or secrets.
 */
function addressOf(state: State): string {
  const way = linked(state);
  const route = way?.at(-1);
  if (!way || !route) return `${browserPrefix}/home`;
  const given = (route.params ?? {}) as Record<string, unknown>;
  const named = namesIn(paths[route.name]).filter(({ name }) => given[name]);
  const params = Object.fromEntries(named.map(({ name }) => [name, given[name]]));
  const screen = { name: route.name, params };
  const routes = way.length > 1 ? [{ name: way[0].name, state: { routes: [screen] } }] : [screen];
  return browserPrefix + getPathFromState({ routes } as State, config as never);
}

const linkOf = (message: PushMessage | null) => {
  const link = message?.data?.link;
  return typeof link === 'string' && link ? link : null;
};

const answerWithin = 1000;

/** The link that the app was opened with. */
function initialLink(): Promise<string | null> {
  const home = `${schemePrefix}home`;
  return Promise.all([
    takeRestart(),
    addresses.initial().then(resolveShortLink),
    // Asked in any case: the phone hands a push over once.
    pushMessages.initial(),
  ]).then(
    // What a restarted app was opened with is done with. It may even be what made it fail.
    ([isRestart, address, message]) => (isRestart ? home : (linkOf(message) ?? address ?? home)),
    () => null,
  );
}

/**
 * On a slow network, a short link can take long to resolve. Home shows until then, and its page opens above, unless the
 * user has gone elsewhere by then.
 */
async function firstLink(): Promise<string | null> {
  const link = initialLink();
  const late = new Promise<null>((resolve) => setTimeout(() => resolve(null), answerWithin));
  const first = await Promise.race([link, late]);
  if (first === null) void openLate(link);
  return first;
}

async function openLate(link: Promise<string | null>) {
  const address = await link;
  await navigatorReady();
  if (isInFront('HomeStack')) await openRoute(address);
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
  getInitialURL: firstLink,
  // Links that come while the app runs go through `openAddress`, on phones and in browsers alike.
  subscribe: () => () => undefined,
  getStateFromPath: openedState,
  getPathFromState: addressOf,
};

/** Completes once there is a navigator, which a link can be faster than. */
const navigatorReady = () =>
  new Promise<void>((resolve) => {
    if (navigationRef.isReady()) resolve();
    else navigationRef.addListener('ready', () => resolve());
  });

/** Opens the route of one of the app's own links. */
async function openRoute(link: string | null) {
  await navigatorReady();
  await afterPicking();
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

/** Opens a link that arrives while the app runs, or a tapped push. */
export const openAddress = (address: string) => resolveShortLink(address).then(openRoute);
export const openPush = (message: PushMessage) => openRoute(linkOf(message));
