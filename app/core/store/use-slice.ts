import { useState, useSyncExternalStore } from 'react';
import type { Reducer } from '#/core/base/reducer';
import { persistor, store } from './store';

/** Adds a slice that a screen needs, before the screen's first frame. */
export function useSlice<State>(key: string, reducer: Reducer<State>) {
  useState(() => store.injectReducer(key, reducer));
}

/** False until the persisted slices are back: nothing that reads them may draw before. */
export const useRestored = () => useSyncExternalStore(persistor.subscribe, persistor.isRestored);
