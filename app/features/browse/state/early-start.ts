import type { Store } from 'redux';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { selectOnBoarding } from '#/core/session/root-selectors';
import { HomeActions } from './home-slice';

const isOnBoarded = selectOnBoarding();
let hasBegun = false;

/** Asks for the feed while the first screen is still being drawn. Only the first run opens with another one. */
export function startHomeEarly({
  getState,
  dispatch,
}: Pick<Store<object, AnyAction>, 'getState' | 'dispatch'>) {
  if (!isOnBoarded(getState() as StoreState)) return;
  hasBegun = true;
  dispatch(HomeActions.homeScreenStartup());
}

/** Whether the feed that home is about to ask for is on its way already. True once at most. */
export function takeEarlyStart() {
  const taken = hasBegun;
  hasBegun = false;
  return taken;
}
