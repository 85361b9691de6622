/// <reference types="vite/types/importMeta.d.ts" />
import { bench, describe } from 'vitest';
import preferenceStateSelector from '#/core/preference/preference-selectors';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import type { Reducer } from '#/core/base/reducer';
import { createStore } from '#/testing/store';

/** Every slice that any screen adds, found by its file, whose path serves as its key here. */
const modules = import.meta.glob<Record<string, unknown>>('#/**/*-slice.ts', { eager: true });
const { store } = createStore();
for (const [file, exports] of Object.entries(modules)) {
  const reducer = Object.entries(exports).find(([name]) => /reducer$/i.test(name))?.[1];
  if (reducer) store.injectReducer(file as never, reducer as Reducer<object>);
}
const selectors = Object.values(
  import.meta.glob<Record<string, unknown>>('#/**/*-selectors.ts', { eager: true }),
).flatMap((exports) =>
  Object.entries(exports).flatMap(([name, selector]) =>
    /StateSelector$|^default$/.test(name) && typeof selector === 'function'
      ? [selector as (state: object) => unknown]
      : [],
  ),
);

describe(`${Object.keys(store.getState()).length} slices, ${selectors.length} structured selectors`, () => {
  let marked = false;
  bench('one dispatch, then every structured selector', () => {
    store.dispatch(RootScreenActions.favoriteListRemove('u', marked ? 'a' : 'b'));
    marked = !marked;
    const state = store.getState();
    for (const select of selectors) select(state);
  });
  bench('one dispatch, then the selectors of root and preference', () => {
    store.dispatch(RootScreenActions.showWalkThrough());
    rootStateSelector(store.getState() as never);
    preferenceStateSelector(store.getState() as never);
  });
});
