import { defineConfig } from '@playwright/test';

const port = Number(process.env.JOURNEY_PORT ?? 4100);

/** Journeys act as a user would, in a phone-sized window, against the local marketplace. */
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
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Playwright presses where a button was a moment ago: on a sheet that still slides in, that misses it.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: process.env.CHROMIUM_PATH || undefined },
    trace: 'retain-on-failure',
  },
  webServer: {
    command: 'npm run --silent build:web && npx tsx sandbox/start.ts',
    env: { PORT: String(port) },
    url: `http://localhost:${port}`,
    timeout: 600_000,
    reuseExistingServer: !process.env.CI,
  },
});
