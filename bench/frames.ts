import { type Browser, devices, type Locator, type Page } from '@playwright/test';
import { inApp, open } from '../e2e/app';
import { logIn } from '../e2e/login';

interface TraceEvent {
  name: string;
  ph: string;
  ts: number;
  dur?: number;
  /** Of the processor, without what other programs took in between. */
  tdur?: number;
  pid: number;
  tid: number;
}

/** What the browser calls the running of our code. */
const SCRIPTS = new Set([
  'FunctionCall',
  'TimerFire',
  'FireAnimationFrame',
  'EventDispatch',
  'RunMicrotasks',
]);

/** Milliseconds of script in each frame. What runs inside of something counted already counts once. */
function scriptsByFrame(events: TraceEvent[]): number[] {
  const begins = events.filter(({ name }) => name === 'BeginMainThreadFrame');
  const isOn = (thread: TraceEvent) => (event: TraceEvent) =>
    event.pid === thread.pid && event.tid === thread.tid;
  // Pages inside of ours have frames of their own, but fewer.
  const threads = [...new Map(begins.map((event) => [`${event.pid} ${event.tid}`, event])).values()];
  const frames = threads.map((thread) => begins.filter(isOn(thread)));
  const own = frames.reduce((most, some) => (some.length > most.length ? some : most));
  const isOurs = isOn(own[0]);
  const starts = own.map(({ ts }) => ts);
  const sums = starts.map(() => 0);
  const calls = events
    .filter((event) => isOurs(event) && event.ph === 'X' && SCRIPTS.has(event.name) && event.ts >= starts[0])
    .toSorted((one, other) => one.ts - other.ts);
  let end = 0;
  let frame = 0;
  for (const { ts, dur = 0, tdur = dur } of calls) {
    if (ts < end) continue;
    end = ts + dur;
    while (starts[frame + 1] <= ts) frame++;
    sums[frame] += tdur / 1_000;
  }
  return sums.slice(1, -1);
}

/** Slows the processor down while something moves, and prints how long scripts took in its frames. */
export async function timeMove(name: string, page: Page, move: () => Promise<unknown>): Promise<void> {
  const browser = page.context().browser()!;
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await browser.startTracing(page, {
    categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline.frame'],
  });
  await move();
  const trace = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] };
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const times = scriptsByFrame(trace.traceEvents).toSorted((one, other) => one - other);
  const at = (part: number) => times[Math.floor((times.length - 1) * part)].toFixed(1).padStart(8);
  console.log(`${name.padEnd(40)}${at(0.5)}${at(0.95)}${at(1)}   (${times.length} frames)`);
}

interface Move {
  open: (page: Page) => Promise<unknown>;
  /** What the finger touches, and how far above it; without a way it only taps. */
  on?: (page: Page) => Locator;
  above?: number;
  way?: { x?: number; y?: number };
  /** What moves without a finger. */
  start?: (page: Page) => Promise<unknown>;
}

const kit = (name: string) => (page: Page) => page.goto(`/?kit=${name}`);
const button = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true });

const MOVES: Record<string, Move> = {
  'A slide is dragged to the next one': {
    open: kit('sliders'),
    on: (page) => page.getByText('Slide 1', { exact: true }),
    way: { x: -250 },
  },
  'A form turns to its next step': {
    open: async (page) => {
      await kit('sliders')(page);
      await page.getByLabel('Name').fill('Anna');
    },
    on: button('Next'),
  },
  'A ring fills': { open: kit('sliders'), on: button('More') },
  'A row is slid aside': { open: kit('blocks'), on: button('First row'), way: { x: -80 } },
  'A sheet follows the finger': {
    open: async (page) => {
      await kit('sheets')(page);
      await button('Question')(page).click();
    },
    on: (page) => page.getByRole('heading', { name: 'Delete the card?' }),
    above: 20,
    way: { y: 110 },
  },
  'The balance counts up': {
    open: async (page) => {
      await logIn(page);
      // Past what the operator has to say, and past the walkthrough, which comes a second later.
      await page.waitForTimeout(1_500);
      await open(page, 'MemberHome');
      await page.waitForTimeout(1_500);
      await page.keyboard.press('Escape');
    },
    start: (page) =>
      inApp(page, ({ screenProps }) =>
        screenProps().setState({ availableResources: { loading: false, resources: { PLN: '98765.43' } } }),
      ),
  },
};

/**
 * How long our scripts take in each frame while something moves, with the processor slowed 4 times. The finger's
 * moves, one in 10 ms, are sent past the test runner: its own ones run scripts in the page.
 */
export async function timeFrames(browser: Browser, baseURL: string): Promise<void> {
  console.log(
    '\nScripts in a frame while something moves (4 times slower), in ms: median, 95 of 100, longest',
  );
  for (const [name, { open, on, above = 0, way, start }] of Object.entries(MOVES)) {
    const page = await browser.newPage({ ...devices['Pixel 7'], locale: 'en-GB', baseURL });
    await open(page);
    await page.waitForTimeout(1_500);
    await on?.(page).scrollIntoViewIfNeeded();
    const box = (await on?.(page).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    const x = box.x + box.width / 2;
    const y = above ? box.y - above : box.y + box.height / 2;

    const session = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part = 0) =>
      session.send('Input.dispatchTouchEvent', {
        type,
        touchPoints:
          type === 'touchEnd' ? [] : [{ x: x + (way?.x ?? 0) * part, y: y + (way?.y ?? 0) * part }],
      });
    await timeMove(name, page, async () => {
      if (on) {
        await touch('touchStart');
        for (let part = 0.025; way && part <= 1; part += 0.025) {
          await touch('touchMove', part);
          await page.waitForTimeout(10);
        }
        await touch('touchEnd');
      }
      await start?.(page);
      await page.waitForTimeout(1_500);
    });
    await page.close();
  }
}
