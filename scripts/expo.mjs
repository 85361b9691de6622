import { existsSync } from 'node:fs';
import { quietExpo, run } from './prepare.mjs';
import { splitFirstScript } from './split-script.mjs';

// What the shell sets wins over the file.
if (existsSync('.env')) process.loadEnvFile();

const exportTo = (folder, ...platforms) => [
  'expo',
  'export',
  ...platforms.flatMap((platform) => ['--platform', platform]),
  '--output-dir',
  folder,
];
const webBuild = 'dist/web';
const tasks = {
  'build:web': exportTo(webBuild, 'web'),
  'build:phones': exportTo('dist/phones', 'android', 'ios'),
  'build:native': ['expo', 'prebuild', '--no-install', '--clean'],
  dev: ['expo', 'start', '--web'],
};
const task = process.argv[2];
run('npx', tasks[task], quietExpo);
if (task === 'build:web') splitFirstScript(webBuild);
