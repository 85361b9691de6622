import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { fork } from 'typed-redux-saga';
import type { Reducer } from '#/core/base/reducer';
import type { Workflow } from '#/core/base/workflows';
import { onRefusedToken } from '#/core/http/clients';
import { RootScreenActions } from '#/core/session/root-slice';
import { staticReducer, type ReducerTable } from './reducers';
import { createPersistor, withSnapshot } from './snapshot';
import { firstWatchers, laterWatchers } from './watchers';

/** The update function of the launch slices and of the slices added since. */
export const createReducer = (added: ReducerTable = {}) =>
  withSnapshot(combineReducers({ ...staticReducer, ...added }) as Reducer<object>);

function* runAll(watchers: (() => Workflow)[]): Workflow {
  for (const watch of watchers) yield* fork(watch);
}

/** A store of its own for each test; the app has the one below, which leaves the later watchers to its caller. */
export function createStore({ startsLater = false } = {}) {
  const sagas = createSagaMiddleware();
  const asyncReducers: ReducerTable = {};
  const base = legacy_createStore(createReducer(), applyMiddleware(sagas));
  const persistor = createPersistor(base);

  /** Adds a slice for the rest of the run. The first update function of a key stays. */
  function injectReducer<State>(key: string, reducer: Reducer<State>) {
    if (Object.hasOwn(staticReducer, key) || Object.hasOwn(asyncReducers, key)) return;
    asyncReducers[key] = reducer as unknown as Reducer<never>;
    base.replaceReducer(createReducer(asyncReducers));
  }

  sagas.run(runAll, firstWatchers);
  let hasLaterWatchers = false;
  function startLaterWatchers() {
    if (!hasLaterWatchers) sagas.run(runAll, laterWatchers());
    hasLaterWatchers = true;
  }
  if (!startsLater) startLaterWatchers();
  return { store: Object.assign(base, { asyncReducers, injectReducer }), persistor, startLaterWatchers };
}

export const { store, persistor, startLaterWatchers } = createStore({ startsLater: true });
onRefusedToken(() => store.dispatch(RootScreenActions.deactivateSignout()));
