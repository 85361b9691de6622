import { onTestFinished, vi } from 'vitest';
import type { AnyAction, Reducer } from '#/core/base/reducer';
import type { SliceKey } from '#/core/base/slices';
import { storageWrite } from '#/core/base/storage';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { UserProfileRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { countryRecord } from './records';
import { settled, startServer, type Answer } from './server';
import { createStore } from './store';

interface Start {
  /** What the servers answer, by "METHOD path". */
  answers?: Record<string, Answer>;
  /** The slices that the screens would have added. */
  // `any`: each slice has a state of its own.
  slices?: Partial<Record<SliceKey, Reducer<any>>>;
  /** What the device holds from earlier runs. */
  stored?: Record<string, unknown>;
  /** Who is signed in. */
  user?: UserProfileRecord;
  /** The code of the country that the user has chosen. */
  country?: string;
}

/**
 * The app as it runs, without its screens: the real store with every workflow, on an empty device, before servers that
 * answer as the test says. `read` takes a selector; `dispatch` waits until everything has run that can run by itself.
 */
export async function startApp({ answers = {}, slices = {}, stored = {}, user, country }: Start = {}) {
  localStorage.clear();
  onTestFinished(() => {
    vi.unstubAllGlobals();
    localStorage.clear();
  });
  const session = user && { userId: user.id, accessToken: `token of ${user.id}` };
  for (const [key, value] of Object.entries({ ...session, ...stored })) await storageWrite(key, value);

  const server = startServer(answers);
  const { store, persistor } = createStore();
  for (const [key, reducer] of Object.entries(slices)) store.injectReducer(key as SliceKey, reducer);
  await persistor.ready;
  if (country) store.dispatch(PreferenceActions.selectedCountry(countryRecord(country)));
  if (session) store.dispatch(RootScreenActions.signIn(user, session.accessToken));
  return {
    ...server,
    store,
    read: <Value>(selector: (state: never) => Value) => selector(store.getState() as never),
    async dispatch(...actions: AnyAction[]) {
      for (const action of actions) store.dispatch(action);
      await settled();
    },
  };
}
