import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

/** Runs a command in the foreground and ends this script with it when it fails. */
export function run(command, args, environment = {}, folder = undefined) {
  const { status } = spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, ...environment },
    cwd: folder,
    shell: process.platform === 'win32',
  });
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
 * Installs the packages where they are missing or older than the lock file. The phone projects build some of them from
 * changed sources (`native/packages.ts`), which a new installation puts back: where there are such projects, they are made
 * anew.
 */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Varko needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
    process.exit(1);
  }
  const installed = 'node_modules/.package-lock.json';
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs) return;
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  if (existsSync('android') || existsSync('ios')) run('npm', ['run', '--silent', 'build:native']);
}

const answers = (command) => {
  try {
    return execFileSync('which', [command], { encoding: 'utf8' }).trim();
  } catch {
    return '';
  }
};

/**
 * Finds the browser for the journeys: that of the setting, one on the path, or Debian's if this user may install it.
 */
export function findChromium() {
  const find = () =>
    process.env.CHROMIUM_PATH || ['chromium', 'chromium-browser', 'google-chrome'].map(answers).find(Boolean);
  const found = find();
  if (found) return found;
  if (answers('apt-get') && process.getuid?.() === 0) {
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium']);
  }
  const chromium = find();
  if (chromium) return chromium;
  console.error('The browser tests need Chromium: install it, or set CHROMIUM_PATH to it.');
  process.exit(1);
}
