import Module from 'node:module';
import { afterEach } from 'vitest';
import { cleanup, configure, getConfig } from '@testing-library/react';
import { installExpoGlobalPolyfill } from 'expo-modules-core/src/polyfill/dangerous-internal';

installExpoGlobalPolyfill();

// Vite's alias doesn't reach packages that call require('react-native') themselves.
const loader = Module as unknown as { _resolveFilename: (id: string, ...rest: unknown[]) => string };
const resolve = loader._resolveFilename;
loader._resolveFilename = (id, ...rest) => resolve(id === 'react-native' ? 'react-native-web' : id, ...rest);

// Newer Nodes have a storage of their own, which holds nothing, and for which vitest leaves jsdom's out.
const { jsdom } = globalThis as { jsdom?: { window: Window } };
if (jsdom) {
  const { localStorage } = jsdom.window;
  Object.defineProperty(globalThis, 'localStorage', { value: localStorage, configurable: true });
}

// jsdom has no layout, and so no observer of sizes.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// It has no fonts either. Without this, icons would still look for theirs after the tests have ended.
if (globalThis.document) Object.assign(document, { fonts: { load: () => Promise.resolve([{}]) } });

// A button that has just been enabled takes presses once React's effects have run, which on a busy machine can be after a
// test's next line. So whoever has waited for something on the page also waits for the effects.
const { asyncWrapper } = getConfig();
configure({
  asyncUtilTimeout: 10_000,
  asyncWrapper: async (wait) => {
    const result = await asyncWrapper(wait);
    await new Promise(setImmediate);
    return result;
  },
});

afterEach(cleanup);
