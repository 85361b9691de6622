import { useState } from 'react';
import type { Reducer } from '#/core/base/reducer';
import { startLaterWatchers, store } from './store';

/** Adds a slice that a screen needs, before the screen's first frame, and its workflows with it. */
export function useSlice<State>(key: string, reducer: Reducer<State>) {
  useState(() => {
    startLaterWatchers();
    store.injectReducer(key, reducer);
  });
}
