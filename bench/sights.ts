import { availableParallelism } from 'node:os';
import type { Browser, Page } from '@playwright/test';
import type { AnySight } from '#/test/sights';
import { allSights } from '#/test/sights/all';
import { visit } from '#/test/sights/visit';
import { inApp } from '../e2e/app';
import { type BrowserStage, openStage } from '../e2e/sights/stage';
import { median, slowDown } from './stand';

const QUICK = 100;
const SLOWEST = 200;
const TURNS = 3;
/** Pages side by side. Each needs cores of its own, or they would slow one another. */
const LANES = Math.ceil(availableParallelism() / 4);

/** Runs in the page: a request that has been answered once is answered from memory while `isAtHand` is set. */
function keepAnswers(): void {
  const kept = new Map<string, { status: number; text: string }>();
  const ask = fetch;
  globalThis.fetch = async (address, init) => {
    const request = `${init?.method} ${address} ${init?.body}`;
    const known = 'isAtHand' in globalThis && kept.get(request);
    if (known) return { status: known.status, text: async () => known.text } as Response;
    const answer = await ask(address, init);
    const keep = (text: string) => kept.set(request, { status: answer.status, text });
    if (answer.headers.get('Content-Type')?.includes('json')) answer.clone().text().then(keep, Boolean);
    return answer;
  };
}

interface Times {
  /** To the first frame of the screen. */
  drawn: number;
  /** To the first frame in which nothing of it loads any more. */
  filled: number;
}

/** Closes the screen in front and opens it anew. A tab's first screen, which never closes, is made anew, too. */
const timeToDraw = (page: Page): Promise<Times> =>
  inApp(page, async ({ navigate, activeRoute, session, closeFront, renewFront }) => {
    const frame = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
    const isLoading = () =>
      Array.from(document.querySelectorAll('[role=progressbar]:not([aria-valuenow]), [aria-busy=true]')).some(
        (one) => one.checkVisibility() && !one.closest('[inert]'),
      );
    Object.assign(globalThis, { isAtHand: true });
    const { name, params, key } = activeRoute();
    const elsewhere = session.isLoggedIn() ? ['MemberHome', 'MemberMenu'] : ['Errors', 'NonMemberPhone'];
    if (!closeFront()) navigate(elsewhere.find((other) => other !== name));
    await new Promise((done) => requestIdleCallback(done, { timeout: 500 }));
    await frame();

    const start = performance.now();
    navigate(name, params);
    if (activeRoute().key === key) renewFront();
    await frame();
    const drawn = performance.now() - start;
    while (isLoading() && performance.now() < start + 1_000) await frame();
    return { drawn, filled: performance.now() - start };
  });

function printShare(name: string, times: number[]): void {
  const quick = (100 * times.filter((ms) => ms < QUICK).length) / times.length;
  console.log(
    `${name}: median ${median(times).toFixed(0)} ms, ${Math.floor(quick)} of 100 under ${QUICK} ms, ` +
      `${times.filter((ms) => ms > SLOWEST).length} over ${SLOWEST} ms, longest ${Math.max(...times).toFixed(0)} ms`,
  );
}

/** The sights by the screen that they end on. */
function byScreen(sights: AnySight[]): AnySight[][] {
  const screens = new Map<string, AnySight[]>();
  for (const sight of sights) {
    const route = sight.leadsTo ?? sight.route;
    screens.set(route, [...(screens.get(route) ?? []), sight]);
  }
  return [...screens.values()];
}

async function timeSight(stage: BrowserStage, sight: AnySight): Promise<Times | undefined> {
  const [fault] = await visit(stage, sight);
  if (fault) return void console.log(`${sight.title} is not timed: ${fault}`);
  const speedUp = await slowDown(stage.page);
  const turns: Times[] = [];
  while (turns.length < TURNS) turns.push(await timeToDraw(stage.page));
  await speedUp();
  const drawn = median(turns.map((turn) => turn.drawn));
  const filled = sight.keepsWaiting ? drawn : median(turns.map((turn) => turn.filled));
  console.log(`${sight.title.padEnd(76)}${drawn.toFixed(0).padStart(6)}${filled.toFixed(0).padStart(6)}`);
  return { drawn, filled };
}

/**
 * From a press to the drawn screen, with its script and its data at hand and the processor slowed 4 times. A screen
 * is timed in one of its sights, where no sheet lies over it, and counts for each of them.
 */
export async function timeSights(browser: Browser, address: string, wanted = /./): Promise<void> {
  const sights = allSights.filter(({ title }) => wanted.test(title));
  const screens = byScreen(sights);
  const rows: Times[] = [];
  const lane = async () => {
    const stage = await openStage(browser, address);
    await stage.page.addInitScript(keepAnswers);
    for (let alike = screens.shift(); alike; alike = screens.shift()) {
      const times = await timeSight(stage, alike.find(({ steps }) => !steps) ?? alike[0]);
      if (times) rows.push(...alike.map(() => times));
    }
    await stage.close();
  };
  console.log('\nFrom a press to the screen (4 times slower), in ms: drawn, filled with its data');
  await Promise.all(Array.from({ length: LANES }, lane));
  console.log(`\n${rows.length} of ${sights.length} sights`);
  printShare(
    'Drawn',
    rows.map(({ drawn }) => drawn),
  );
  printShare(
    'Filled with its data',
    rows.map(({ filled }) => filled),
  );
}
