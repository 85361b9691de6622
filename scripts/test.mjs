import { findChromium, installPackages, run } from './prepare.mjs';

installPackages();
const chromium = { CHROMIUM_PATH: findChromium() };
for (const part of ['check', 'test:unit', 'test:journeys', 'test:phones'])
  run('npm', ['run', '--silent', part], chromium);
