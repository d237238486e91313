import { defineConfig, devices } from '@playwright/test';
import { findBrowser, THRIFTY } from './scripts/browser.mjs';

const port = Number(process.env.E2E_PORT ?? 8361);
const phone = { ...devices['Pixel 7'], deviceScaleFactor: 1, locale: 'en-GB' };
const DEVELOPMENT = '**/development.test.ts';

/** Whole journeys in a real browser, against the exported app and a stand-in that keeps its state in memory. */
export default defineConfig({
  testDir: 'e2e',
  // Runs side by side would sweep away each other's traces.
  outputDir: `test-results/${port}`,
  fullyParallel: true,
  workers: '75%',
  timeout: 90_000,
  // A journey that passes only at its second run is named as flaky in the report.
  retries: 1,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    baseURL: `http://localhost:${port}`,
    locale: 'en-GB',
    timezoneId: 'Europe/Warsaw',
    // Journeys about movement ask for it.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findBrowser(), args: THRIFTY },
    // Recording every run takes as long as the run: `--trace on` does it where it is wanted.
    screenshot: 'only-on-failure',
  },
  projects: [
    // First, because `npm start` takes its time: it builds each screen when that is first opened.
    {
      name: 'development',
      testMatch: DEVELOPMENT,
      timeout: 300_000,
      expect: { timeout: 90_000 },
      use: phone,
    },
    { name: 'phone', testIgnore: DEVELOPMENT, use: phone },
  ],
  webServer: {
    command: 'node scripts/serveForTests.mjs',
    env: { PORT: String(port) },
    url: `http://localhost:${port}`,
    timeout: 300_000,
    reuseExistingServer: !process.env.CI,
    stdout: 'ignore',
  },
});
