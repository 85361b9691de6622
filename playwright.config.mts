import { defineConfig } from '@playwright/test';
import { findChromium, noSettings } from './scripts/prepare.mjs';

/** Journeys act as a user would, in a phone-sized window, against a marketplace of their own on a free port. */
export default defineConfig({
  testDir: './journeys',
  fullyParallel: true,
  workers: 4,
  // On a busy machine, a browser can stall for longer than a journey waits. What fails three times is broken.
  retries: process.env.CI ? 2 : 0,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: [['list']],
  use: {
    baseURL: process.env.MARKETPLACE,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Playwright presses where a button was a moment ago: on a sheet that still slides in, that misses it.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: {
      executablePath: findChromium(),
      // In a shell whose locale knows only Latin letters, Chromium saves a file with an Arabic name as "download".
      env: { ...process.env, LC_ALL: 'C.UTF-8' },
    },
    trace: 'retain-on-failure',
  },
  webServer: {
    command: 'npm run --silent build:web && npx tsx sandbox/start.ts',
    env: { ...noSettings(), PORT: '0', HOST: 'localhost' },
    timeout: 600_000,
    // The name of the group becomes that of the variable above.
    wait: { stdout: /open at (?<marketplace>\S+)/ },
  },
});
