import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import type { Reducer } from '#/core/base/reducer';
import type { SliceKey } from '#/core/base/slices';
import { onRefusedToken } from '#/core/http/clients';
import { endRefusedSession } from '#/core/session/sign-out';
import { firstWatchers } from './first-watchers';
import { laterScript, tapScript } from './late-scripts';
import { emptiedWithUser, tellWhenUserLeaves } from './leaving';
import { staticReducer, type ReducerTable } from './reducers';
import { runLateWatchers, runWatchers, type Watcher } from './run-watchers';
import { createPersistor, withSnapshot } from './snapshot';

/** The update function of the launch slices and of the slices added since. */
export const createReducer = (added: ReducerTable = {}) =>
  withSnapshot(
    combineReducers(emptiedWithUser({ ...staticReducer, ...added } as ReducerTable)) as Reducer<object>,
  );

/** A store with its workflows: those that run from the start, and those whose scripts have yet to come. */
export function createStore(watchers: Watcher[], ...late: Promise<Watcher[]>[]) {
  const sagas = createSagaMiddleware();
  const asyncReducers: ReducerTable = {};
  const base = legacy_createStore(createReducer(), applyMiddleware(tellWhenUserLeaves, sagas));
  const persistor = createPersistor(base);
  onRefusedToken(() => void endRefusedSession(base));

  /** Adds a slice for the rest of the run. The first update function of a key stays. */
  function injectReducer<State>(key: SliceKey, reducer: Reducer<State>) {
    if (Object.hasOwn(staticReducer, key) || Object.hasOwn(asyncReducers, key)) return;
    asyncReducers[key] = reducer as unknown as Reducer<never>;
    base.replaceReducer(createReducer(asyncReducers));
  }

  sagas.run(runWatchers, watchers);
  for (const script of late) sagas.run(runLateWatchers, base, script);
  return { store: Object.assign(base, { asyncReducers, injectReducer }), persistor };
}

export type AppStore = ReturnType<typeof createStore>['store'];

export const { store, persistor } = createStore(firstWatchers, tapScript.watchers, laterScript.watchers);
