import { firstWatchers } from '#/core/store/first-watchers';
import { createStore as createAppStore } from '#/core/store/store';
import { tapWatchers } from '#/core/store/tap-watchers';
import { laterWatchers } from '#/core/store/watchers';

/** A store of its own for each test, with every workflow from the start. */
export const createStore = () => createAppStore([...firstWatchers, ...tapWatchers, ...laterWatchers]);
