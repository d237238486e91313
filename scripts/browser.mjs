import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const NAMES = ['chromium-headless-shell', 'chromium', 'google-chrome'];

/** The browser for tests and measurements: the one named by CHROMIUM, else what is installed; nothing without any. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const installed = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  return process.env.CHROMIUM ?? [chromium.executablePath(), ...installed].find((file) => existsSync(file));
}
