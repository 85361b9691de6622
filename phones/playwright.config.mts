import { defineConfig } from '@playwright/test';
import { noSettings } from '../scripts/prepare.mjs';

/** Journeys on phones made of paper, against a marketplace of their own on a free port. No browser takes part. */
export default defineConfig({
  fullyParallel: true,
  workers: 4,
  // On a busy machine, a phone can stall for longer than a journey waits. What fails three times is broken.
  retries: process.env.CI ? 2 : 0,
  timeout: 120_000,
  reporter: [['list']],
  projects: [{ name: 'android' }, { name: 'ios' }],
  use: { baseURL: process.env.MARKETPLACE },
  webServer: {
    command: 'npm run --silent build:phones && npx tsx sandbox/start.ts',
    cwd: '..',
    env: { ...noSettings(), PORT: '0', HOST: 'localhost' },
    timeout: 600_000,
    // The name of the group becomes that of the variable above.
    wait: { stdout: /open at (?<marketplace>\S+)/ },
  },
});
