import type { Store } from 'redux';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { marketSelector } from '#/core/preference/preference-selectors';
import { selectOnBoarding } from '#/core/session/root-selectors';
import { homeRootSelector } from './home-selectors';
import { HomeActions } from './home-slice';

type Used = 'getState' | 'dispatch' | 'subscribe';

const isOnBoarded = selectOnBoarding();
let underWay: { market?: string } | null = null;

/** How many milliseconds home may wait for its products. A near server takes less, and nobody notices so few. */
const longestWait = 60;

/**
 * Asks for the feed before the first screen is drawn; only the first run opens with another one. Drawing it once
 * with its first products is quicker than drawing it twice, so this completes when they are there, or at once where
 * the network is slower than that.
 */
export function startHomeEarly({ getState, dispatch, subscribe }: Pick<Store<object, AnyAction>, Used>) {
  if (!isOnBoarded(getState() as StoreState)) return;
  underWay = { market: marketSelector(getState() as StoreState) };
  dispatch(HomeActions.homeScreenStartup());
  return new Promise<void>((drawHome) => {
    const end = () => {
      clearTimeout(timer);
      stopListening();
      drawHome();
    };
    const timer = setTimeout(end, longestWait);
    const stopListening = subscribe(() => {
      const { featuredData, categoriesData } = homeRootSelector(getState() as StoreState);
      if (featuredData.length > 0 && categoriesData) end();
    });
  });
}

/** The feed that was asked for before home opened, by its country. It is handed over once. */
export function takeEarlyStart() {
  const taken = underWay;
  underWay = null;
  return taken;
}
