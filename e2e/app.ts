import { expect, type Locator, type Page } from '@playwright/test';
import { SEEN_TOURS } from '#/test/sights/visit';

/** For journeys about movement: in the others the system asks for less of it. */
export const IN_MOTION = { contextOptions: { reducedMotion: 'no-preference' } } as const;

/** Runs a function with the insides of the app, which builds for tests hand out. It sees nothing else of the test. */
export const inApp = <Result, Given = undefined>(
  page: Page,
  run: (app: any, given: Given) => Result,
  given?: Given,
): Promise<Awaited<Result>> =>
  page.evaluate(`(${run})(globalThis.__zelvora, ${JSON.stringify(given)})`) as Promise<Awaited<Result>>;

/** Opens a screen by its name in the route tables. */
export const open = (page: Page, name: string, params?: object) =>
  inApp(page, ({ navigate }, route) => navigate(route.name, route.params), { name, params });

/** The name of the screen in front. */
export const shownScreen = (page: Page) => inApp(page, ({ activeRoute }) => activeRoute().name as string);

export const expectScreen = (page: Page, name: string) =>
  expect.poll(() => shownScreen(page), `the way to ${name}`).toBe(name);

/** The user looks at something else, and back. */
export const turnAway = (page: Page, isAway: boolean) =>
  page.evaluate((isHidden) => {
    Object.defineProperty(document, 'hidden', { configurable: true, get: () => isHidden });
    document.dispatchEvent(new Event('visibilitychange'));
  }, isAway);

/** What the app takes the balance for. */
export const balance = (page: Page) =>
  inApp(page, ({ screenProps }) => screenProps().availableResources.resources.PLN as string | undefined);

/** Where a finger meets it. */
export async function middleOf(thing: Locator): Promise<[x: number, y: number]> {
  const { x, y, width, height } = (await thing.boundingBox())!;
  return [x + width / 2, y + height / 2];
}

/** A finger moves sideways. */
export async function swipe(page: Page, { from, to, y }: Record<'from' | 'to' | 'y', number>): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: x ? [{ x, y }] : [] });
  await touch('touchStart', from);
  for (let step = 1; step <= 20; step++) await touch('touchMove', from + ((to - from) * step) / 20);
  await touch('touchEnd');
}

/** The tour of a screen's first visit would lie over what a test wants to press. */
export const skipTour = (page: Page) =>
  page.addInitScript((marks) => void Object.assign(localStorage, marks), SEEN_TOURS);

/** The ticket operator's notice would stand in the place of parking and public transport. */
export const skipTicketNotice = (page: Page) =>
  page.addInitScript(() => localStorage.setItem('@quintaro_mobiletRegulations', 'yes'));
