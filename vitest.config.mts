import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { transformAsync } from '@babel/core';
import { defineConfig, type Plugin } from 'vitest/config';
import { noSettings } from './scripts/prepare.mjs';

// Packages written for Metro (JSX in .js, CommonJS, Flow) become plain modules through the app's own Babel preset.
const native =
  /node_modules\/(?!react-native-web\/)(@react-native[^/]*|@shopify|@expo|expo[^/]*|react-native[^/]*)\//;
const metroPackages: Plugin = {
  name: 'metro-packages',
  enforce: 'pre',
  async load(id) {
    const filename = id.split('?')[0];
    if (!native.test(filename) || !/\.[jt]sx?$/.test(filename)) return null;
    // Their source maps name files that the packages leave out.
    return (await readFile(filename, 'utf8')).replace(/^\/\/# sourceMappingURL=.*$/m, '');
  },
  async transform(code, id) {
    const filename = id.split('?')[0];
    if (!native.test(filename) || !/\.[jt]sx?$/.test(filename)) return null;
    if (/expo\/src\/(winter|async-require)\//.test(filename)) return 'export {};';
    const out = await transformAsync(code, {
      filename,
      babelrc: false,
      configFile: false,
      sourceMaps: true,
      presets: ['babel-preset-expo'],
      caller: { name: 'metro', platform: 'web', supportsStaticESM: true } as never,
    });
    return out?.code ? { code: out.code, map: out.map } : null;
  },
};

// A shell in which it is "production" would take React's tools for tests away.
process.env.NODE_ENV = 'test';

const ends = ['.tsx', '.ts', '.jsx', '.js'];
export default defineConfig({
  plugins: [metroPackages],
  define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    alias: [
      { find: /^#\//, replacement: fileURLToPath(new URL('./app/', import.meta.url)) },
      { find: /^react-native$/, replacement: 'react-native-web' },
      // Expo's bundler does the same.
      {
        find: '@react-native/assets-registry/registry',
        replacement: 'react-native-web/dist/modules/AssetRegistry',
      },
    ],
    mainFields: ['browser', 'module', 'main'],
    extensions: [...ends.map((end) => '.web' + end), ...ends, '.mjs', '.json'],
  },
  test: {
    environment: 'jsdom',
    env: noSettings(),
    setupFiles: ['./tests/setup.ts'],
    include: ['{app,sandbox,tests}/**/*.test.{ts,tsx}', 'app.config.test.ts'],
    css: false,
    // On a busy machine, the first test of a file may still wait for modules.
    testTimeout: 30_000,
    retry: process.env.CI ? 1 : 0,
    server: { deps: { inline: [native, /react-native-web|@react-navigation/] } },
  },
});
