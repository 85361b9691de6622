import Module from 'node:module';
import { afterEach } from 'vitest';
import { cleanup } from '@testing-library/react';
import { installExpoGlobalPolyfill } from 'expo-modules-core/src/polyfill/dangerous-internal';

installExpoGlobalPolyfill();

// A package's own require('react-native') goes past Vite's alias.
const loader = Module as unknown as { _resolveFilename: (id: string, ...rest: unknown[]) => string };
const resolve = loader._resolveFilename;
loader._resolveFilename = (id, ...rest) => resolve(id === 'react-native' ? 'react-native-web' : id, ...rest);

// jsdom lays nothing out, so there is nothing to observe.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// It has no fonts either. Icons would go on looking for theirs after the tests have ended.
if (globalThis.document) Object.assign(document, { fonts: { load: () => Promise.resolve([{}]) } });

afterEach(cleanup);
