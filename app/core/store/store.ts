import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { fork } from 'typed-redux-saga';
import type { Reducer } from '#/core/base/reducer';
import type { Workflow } from '#/core/base/workflows';
import { onRefusedToken } from '#/core/http/clients';
import { RootScreenActions } from '#/core/session/root-slice';
import { staticReducer, type ReducerTable } from './reducers';
import { createPersistor, withSnapshot } from './snapshot';
import { watchers } from './watchers';

/** The update function of the launch slices and of the slices added since. */
export const createReducer = (added: ReducerTable = {}) =>
  withSnapshot(combineReducers({ ...staticReducer, ...added }) as Reducer<object>);

export function* rootWorkflow(): Workflow {
  for (const watch of watchers) yield* fork(watch);
}

/** A store of its own for each test; the app has the one below. */
export function createStore() {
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

  sagas.run(rootWorkflow);
  return { store: Object.assign(base, { asyncReducers, injectReducer }), persistor };
}

export const { store, persistor } = createStore();
onRefusedToken(() => store.dispatch(RootScreenActions.deactivateSignout()));
