/*
 * Makes the builds that the measures compare, serves them, and holds the helpers for slowing a
 * page and printing a result. A measure asks for a build by name, then hands a callback to the
 * functions that start a server or a browser; these stop it again when the callback ends or
 * throws. The wallet and the empty app listen on neighbouring ports, so both can be served at
 * once.
 */
import { execFileSync, spawn } from 'node:child_process';
import { join, resolve } from 'node:path';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Browser, chromium, devices, type Page } from '@playwright/test';
import { Hono } from 'hono';
import { findBrowser } from '../scripts/browser.mjs';

const OUT = 'dist-bench';
/** The empty app takes the next one. */
const PORT = 8381;

export const PHONE = { ...devices['Pixel 7'], locale: 'en-GB' };

/**
 * Sorts a copy and takes the upper middle value of an even count: 3 of 1, 2, 3, 4. It never
 * averages, so a caller can look up the very turn that the value came from.
 */
export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

const run = (args: string[], env = {}, cwd = '.') =>
  execFileSync('node', args, { stdio: 'pipe', cwd, env: { ...process.env, CI: '1', ...env } });

/**
 * Both paths are resolved before the command moves to its own cwd, so the empty app's export lands
 * beside the others.
 */
const expo = (folder: string, flags: string[], { cwd = '.', env = {} } = {}) =>
  run([resolve('node_modules/expo/bin/cli'), 'export', '--output-dir', resolve(folder), ...flags], env, cwd);

const BUILDS = {
  app: (folder: string) => run(['scripts/exportWeb.mjs', folder]),
  kit: (folder: string) => run(['scripts/exportWeb.mjs', folder], { EXPO_PUBLIC_KIT: '1' }),
  empty: (folder: string) => expo(folder, ['-p', 'web'], { cwd: 'bench/empty' }),
  'app-android': (folder: string) => expo(folder, ['-p', 'android']),
  'empty-android': (folder: string) => expo(folder, ['-p', 'android'], { cwd: 'bench/empty' }),
  'two-languages-android': (folder: string) =>
    expo(folder, ['-p', 'android'], {
      env: { EXPO_OVERRIDE_METRO_CONFIG: resolve('bench/twoLanguages.js') },
    }),
};

/**
 * Lives as long as the process: a folder left by an earlier run is built again.
 */
const made = new Set<string>();

/** The folder of a build, which is made when a measure first asks for it. */
export function built(name: keyof typeof BUILDS): string {
  const folder = join(OUT, name);
  if (!made.has(name)) BUILDS[name](folder);
  made.add(name);
  return folder;
}

/** Serves a build of the wallet with an operator that forgets everything. */
export async function withWallet(folder: string, use: (address: string) => Promise<void>): Promise<void> {
  const server = spawn('node', ['--import', 'tsx', 'operator/main.ts'], {
    env: {
      ...process.env,
      ZELVORA_APP: folder,
      ZELVORA_STATE: 'memory',
      ZELVORA_FAULTS: '1',
      PORT: `${PORT}`,
    },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  process.once('exit', () => server.kill());
  const ended = new Promise((done) => server.once('exit', done));
  // The operator's first output is the sign that it can be asked.
  await new Promise((ready) => server.stdout.once('data', ready));
  try {
    await use(`http://localhost:${PORT}`);
  } finally {
    server.kill();
    // Waits until the process is gone, so that the port is free for the next measure.
    await ended;
  }
}

export async function withEmptyApp(use: (address: string) => Promise<void>): Promise<void> {
  const app = new Hono().use('*', serveStatic({ root: built('empty') }));
  const server = serve({ fetch: app.fetch, port: PORT + 1 });
  try {
    await use(`http://localhost:${PORT + 1}`);
  } finally {
    server.close();
  }
}

export async function withBrowser<Result>(use: (browser: Browser) => Promise<Result>): Promise<Result> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    return await use(browser);
  } finally {
    await browser.close();
  }
}

/** Makes the page's processor 4 times slower, and lets every answer come late. Gives the way back to full speed. */
export async function slowDown(page: Page, latency = 0): Promise<() => Promise<void>> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  if (latency) {
    // -1 sets no limit on the throughput, so only the delay changes.
    const unlimited = { offline: false, downloadThroughput: -1, uploadThroughput: -1 };
    await session.send('Network.enable');
    await session.send('Network.emulateNetworkConditions', { ...unlimited, latency });
  }
  return async () => {
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await session.detach();
  };
}

/** Prints a measure of the wallet beside that of the empty app. */
export function compare(name: string, wallet: number, empty: number, unit: string): void {
  const figure = (value: number) => `${value.toFixed(0)} ${unit}`.padStart(10);
  console.log(`${name.padEnd(56)}${figure(wallet)}, empty${figure(empty)} = ${(wallet / empty).toFixed(2)}`);
}
