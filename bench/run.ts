// Measures the app against an empty one in the same navigators: npm run bench
import { execFileSync, spawn } from 'node:child_process';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { chromium, devices, type Page } from '@playwright/test';
import { Hono } from 'hono';
import { allSights } from '#/test/sights/all';
import { visit } from '#/test/sights/visit';
import { inApp } from '../e2e/app';
import { openStage } from '../e2e/sights/stage';
import { findBrowser } from '../scripts/browser.mjs';
import { timeFrames } from './frames';
import { timeLongHistory } from './history';

const OUT = 'dist-bench';
const PORTS = { app: 8381, empty: 8382 };
const run = (args: string[], env = {}, cwd = '.') =>
  execFileSync('node', args, { stdio: 'pipe', cwd, env: { ...process.env, CI: '1', ...env } });

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** The scripts that the page itself asks for, compressed. */
function firstLoad(folder: string): number {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => address);
  return scripts.reduce((sum, address) => sum + gzipSync(readFileSync(join(folder, address))).length, 0);
}

function bundleSize(folder: string): number {
  const files = readdirSync(folder, { recursive: true }) as string[];
  const bundle = files.find((file) => /\.(hbc|bundle|js)$/.test(file) && file.includes('android'));
  return bundle ? statSync(join(folder, bundle)).size : Number.NaN;
}

const executablePath = findBrowser();

async function slowPage(run: (page: Page) => Promise<number>): Promise<number> {
  const browser = await chromium.launch({ executablePath });
  const page = await browser.newPage({ ...devices['Pixel 7'], locale: 'en-GB' });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  try {
    return await run(page);
  } finally {
    await browser.close();
  }
}

/** From the address to the first screen that takes a press, the median of five. */
async function startTime(port: number, text: string): Promise<number> {
  const times: number[] = [];
  for (let turn = 0; turn < 5; turn++) {
    times.push(
      await slowPage(async (page) => {
        const start = performance.now();
        await page.goto(`http://localhost:${port}`, { waitUntil: 'commit' });
        await page.getByText(text, { exact: true }).first().waitFor();
        return performance.now() - start;
      }),
    );
  }
  return median(times);
}

/** Leaves the screen in front and opens it again: from the call of `navigate` to the frame in which it stands. */
const timeToDraw = (page: Page): Promise<number> =>
  inApp(page, async ({ navigate, activeRoute, session }) => {
    const frame = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
    const { name, params } = activeRoute();
    const elsewhere = session.isLoggedIn() ? ['MemberHome', 'MemberMenu'] : ['Errors', 'NonMemberPhone'];
    navigate(elsewhere.find((other) => other !== name));
    await frame();
    const start = performance.now();
    navigate(name, params);
    await frame();
    return performance.now() - start;
  });

console.log('Building the empty app and the wallet ...');
const expo = join('node_modules', 'expo', 'bin', 'cli');
const fromEmpty = (path: string) => join('..', '..', path);
run([fromEmpty(expo), 'export', '-p', 'web', '--output-dir', fromEmpty(`${OUT}/empty`)], {}, 'bench/empty');
run(
  [fromEmpty(expo), 'export', '-p', 'android', '--output-dir', fromEmpty(`${OUT}/empty-android`)],
  {},
  'bench/empty',
);
run(['scripts/exportWeb.mjs', `${OUT}/app`]);
run([expo, 'export', '-p', 'android', '--output-dir', `${OUT}/app-android`]);

const empty = new Hono().use('*', serveStatic({ root: `${OUT}/empty` }));
const emptyServer = serve({ fetch: empty.fetch, port: PORTS.empty });

async function withWallet<Result>(folder: string, use: () => Promise<Result>): Promise<Result> {
  const env = {
    ...process.env,
    ZELVORA_APP: folder,
    ZELVORA_STATE: 'memory',
    ZELVORA_FAULTS: '1',
    PORT: String(PORTS.app),
  };
  const server = spawn('node', ['--import', 'tsx', 'operator/main.ts'], {
    env,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  await new Promise((ready) => server.stdout.once('data', ready));
  try {
    return await use();
  } finally {
    server.kill();
  }
}

async function compare(): Promise<void> {
  const rows: [string, number, number, string][] = [
    ['First-load scripts (gzip)', firstLoad(`${OUT}/app`) / 1024, firstLoad(`${OUT}/empty`) / 1024, 'KB'],
    [
      'First screen can be used (4 times slower)',
      await withWallet(`${OUT}/app`, () => startTime(PORTS.app, 'Choose a country')),
      await startTime(PORTS.empty, 'Hello'),
      'ms',
    ],
    [
      'Android bundle',
      bundleSize(`${OUT}/app-android`) / 1024,
      bundleSize(`${OUT}/empty-android`) / 1024,
      'KB',
    ],
  ];
  emptyServer.close();

  console.log(
    `\n${'Measure'.padEnd(44)}${'wallet'.padStart(12)}${'empty'.padStart(12)}${'ratio'.padStart(8)}`,
  );
  for (const [name, wallet, base, unit] of rows) {
    const figure = (value: number) => `${value.toFixed(0)} ${unit}`.padStart(12);
    console.log(
      `${name.padEnd(44)}${figure(wallet)}${figure(base)}${(wallet / base).toFixed(2).padStart(8)}`,
    );
  }
}

async function timeSights(): Promise<void> {
  run(['scripts/exportWeb.mjs', `${OUT}/kit`], { EXPO_PUBLIC_KIT: '1' });
  await withWallet(`${OUT}/kit`, async () => {
    const browser = await chromium.launch({ executablePath });
    const baseURL = `http://localhost:${PORTS.app}`;
    const stage = await openStage(browser, baseURL);
    const times: [title: string, ms: number][] = [];
    for (const sight of allSights) {
      // After the visit its script is there.
      const [fault] = await visit(stage, sight);
      if (fault) console.log(`${sight.title} is not timed: ${fault}`);
      else times.push([sight.title, await timeToDraw(stage.page)]);
    }
    await stage.close();
    times.sort(([, one], [, other]) => other - one);
    await timeFrames(browser, baseURL);
    await timeLongHistory(browser, baseURL);
    await browser.close();
    console.log(
      `\nFrom a press to the drawn screen, ${times.length} sights, median ${median(times.map(([, ms]) => ms)).toFixed(0)} ms:`,
    );
    for (const [name, ms] of times) console.log(`${name.padEnd(60)}${ms.toFixed(0).padStart(9)} ms`);
  });
}

void compare().then(timeSights);
