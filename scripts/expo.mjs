import { existsSync } from 'node:fs';
import { quietExpo, run } from './prepare.mjs';

// What the shell sets wins over the file.
if (existsSync('.env')) process.loadEnvFile();

const exportTo = (folder, ...platforms) => [
  'expo',
  'export',
  ...platforms.flatMap((platform) => ['--platform', platform]),
  '--output-dir',
  folder,
];
const tasks = {
  'build:web': exportTo('dist/web', 'web'),
  // As Gradle and Xcode make the bundles, before their last step: `phones/hermes.spec.ts` tries that one.
  'build:phones': [...exportTo('dist/phones', 'android', 'ios'), '--no-minify', '--no-bytecode'],
  'build:native': ['expo', 'prebuild', '--no-install', '--clean'],
  dev: ['expo', 'start', '--web'],
};
run('npx', tasks[process.argv[2]], quietExpo);
