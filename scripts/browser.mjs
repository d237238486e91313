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

/** A test's page lives for seconds, so what a browser invests in a longer life never pays. */
export const THRIFTY = [
  // One process for a page, its frames and the page after it: the sights find their scripts compiled.
  '--disable-site-isolation-trials',
  // Without a graphics card, Chromium would emulate one.
  '--disable-gpu',
  '--js-flags=--no-opt --no-maglev --no-flush-bytecode --min-semi-space-size=32',
];
