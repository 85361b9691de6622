import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { installPackages, noSettings, prepareChromium, quietExpo, run } from './prepare.mjs';

/**
 * Measures the browser build beside an empty Expo page that the same toolkit built, then the cost of a dispatch.
 * RUNS says how often each start is measured; BUILD names a finished browser build to measure in place of a new one.
 */
const repository = resolve(import.meta.dirname, '..');

/** What a blank app would be: a text, and nothing else. */
function buildBlankPage(folder) {
  const packages = join(repository, 'node_modules');
  mkdirSync(folder);
  symlinkSync(packages, join(folder, 'node_modules'));
  const files = {
    'package.json': '{ "name": "blank", "version": "1.0.0", "main": "index.js" }',
    'app.json': '{ "expo": { "name": "Blank", "slug": "blank", "web": { "output": "single" } } }',
    'index.js': `import { registerRootComponent } from 'expo';
      import { Text } from 'react-native';
      registerRootComponent(() => <Text>Blank</Text>);`,
    'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
      config.watchFolders = [${JSON.stringify(packages)}];
      module.exports = config;`,
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist'], quietExpo, folder);
  return join(folder, 'dist');
}

installPackages();
const build = process.env.BUILD || 'dist/web';
if (!process.env.BUILD) run('npm', ['run', '--silent', 'build:web'], { ...quietExpo, ...noSettings() });
const scratch = mkdtempSync(join(tmpdir(), 'varko-bench-'));
const blank = buildBlankPage(join(scratch, 'blank'));
run('npx', ['tsx', 'scripts/measure-builds.ts', build, blank], { CHROMIUM_PATH: prepareChromium() });
rmSync(scratch, { recursive: true });
run('npx', ['vitest', 'bench', '--run']);
