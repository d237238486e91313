import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { BrowserContextOptions } from '@playwright/test';
import { skipTour } from '../e2e/app';
import { logIn, newAccount } from '../e2e/login';
import { built, compare, median, PHONE, slowDown, withBrowser, withEmptyApp, withWallet } from './stand';

const TURNS = Number(process.env.BENCH_TURNS ?? 9);
const LATENCY = 150;

/** What a user waits for, as a selector and the text in it, and whether they press it then. */
type Step = [selector: string, text: string, press?: 'press'];

const HELLO: Step[] = [['[dir=auto]', 'Hello']];
const COUNTRIES: Step[] = [['[role=heading]', 'Choose a country']];
const key = (text: string): Step => ['[role=button]:not([aria-disabled=true])', text, 'press'];
/** The number stands in its field already, so no time is lost at the keys. */
const TO_THE_HOME: Step[] = [key('LOG IN'), ...[...'1234'].map(key), ['[aria-label^="Balance: "]', '']];

/**
 * Runs in the page, and tells when the last step stood drawn and the page was free for a press. The test runner's
 * own waiting would look only twice a second, and spend the slowed processor's time on it.
 */
function walk(steps: Step[]): void {
  const drawn = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
  const find = (selector: string, text: string) =>
    Array.from(document.querySelectorAll<HTMLElement>(selector)).find(
      (one) => one.textContent.startsWith(text) && !one.closest('[inert]'),
    );
  const go = async () => {
    for (const [selector, text, press] of steps) {
      while (!find(selector, text)) {
        if (performance.now() > 30_000) throw new Error(`Waited in vain for ${selector} ${text}`);
        await new Promise(requestAnimationFrame);
      }
      await new Promise((done) => setTimeout(done));
      if (press) find(selector, text)!.click();
      if (press) await drawn();
    }
    return performance.now();
  };
  Object.assign(globalThis, { walked: go() });
}

interface Start {
  ms: number;
  requests: { name: string; startTime: number; responseEnd: number }[];
}

/** One start in a new browser, with nothing in its cache. */
const start = (address: string, steps: Step[], latency = 0, device: BrowserContextOptions = {}) =>
  withBrowser(async (browser): Promise<Start> => {
    const page = await browser.newPage({ ...PHONE, ...device });
    // The helper that the transpiler puts around functions is missing in the page.
    await page.addInitScript(`globalThis.__name = (value) => value; (${walk})(${JSON.stringify(steps)})`);
    await slowDown(page, latency);
    await page.goto(address, { waitUntil: 'commit' });
    const ms = await page.evaluate<number>('walked');
    return {
      ms,
      requests: await page.evaluate('performance.getEntriesByType("resource").map((one) => one.toJSON())'),
    };
  });

/** The two take turns, so that whatever else the machine does meets both. Gives the wallet's middle start. */
async function race(name: string, wallet: () => Promise<Start>, empty: () => Promise<Start>): Promise<Start> {
  const ours: Start[] = [];
  const theirs: number[] = [];
  for (let turn = 0; turn < TURNS; turn++) {
    ours.push(await wallet());
    theirs.push((await empty()).ms);
  }
  const middle = median(ours.map(({ ms }) => ms));
  compare(name, middle, median(theirs), 'ms');
  return ours.find(({ ms }) => ms === middle)!;
}

/** What a login leaves on the device. */
const knownDevice = (baseURL: string) =>
  withBrowser(async (browser) => {
    const page = await browser.newPage({ ...PHONE, baseURL });
    await skipTour(page);
    await logIn(page, await newAccount(page.request));
    return { storageState: await page.context().storageState() };
  });

function printRequests({ requests }: Start): void {
  for (const { name, startTime, responseEnd } of requests) {
    const path = new URL(name).pathname.replace(/^\/(_expo|assets)\/.*\/|[-.]\w{32}/g, '');
    console.log(`${startTime.toFixed(0).padStart(7)} to${responseEnd.toFixed(0).padStart(6)} ms  ${path}`);
  }
}

/** The scripts that stand in the page or that it names, compressed, in KB. */
function firstLoad(folder: string): number {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = Array.from(
    page.matchAll(/<script(?: src="([^"]+)")?[^>]*>([^]*?)<\/script>/g),
    ([, file, code]) => (file ? readFileSync(join(folder, file)) : code),
  );
  return scripts.reduce((sum, script) => sum + gzipSync(script).length, 0) / 1024;
}

export async function timeStart(): Promise<void> {
  compare('First-load scripts (gzip)', firstLoad(built('app')), firstLoad(built('empty')), 'KB');
  await withWallet(built('app'), (wallet) =>
    withEmptyApp(async (empty) => {
      const first = (name: string, latency: number) =>
        race(
          name,
          () => start(wallet, COUNTRIES, latency),
          () => start(empty, HELLO, latency),
        );
      await first('First screen can be used (4 times slower)', 0);
      await first(`The same with ${LATENCY} ms of latency`, LATENCY);
      const device = await knownDevice(wallet);
      const toTheHome = await race(
        'The same, on through the PIN to a known user’s balance',
        () => start(wallet, TO_THE_HOME, LATENCY, device),
        () => start(empty, HELLO, LATENCY),
      );
      console.log('\nThe requests on that way:');
      printRequests(toTheHome);
    }),
  );
}
