import type { Browser, Page } from '@playwright/test';
import type { AnySight, Press } from '#/test/sights';
import { allSights } from '#/test/sights/all';
import { visit } from '#/test/sights/visit';
import { inApp } from '../e2e/app';
import { type BrowserStage, openStage } from '../e2e/sights/stage';
import { median, slowDown } from './stand';

const QUICK = 100;
const SLOWEST = 200;
const TURNS = 3;
/** These wait a second before they ask, on purpose, so their data can't be at hand. */
const ASKS_LATER = ['shopping/parcels: tracked', 'mobility/motorways: summary'];

/** Runs in the page: a request that has been answered once is answered from memory while `isAtHand` is set. */
function keepAnswers(): void {
  const kept = new Map<string, { status: number; headers: Headers; bytes: ArrayBuffer }>();
  const ask = fetch;
  globalThis.fetch = async (address, init) => {
    const request = `${init?.method} ${address} ${init?.body}`;
    const known = 'isAtHand' in globalThis && kept.get(request);
    if (known) {
      const { status, headers, bytes } = known;
      const text = async () => new TextDecoder().decode(bytes);
      return { status, ok: status < 300, headers, text, arrayBuffer: async () => bytes } as Response;
    }
    const answer = await ask(address, init);
    const { status, headers } = answer;
    const keep = (bytes: ArrayBuffer) => kept.set(request, { status, headers, bytes });
    if (!/event-stream/.test(`${headers.get('Content-Type')}`))
      answer.clone().arrayBuffer().then(keep, Boolean);
    return answer;
  };
}

type Opened = 'screen' | 'control';

interface Times {
  /** To the first frame of the screen. */
  drawn: number;
  /** To the first frame in which nothing of it loads any more, but for somebody else's page in a frame. */
  filled: number;
}

/** Closes the screen in front, and notes which it was. */
const leaveScreen = (page: Page) =>
  inApp(page, ({ navigate, activeRoute, session, closeFront }) => {
    const left = activeRoute();
    Object.assign(globalThis, { isAtHand: true, left });
    const elsewhere = session.isLoggedIn() ? ['MemberHome', 'MemberMenu'] : ['Errors', 'NonMemberPhone'];
    if (!closeFront()) navigate(elsewhere.find((other) => other !== left.name));
  });

/**
 * Lays a button over the page's corner, which opens that screen anew (also a tab's first one, which never closes) or
 * presses the control that has been found. React and the browser order their work otherwise after a true press.
 */
const layButton = (page: Page, what: Opened) =>
  inApp(
    page,
    async ({ navigate, activeRoute, renewFront }, opens) => {
      const { scheduler, left, control } = globalThis as any;
      // A timer would wait for what the app does in the background after the frame.
      const frame = () =>
        new Promise((done) =>
          requestAnimationFrame(() => scheduler.postTask(done, { priority: 'user-blocking' })),
        );
      const inView = (selector: string) =>
        Array.from(document.querySelectorAll(selector)).some(
          (one) => one.checkVisibility() && !one.closest('[inert]'),
        );
      const isLoading = () =>
        inView('[role=progressbar]:not([aria-valuenow]), [aria-busy=true]') && !inView('iframe[src]');

      const time = async (): Promise<Times> => {
        const start = performance.now();
        if (opens === 'control') control.dispatchEvent(new MouseEvent('click', { bubbles: true }));
        else {
          navigate(left.name, left.params);
          if (activeRoute().key === left.key) renewFront();
        }
        await frame();
        const drawn = performance.now() - start;
        let filled = drawn;
        while (isLoading() && filled < 1_000) {
          await frame();
          filled = performance.now() - start;
        }
        return { drawn, filled };
      };

      const button = document.body.appendChild(document.createElement('div'));
      button.style.cssText = 'position: fixed; top: 0; left: 0; width: 2px; height: 2px; z-index: 1';
      const timed = new Promise((done) => {
        button.onclick = () => done(time().finally(() => button.remove()));
      });
      Object.assign(globalThis, { timed });
      await new Promise((done) => requestIdleCallback(done, { timeout: 500 }));
      await frame();
    },
    what,
  );

