/*
 * Opens the screens of the member area by the names in the app's own navigation tables, and checks
 * that each shows under its name with one header at most. Two further tests look at a screen whose
 * data never arrives and at a change of language and theme. The route names are read from the
 * running app, so a new screen is covered without being added here.
 */
import { expect, type Page, test } from '@playwright/test';
import { allSights } from '#/test/sights/all';
import { expectScreen, inApp, open } from './app';
import { logIn, newAccount } from './login';

/**
 * Each group is a test with a time limit of its own. It takes every fourth route: the second group
 * has those at 1, 5, 9 and so on.
 */
const GROUPS = 4;

/** The names of the member area, with what the tables say of their headers. */
const memberRoutes = (page: Page) =>
  inApp(page, ({ tables }) =>
    Object.entries<any>(tables)
      .filter(([navigator]) => !['SiteSwitch', 'NonMemberPhoneStack', 'MemberTabs'].includes(navigator))
      .flatMap(([, { routes }]) => Object.entries<any>(routes))
      .map(([name, { header = 'standard', child, screen }]) => ({ name, header, child, screen })),
  );

/**
 * A route is in here as soon as one of its sights comes without params.
 */
const OPEN_WITHOUT_PARAMS = new Set<string>(
  allSights.filter(({ params }) => !params).map(({ route }) => route),
);

/**
 * Headings that aren't drawn are left out, as those of screens beneath may still be in the
 * document.
 */
const titles = (page: Page) =>
  page.evaluate(() =>
    Array.from(document.querySelectorAll('h1'))
      .filter((title) => title.checkVisibility())
      .map((title) => title.textContent ?? ''),
  );

for (let group = 0; group < GROUPS; group++) {
  test(`every screen opens from home by its name, with its header (${group + 1} of ${GROUPS})`, async ({
    page,
  }) => {
    test.setTimeout(150_000);
    const failures: string[] = [];
    let present = '';
    page.on('pageerror', (error) => failures.push(`${present}: ${error.message}`));
    page.on('console', (message) => {
      // The second comes from the test's own tools, which can't look into the operator's banners.
      const isExpected = /^(Failed to load resource|Blocked script execution in 'about:srcdoc')/;
      if (message.type() !== 'error' || isExpected.test(message.text())) return;
      failures.push(`${present}: ${message.text().slice(0, 200)}`);
    });
    await logIn(page, await newAccount(page.request));

    const all = await memberRoutes(page);
    // Compares screens and not names: if one name opens a screen without params, other names for
    // that screen count as plain too.
    const plain = new Set(
      all.filter(({ name }) => OPEN_WITHOUT_PARAMS.has(name)).map(({ screen }) => screen),
    );
    // A screen that needs a record can't be drawn without it. These come last, and only their headers count.
    const needsRecord = ({ screen }: { screen?: string }) => Number(Boolean(screen) && !plain.has(screen));
    // The index is that of the full list, taken before sorting, so the groups share out all routes
    // without overlap.
    const routes = all
      .filter((_route, index) => index % GROUPS === group)
      .toSorted((a, b) => needsRecord(a) - needsRecord(b));
    for (const { name, header, child, screen } of routes) {
      present = name;
      // From the first such screen on, nobody listens for errors any more. That is right only
      // because no plain screen follows.
      if (needsRecord({ screen })) page.removeAllListeners('pageerror').removeAllListeners('console');
      // The function runs in the page and can't see this loop's variables, so the name is handed
      // over as an argument.
      const shown = await inApp(
        page,
        ({ navigate, activeRoute }, route) => {
          navigate('MemberHome');
          navigate(route);
          return activeRoute().name;
        },
        name,
      );
      // A route with a child hands over to another route, so its own name isn't expected there.
      if (!child && shown !== name) failures.push(`${name}: shows ${shown}`);
      if (header === 'standard') {
        await expect.poll(() => titles(page), `the header of ${name}`).not.toEqual([]);
      }
      // Long enough for the screen to be fetched and drawn.
      await page.waitForTimeout(60);
      const headers = await titles(page);
      if (headers.length > 1) failures.push(`${name}: has the headers ${headers.join(' and ')}`);
    }
    // Gathered until here, so one run names all the screens that raised an error or showed
    // something else.
    expect(failures).toEqual([]);
  });
}

test('while a screen loads, its title stands there, and the way back leads out', async ({ page }) => {
  await logIn(page, await newAccount(page.request));
  for (const [name, title, params] of [
    ['CreditCard', 'My cards'],
    ['HarvixLoan', 'Loan'],
    ['ProfilePersonalData', 'Personal details'],
    ['GamesAndSoftwareDetail', 'Wyspa Latarników', { productId: 1, screenTitle: 'Wyspa Latarników' }],
  ] as const) {
    await open(page, 'MemberHome');
    // A handler that does nothing leaves the requests open, so the screen goes on loading.
    await page.route('**/api/**', () => {});
    await open(page, name, params);
    await expectScreen(page, name);
    await expect(page.getByRole('heading', { name: title, level: 1 })).toBeVisible();
    await page.getByRole('button', { name: 'Go back' }).click({ timeout: 5_000 });
    await expect(page.getByRole('heading', { name: title, level: 1 })).toHaveCount(0);
    // Lifts the block, or the home screen of the next round would wait for its data as well.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  }
});

test('another language and another look show at once on the screen that is open', async ({ page }) => {
  await logIn(page, await newAccount(page.request));
  await open(page, 'ChatAITariff');
  await open(page, 'ProfileUserLimits');
  const title = page.getByRole('heading', { level: 1 });
  await expect(title).toHaveText('Limit settings');
  await inApp(page, ({ chooseLanguage }) => chooseLanguage('pl'));
  await expect(title).toHaveText('Ustawienia limitów');
  await expect(page.locator('html')).toHaveAttribute('lang', 'pl');
  // The colour under the old look is only remembered for comparison, so the test doesn't depend on
  // the exact shades.
  const light = await title.evaluate((element) => getComputedStyle(element).color);
  await inApp(page, ({ screenProps }) => screenProps().changeTheme('dark'));
  await expect(title).not.toHaveCSS('color', light);
});
