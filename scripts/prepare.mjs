import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';

/** Runs a command in the foreground and ends this script with it when it fails. */
export function run(command, args, environment = {}, folder = undefined) {
  const options = { stdio: 'inherit', env: { ...process.env, ...environment }, cwd: folder };
  // On Windows, npm and npx are scripts of the shell. Node warns of arguments that stand apart from such a command.
  const { status } =
    process.platform === 'win32'
      ? spawnSync([command, ...args].join(' '), { ...options, shell: true })
      : spawnSync(command, args, options);
  if (status !== 0) process.exit(status ?? 1);
}

/**
 * For every call of Expo's tools. Without the first two, they ask Expo's servers something at each start. They would
 * read `.env` too late for `app.config.ts`, and refuse a setting called ENV, so `expo.mjs` reads that file. And they
 * would ask whether changes that aren't committed may get lost, though they only replace what Git ignores.
 */
export const quietExpo = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DOTENV: '1',
  EXPO_NO_GIT_STATUS: '1',
};

/**
 * No setting at all, for tests: they sign up, buy and sell, and may only know the local marketplace, whatever `.env` or the
 * shell say.
 */
export function noSettings() {
  const explained = readFileSync(new URL('../.env.example', import.meta.url), 'utf8');
  const names = explained.match(/^\w+(?==)/gm);
  return Object.fromEntries(names.map((name) => [name, '']));
}

/**
 * Installs the packages where they are missing or older than the lock file. The phone projects build some of them from
 * changed sources (`native/packages.ts`), which a new installation puts back: where there are such projects, they are made
 * anew.
 */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  const firstMinor = { 20: 19, 22: 13 };
  if (major < 20 || major === 21 || minor < firstMinor[major]) {
    console.error(`Varko needs Node.js 20.19, 22.13 or newer; this is ${process.versions.node}.`);
    process.exit(1);
  }
  const installed = 'node_modules/.package-lock.json';
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs) return;
  // Where NODE_ENV is "production", npm would leave out half of them.
  run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error']);
  if (existsSync('android') || existsSync('ios')) run('npm', ['run', '--silent', 'build:native']);
}

const quietly = (command, ...args) => {
  try {
    return execFileSync(command, args, { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
  } catch {
    return '';
  }
};

/** The browser for the journeys: that of the setting, Playwright's own, or one on the path. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  // Not at the top: this file also installs the packages.
  const own = createRequire(import.meta.url)('@playwright/test').chromium.executablePath();
  if (existsSync(own)) return own;
  const onPath = ['chromium', 'chromium-browser', 'google-chrome'].map((name) => quietly('which', name));
  // Ubuntu's `chromium-browser` is a script that only names another package.
  return onPath.find((browser) => browser && quietly(browser, '--version'));
}

/** Finds it, and installs one where there is none: Debian's, if this user may, or the one that Playwright downloads. */
export function prepareChromium() {
  const found = findChromium();
  if (found) return found;
  const mayInstall = process.getuid?.() === 0 && quietly('which', 'apt-get');
  if (mayInstall) {
    console.log('Installing Chromium for the journeys');
    quietly('apt-get', 'update', '-qq');
    quietly('apt-get', 'install', '-y', '-qq', 'chromium');
  }
  if (!findChromium())
    run('npx', ['playwright', 'install', ...(mayInstall ? ['--with-deps'] : []), 'chromium']);
  return findChromium();
}