async function timeToDraw(page: Page, what: Opened): Promise<Times> {
  const speedUp = await slowDown(page);
  await layButton(page, what);
  const [times] = await Promise.all([page.evaluate<Times>('timed'), page.mouse.click(1, 1)]);
  await speedUp();
  return times;
}

function printShare(name: string, times: number[]): void {
  const quick = (100 * times.filter((ms) => ms < QUICK).length) / times.length;
  console.log(
    `${name}: median ${median(times).toFixed(0)} ms, ${Math.floor(quick)} of 100 under ${QUICK} ms, ` +
      `${times.filter((ms) => ms > SLOWEST).length} over ${SLOWEST} ms, longest ${Math.max(...times).toFixed(0)} ms`,
  );
}

/** The press of a sight that is one press away from its screen: a sheet, mostly, or another tab. */
function onlyPress({ steps = [], leadsTo }: AnySight): Press | undefined {
  const [step] = steps;
  return steps.length === 1 && 'press' in step && !leadsTo ? step : undefined;
}

/** Those that are timed together: a sight of one press alone, others by the screen that they end on. */
function grouped(sights: AnySight[]): AnySight[][] {
  const groups = new Map<string, AnySight[]>();
  for (const sight of sights) {
    const name = onlyPress(sight) ? sight.title : (sight.leadsTo ?? sight.route);
    groups.set(name, [...(groups.get(name) ?? []), sight]);
  }
  return [...groups.values()];
}

/** The test runner finds the control. Its click is held back: it would run its own scripts in the time. */
async function findControl(stage: BrowserStage, press: Press): Promise<boolean> {
  const holding = await stage.page.evaluateHandle(() => {
    const hold = (event: Event) => {
      event.stopPropagation();
      Object.assign(globalThis, { control: event.target });
    };
    const controller = new AbortController();
    addEventListener('click', hold, { capture: true, signal: controller.signal });
    return controller;
  });
  const isFound = await stage.press(press).then(
    () => true,
    () => false,
  );
  await holding.evaluate((controller) => controller.abort());
  return isFound;
}

async function timeSight(stage: BrowserStage, sight: AnySight): Promise<Times | undefined> {
  const [fault] = await visit(stage, sight);
  if (fault) return void console.log(`${sight.title} is not timed: ${fault}`);
  let press = onlyPress(sight);
  const turns: Times[] = [];
  while (turns.length < TURNS) {
    await leaveScreen(stage.page);
    // What the shell has opened doesn't go with the screen.
    if (press) await stage.page.keyboard.press('Escape');
    // The screen below fetches the scripts of those that it leads to.
    await stage.settle(true);
    const screen = await timeToDraw(stage.page, 'screen');
    await stage.settle(true);
    // What can be pressed only once, such as a deletion, counts as its screen.
    if (press && !(await findControl(stage, press))) press = undefined;
    turns.push(press ? await timeToDraw(stage.page, 'control') : screen);
  }
  const drawn = median(turns.map((turn) => turn.drawn));
  const filled =
    sight.keepsWaiting || ASKS_LATER.includes(sight.title) ? drawn : median(turns.map((turn) => turn.filled));
  console.log(`${sight.title.padEnd(76)}${drawn.toFixed(0).padStart(6)}${filled.toFixed(0).padStart(6)}`);
  return { drawn, filled };
}

/**
 * From a press to what it draws, with its script and its data at hand and the processor slowed 4 times. A sight that
 * takes several steps counts as the screen that it ends on.
 */
export async function timeSights(browser: Browser, address: string, wanted = /./): Promise<void> {
  const sights = allSights.filter(({ title }) => wanted.test(title));
  const rows: Times[] = [];
  console.log('\nFrom a press to the screen (4 times slower), in ms: drawn, filled with its data');
  // One after another: a second page that loads beside it doubles a screen's time.
  const stage = await openStage(browser, address);
  await stage.page.addInitScript(keepAnswers);
  for (const alike of grouped(sights)) {
    const times = await timeSight(stage, alike.find(({ steps }) => !steps) ?? alike[0]);
    if (times) rows.push(...alike.map(() => times));
  }
  await stage.close();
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
