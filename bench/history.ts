import { type Browser, devices, type Page } from '@playwright/test';
import { expectScreen, open, skipTour } from '../e2e/app';
import { newUser } from '../e2e/login';
import { timeMove } from './frames';

const OPERATIONS = 10_000;
const ROW = 90;
/** In units a second: some 30 rows. */
const SPEED = 3_000;

/** Scrolls the list in front to its end, again and again, until it holds so many rows. */
const pageIn = (page: Page, rows: number) =>
  page.waitForFunction(
    (height) => {
      let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2)!;
      while (list.parentElement && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
      list.scrollTop = list.scrollHeight;
      return list.scrollHeight >= height;
    },
    rows * ROW,
    { timeout: 900_000 },
  );

/** A very long history is paged in and flung: while it loads on, and when all of it is there. */
export async function timeLongHistory(browser: Browser, baseURL: string): Promise<void> {
  const page = await browser.newPage({ ...devices['Pixel 7'], locale: 'en-GB', baseURL });
  const { number, uuid } = await newUser(page.request);
  await page.request.post(`/operator/histories/${uuid}`, { data: { count: OPERATIONS } });
  await skipTour(page);
  await page.goto(`/?demo=sms&phone=48${number}`);
  await expectScreen(page, 'MemberHome');
  await open(page, 'MemberRecent');
  await page.getByText(/^Income/).waitFor();
  await page.waitForTimeout(1_500);

  const session = await page.context().newCDPSession(page);
  const fling = async (name: string, yDistance: number) => {
    const gesture = { x: 200, y: 400, yDistance, speed: SPEED, preventFling: false };
    await timeMove(name, page, () => session.send('Input.synthesizeScrollGesture', gesture));
    console.log(`  rows drawn then: ${await page.locator('[id^=operation-]:visible').count()}`);
  };

  await fling('A history is flung while it loads on', -5 * SPEED);
  await pageIn(page, OPERATIONS);
  await page.waitForTimeout(1_500);
  await fling('A history of 10,000 is flung', 5 * SPEED);
  // A busy machine draws fewer frames, each with more rows. This asks the same of every frame on any machine.
  const step = { type: 'mouseWheel', x: 200, y: 400, deltaX: 0, deltaY: -SPEED / 60 } as const;
  await timeMove('The same, as far a frame as at 60 Hz', page, async () => {
    for (let frame = 0; frame < 300; frame++) await session.send('Input.dispatchMouseEvent', step);
  });
  await page.close();
}
