/*
 * Looks for leaks by comparing timers, event listeners and heap size before and after a hundred
 * visits. Time is the page's own clock, installed before login and moved by each visit, so the
 * hour passes in far less real time.
 */
import { test as base, expect } from '@playwright/test';
import { inApp, open, skipTour } from './app';
import { logIn, newAccount } from './login';

const test = base.extend({
  launchOptions: [
    // The browser keeps code that it has optimised on the way, which would look like a leak.
    async ({ launchOptions }, use) =>
      use({
        ...launchOptions,
        args: [...launchOptions.args!, '--js-flags=--no-opt --no-maglev --no-sparkplug'],
      }),
    { scope: 'worker' },
  ],
});
test('an hour with a hundred visits to the home screen leaves nothing behind', async ({ page }) => {
  test.setTimeout(120_000);
  await skipTour(page);
  const devtools = await page.context().newCDPSession(page);
  const left = async () => {
    // One collection can leave objects that only a later one is able to free.
    for (let times = 0; times < 3; times++) await devtools.send('HeapProfiler.collectGarbage');
    const { jsEventListeners } = await devtools.send('Memory.getDOMCounters');
    const { usedSize } = await devtools.send('Runtime.getHeapUsage');
    const timers = await inApp(page, ({ clock }) => clock.running() as number);
    return { timers, jsEventListeners, usedSize };
  };
  // A visit takes 2 × 500 ms plus 35 s, which is 36 s, so a hundred make 3600 s.
  const visit = async () => {
    for (const route of ['MemberMenu', 'MemberHome']) {
      await open(page, route);
      await page.clock.runFor(500);
    }
    await expect(page.getByRole('button', { name: /Na start/ })).toBeVisible();
    // A sign of life, or the session would end.
    await page.keyboard.press('Shift');
    await page.clock.fastForward(35_000);
  };

  await page.clock.install();
  await logIn(page, await newAccount(page.request, { balance: 7000.1 }));
  // Ten visits fill what is loaded or cached once, so that it isn't taken for a leak.
  for (let visits = 0; visits < 10; visits++) await visit();
  const before = await left();
  for (let visits = 0; visits < 100; visits++) await visit();
  const { timers, jsEventListeners } = before;
  await expect.poll(left).toMatchObject({ timers, jsEventListeners });
  const { usedSize } = await left();
  // Unlike the counts, the heap is never quite equal, so 2% is allowed.
  expect(usedSize).toBeLessThan(1.02 * before.usedSize);
});
