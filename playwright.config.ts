import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, defineConfig, devices } from '@playwright/test';

const folders: string[] = (process.env.PATH ?? '').split(delimiter);
const names = ['chromium-headless-shell', 'chromium', 'google-chrome'];
const executablePath =
  process.env.CHROMIUM ??
  [chromium.executablePath(), ...names.flatMap((name) => folders.map((folder) => join(folder, name)))].find(
    existsSync,
  );

const port = Number(process.env.E2E_PORT ?? 8361);

/** Whole journeys in a real browser, against the exported app and a stand-in that keeps its state in memory. */
export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  timeout: 45_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    baseURL: `http://localhost:${port}`,
    locale: 'en-GB',
    timezoneId: 'Europe/Warsaw',
    launchOptions: { executablePath },
    trace: 'retain-on-failure',
  },
  projects: [{ name: 'phone', use: { ...devices['Pixel 7'], locale: 'en-GB' } }],
  webServer: {
    command: 'node scripts/serveForTests.mjs',
    env: { PORT: String(port) },
    url: `http://localhost:${port}`,
    timeout: 300_000,
    reuseExistingServer: !process.env.CI,
    stdout: 'ignore',
  },
});
