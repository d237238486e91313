// Puts the sights on sheets to be looked at:
// npm run pictures -- [pattern ...] [--language pl] [--theme light|dark] [--whole]
import { spawn } from 'node:child_process';
import { mkdirSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { type Browser, chromium, type Page } from '@playwright/test';
import { html } from 'hono/html';
import type { AnySight } from '#/test/sights';
import { allSights } from '#/test/sights/all';
import { PHONE, visit } from '#/test/sights/visit';
import { findBrowser, THRIFTY } from '../../scripts/browser.mjs';
import { type BrowserStage, openStage } from './stage';

/**
 * `parseArgs` throws on an unknown option, but takes any text as a theme; `main` refuses a wrong
 * one.
 */
const { positionals: patterns, values: options } = parseArgs({
  allowPositionals: true,
  options: {
    language: { type: 'string', default: 'en' },
    theme: { type: 'string' },
    whole: { type: 'boolean' },
  },
});

const FOLDER = 'pictures';
const PORT = process.env.E2E_PORT ?? '8361';
const ADDRESS = `http://localhost:${PORT}`;
/**
 * How many pages work side by side.
 */
const STAGES = 3;
const COLUMNS = 4;
/**
 * Two rows of four, or a single row when the screens are tall.
 */
const ON_A_SHEET = options.whole ? COLUMNS : 2 * COLUMNS;
/** Of a whole screen: lists may have no end. */
const LONGEST = 2_200;
/**
 * Without `--theme` each name is compared with itself and both stay. An unknown name leaves the
 * list empty.
 */
const THEMES = (['light', 'dark'] as const).filter((theme) => theme === (options.theme ?? theme));

interface Picture {
  title: string;
  isFaulty: boolean;
  png: Buffer;
}

/**
 * Any answer counts, even one with an error status; only a failed request means false.
 */
const isServed = () => fetch(ADDRESS).then(Boolean, () => false);

/** Builds and serves the app as for the journeys, unless it is served already. */
async function serveApp(): Promise<void> {
  if (await isServed()) return console.log(`Taking the app that runs at ${ADDRESS}, as it was built then.`);
  const server = spawn('node', ['scripts/serveForTests.mjs'], {
    env: { ...process.env, PORT },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  // Lets this process end while the server still runs; the exit handler then stops it.
  server.unref();
  process.on('exit', () => server.kill());
  while (!(await isServed())) {
    // A server that has ended will never answer, so without this check the loop would run for
    // ever.
    if (server.exitCode !== null) throw new Error('The app could not be built');
    await pause(200);
  }
}

/** How much of the screen in front has to be scrolled to. */
const hiddenLength = (page: Page) =>
  page.evaluate(() =>
    Array.from(document.querySelectorAll('#root div'))
      .filter((view) => /auto|scroll/.test(getComputedStyle(view).overflowY) && !view.closest('[inert]'))
      .reduce((most, view) => Math.max(most, view.scrollHeight - view.clientHeight), 0),
  );

/**
 * The size is set back first, since `--whole` leaves the page tall after the sight before. Faults
 * don't prevent the pictures: they mark them and make the run end with code 1.
 */
async function photograph(stage: BrowserStage, sight: AnySight): Promise<Picture[]> {
  const { page } = stage;
  await page.setViewportSize(PHONE);
  await page.emulateMedia({ colorScheme: THEMES[0] });
  const faults = await visit(stage, sight, options.language);
  for (const fault of faults) console.log(`${sight.title}: ${fault}`);
  if (faults.length) process.exitCode = 1;
  // Can only be measured after the visit. With 700 pixels hidden the viewport grows by 700, up to
  // `LONGEST`.
  if (options.whole)
    await page.setViewportSize({
      ...PHONE,
      height: Math.min(PHONE.height + (await hiddenLength(page)), LONGEST),
    });

  const pictures: Picture[] = [];
  for (const colorScheme of THEMES) {
    await page.emulateMedia({ colorScheme });
    // `true` accepts marks of waiting that remain, so a sight that shows loading can be
    // photographed too.
    await stage.settle(true);
    // Frames with the operator's pages draw a moment later.
    await pause(150);
    pictures.push({ title: sight.title, isFaulty: faults.length > 0, png: await page.screenshot() });
  }
  return pictures;
}

async function photographAll(browser: Browser, sights: AnySight[]): Promise<Picture[]> {
  const taken: Picture[][] = [];
  // All stages draw from this one iterator, so each sight is taken once, by whichever stage is
  // free. Storing by index keeps the order of the sights.
  const waiting = sights.entries();
  const work = async () => {
    const stage = await openStage(browser, ADDRESS);
    for (const [at, sight] of waiting) taken[at] = await photograph(stage, sight);
    await stage.close();
  };
  // Starts no more stages than there are sights: two sights open two.
  await Promise.all(sights.slice(0, STAGES).map(work));
  return taken.flat();
}

const sheetOf = (pictures: Picture[]) => html`
  <body style="display: inline-grid; grid-template-columns: repeat(${Math.min(COLUMNS, pictures.length)}, ${PHONE.width}px);
    gap: 8px 12px; margin: 0; padding: 8px 12px; background: #8a8f98; font: bold 15px/22px sans-serif">
    ${pictures.map(
      ({ title, isFaulty, png }) => html`
        <div>
          <div style="overflow: hidden; white-space: nowrap; background: ${isFaulty ? 'red' : 'none'}">${title}</div>
          <img src="data:image/png;base64,${png.toString('base64')}">
        </div>`,
    )}
  </body>`;

/**
 * Wrong arguments are refused before the slow start of server and browser.
 */
async function main(): Promise<void> {
  // Patterns are alternatives, whatever their case: `card shop` becomes `/card|shop/i`. Without
  // any the expression is empty and matches every title.
  const wanted = new RegExp(patterns.join('|'), 'i');
  const sights = allSights.filter(({ title }) => wanted.test(title));
  if (!sights.length) throw new Error(`No sight is called ${patterns.join(' or ')}`);
  if (!THEMES.length) throw new Error('The themes are light and dark');
  await serveApp();
  const browser = await chromium.launch({ executablePath: findBrowser(), args: THRIFTY });
  const pictures = await photographAll(browser, sights);

  // The old pictures go only once all new ones are taken, so a run that fails earlier leaves them
  // in place.
  rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER);
  const page = await browser.newPage();
  for (let first = 0; first < pictures.length; first += ON_A_SHEET) {
    const some = pictures.slice(first, first + ON_A_SHEET);
    // Sheets count from one: with eight to a sheet, `first` = 8 gives 8 / 8 + 1 = 2, hence
    // `02.png`.
    const path = resolve(FOLDER, `${String(first / ON_A_SHEET + 1).padStart(2, '0')}.png`);
    await page.setContent(`<!doctype html>${await sheetOf(some)}`);
    await page.locator('body').screenshot({ path });
    // A sight has a picture for each theme, and the set names it once.
    console.log(`${path}  ${[...new Set(some.map(({ title }) => title))].join(' | ')}`);
  }
  await browser.close();
}

void main();
