import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { MenuRow } from '#/core/base/constants';
import { navigate } from './navigation-service';

/**
 * Opens a route that a menu names. Menus are tables of texts, so the compiler can't check them; a route that doesn't
 * exist is not opened.
 */
export const openMenuRoute = navigate as (name: string, params?: object) => void;

/** Whether a route can be opened from the calling screen. */
export function useKnownRoutes() {
  const names = new Set<string>();
  let navigation: NavigationProp<ParamListBase> | undefined = useNavigation();
  for (; navigation; navigation = navigation.getParent()) {
    navigation.getState().routeNames.forEach((name) => names.add(name));
  }
  return (name: string) => names.has(name);
}

/**
 * The rows of a menu that lead somewhere. Others are left out: a build can lack a screen, or the address of an outside
 * page.
 */
export function useMenu(rows: MenuRow[]): MenuRow[] {
  const isKnown = useKnownRoutes();
  return rows.filter(({ route, url, publicRoute, publicLink }) => {
    if (route !== undefined) return isKnown(route);
    if (url !== undefined) return url !== '';
    return publicRoute === undefined || Boolean(publicLink) || isKnown(publicRoute);
  });
}
