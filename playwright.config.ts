import { defineConfig, devices } from '@playwright/test';
import { availableParallelism } from 'node:os';
import { findChromium } from './scripts/find_chromium.ts';

export default defineConfig({
  testDir: 'journeys',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // By default, Playwright also counts the cores that this process may not use.
  workers: Math.max(1, Math.floor(availableParallelism() / 2)),
  // The time limits only end tests that hang, so they are long enough for slow machines.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  // A browser can stop responding on a busy machine.
  retries: 1,
  reporter: [['list'], ['json', { outputFile: 'dist/journeys.report.json' }]],
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    actionTimeout: 30_000,
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      // Turn on the cache from which "Back" restores a page, as in customers' browsers. Playwright turns it off.
      ignoreDefaultArgs: ['--disable-back-forward-cache'],
      args: [
        '--disable-background-networking',
        // Simulate a camera with a moving picture, and let all pages use it without a prompt.
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
    },
  },
});
