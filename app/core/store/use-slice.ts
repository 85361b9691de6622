import { useState } from 'react';
import { useStore } from 'react-redux';
import type { Reducer } from '#/core/base/reducer';
import type { SliceKey } from '#/core/base/slices';
import type { AppStore } from './store';

/** Adds a slice that a screen needs, before the screen's first frame. */
export function useSlice<State>(key: SliceKey, reducer: Reducer<State>) {
  const store = useStore() as AppStore;
  useState(() => store.injectReducer(key, reducer));
}
