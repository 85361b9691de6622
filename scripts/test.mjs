import { installPackages, prepareChromium, run } from './prepare.mjs';

installPackages();
// As CI runs them: against a marketplace of their own, and with another try where a busy machine has made a browser stall.
const environment = { CI: 'true', CHROMIUM_PATH: prepareChromium() };
for (const part of ['check', 'test:unit', 'test:journeys', 'test:phones'])
  run('npm', ['run', '--silent', part], environment);
