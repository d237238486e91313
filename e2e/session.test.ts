/*
 * Tests how a session begins, lasts and ends, and how the app starts when something is broken. One
 * group makes sure that a user who idles, stays away, is logged out elsewhere or leaves the page
 * has to log in again, and that the next user finds nothing of the last. The other takes away or
 * spoils files, answers, storage and the network, and expects a message or a working screen.
 * Faults are set up through routes, init scripts and a fake clock, which must be in place before
 * the step they are meant to hit.
 */
import { expect, type Page, test } from '@playwright/test';
import spanish from '../src/i18n/dictionaries/es.json';
import { inApp, open, skipTour, turnAway } from './app';
import { enterNumber, expectHome, logIn, newAccount, newNumber, typeCode, typePin } from './login';

const phoneField = (page: Page) => page.getByRole('textbox', { name: 'Enter your phone number' });
const button = (page: Page, name: string) => page.getByRole('button', { name });

test.beforeEach(({ page }) => skipTour(page));

/** All that the page shows, keeps and knows. */
const everything = (page: Page) =>
  inApp(page, ({ screenProps, session }) =>
    JSON.stringify([
      document.body.textContent,
      { ...localStorage },
      screenProps(),
      session.getData(),
      session.getUuid(),
    ]),
  );

test('nothing of a user is left for the next one, not even by an answer that comes late', async ({
  page,
}) => {
  // The names and balances are unusual so that a search through all the page's text cannot find
  // them by chance.
  const first = await newAccount(page.request, { firstName: 'Kunegunda', balance: 777.35 });
  const second = await newAccount(page.request, { firstName: 'Ziemowit', balance: 41.2 });
  await logIn(page, first);
  await expect(page.getByText('777.35').first()).toBeVisible();
  // Taken while the first user is still logged in, as the page should no longer know these values
  // later.
  const known = await inApp(
    page,
    ({ screenProps, session }) => [screenProps().accountNumber, session.getUuid()] as string[],
  );

  // The last answers are under way when the user leaves.
  let release = () => {};
  // The promise runs its function at once, so `release` is the real one before any route can wait
  // for it.
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const late: Promise<void>[] = [];
  for (const path of ['/users/show', '/available-resources/get', '/notifications/check'])
    await page.route(
      `**${path}`,
      async (route) => {
        // The answer is fetched at once, while the first user is logged in, and held back only on
        // its way to the page.
        const response = await route.fetch();
        late.push(released.then(() => route.fulfill({ response })));
      },
      { times: 1 },
    );
  await page.evaluate(() => window.dispatchEvent(new Event('push')));
  // An entry is added after its fetch has ended, so three entries mean that all three answers are
  // really waiting.
  await expect.poll(() => late.length).toBe(3);
  // Going offline brings up "Try again", which leads from the first user's wallet to the login.
  await page.evaluate(() => window.dispatchEvent(new Event('offline')));
  await button(page, 'Try again').click();

  await phoneField(page).fill(second);
  await button(page, 'Log in').click();
  await expect(page.getByText('Enter your PIN')).toBeVisible();
  await typePin(page, '1234');
  await expectHome(page);
  await expect(page.getByText('41.20').first()).toBeVisible();
  // Let go only now, when the second user's balance is on the screen, so that the old answers have
  // something to overwrite.
  release();
  await Promise.all(late);
  // Nothing visible marks an answer that was rightly dropped, so the page gets a moment in which a
  // wrong one could show.
  await page.waitForTimeout(300);

  await expect(page.getByText('41.20').first()).toBeVisible();
  const left = await everything(page);
  expect(left).toContain('Ziemowit');
  // Keeping just the facts that were found makes a failure name what was left behind.
  expect([...known, first, 'Kunegunda', '777.35'].filter((fact) => left.includes(fact))).toEqual([]);
});

test('who idles is warned and logged out, and no road leads back in without a login', async ({ page }) => {
  // The clock has to be in place before the login, or the timers of the session would run in real
  // time.
  await page.clock.install();
  await logIn(page, await newAccount(page.request));
  // At 4:31 there are 29 seconds left of the five minutes, so the warning of the last 30 seconds
  // is up.
  await page.clock.fastForward('04:31');
  await expect(page.getByText("we'll log you out in 30 seconds")).toBeVisible();
  // Any click counts as activity and starts the five minutes again; 4:59 later the user is still
  // in, and two seconds more make 5:01.
  await page.mouse.click(200, 5);
  await page.clock.fastForward('04:59');
  await expectHome(page);
  await page.clock.fastForward('00:02');
  await expect(phoneField(page)).toBeVisible();
  // Each of these screens belongs to a logged-in user, and asking for it must not get past the
  // login.
  for (const road of ['MemberHome', 'AnyTransfer', 'HomeCard']) await open(page, road);
  await expect(phoneField(page)).toBeVisible();
});

test('a short absence changes nothing, a long one ends the session', async ({ page }) => {
  await page.clock.install();
  await logIn(page, await newAccount(page.request));
  await turnAway(page, true);
  // Ten seconds short of five minutes, so the return finds the wallet as it was.
  await page.clock.fastForward('04:50');
  await turnAway(page, false);
  await expectHome(page);
  await turnAway(page, true);
  await page.clock.fastForward('05:01');
  // The wallet stays up while the user is away, even after 5:01; it is the return that ends the
  // session.
  await expectHome(page);
  await turnAway(page, false);
  await expect(phoneField(page)).toBeVisible();
});

test('a login that is over elsewhere is over here, and the app says so', async ({ page }) => {
  const number = await newAccount(page.request);
  await logIn(page, number);
  // Set after the login, so that the refusal meets a session that is already running.
  await page.route('**/notifications/check', (route) =>
    route.fulfill({ status: 401, json: { status: 'error', code: 401, data: null } }),
  );
  // The event makes the app check its notifications, and so meet the 401 without waiting for a
  // timer.
  await page.evaluate(() => window.dispatchEvent(new Event('push')));
  await expect(page.getByRole('alert')).toContainText(/log in again/i);
  await button(page, 'Try again').click();
  await expect(phoneField(page)).toBeVisible();
});

test('damaged settings and odd answers never leave an empty screen', async ({ page }) => {
  const number = await newAccount(page.request);
  // The script runs before the page's own code, so the app reads these values at its very start.
  // Some are broken JSON, such as `{"dark`, and others are sound JSON of the wrong kind, such as
  // `null` or a list.
  await page.addInitScript(() => {
    for (const [key, value] of Object.entries({
      '@quintaro_theme': '{"dark',
      '@quintaro_lang': '{"a":1}',
      '@quintaro_help': '[',
      '@quintaro_campaignsPutAway': '7',
      '@quintaro_tutorialCopilotData': '"',
      '@walletApi_loginMode': 'null',
      '@walletApi_areaCode': '{}',
      '@walletApi_mobilePhone': '[1]',
    }))
      localStorage.setItem(key, value);
  });
  // Only the first answer lacks its data, so "Try again" gets the real countries.
  await page.route('**/service/countries/index', (route) => route.fulfill({ json: { data: null } }), {
    times: 1,
  });
  await page.goto('/');
  await button(page, 'Try again').click();
  await enterNumber(page, number);
  // These answers are spoilt before the PIN is typed, so the home screen has to be built from
  // them. The star after the path lets a query follow.
  for (const [path, body] of [
    ['/available-resources/get', '<html>'],
    ['/notifications/check', 'null'],
    ['/configs/index', '{"data":{}}'],
    ['/campaigns/index', '[]'],
    ['/user-operations/search', '{}'],
  ])
    await page.route(`**${path}*`, (route) => route.fulfill({ body, contentType: 'application/json' }));
  await typePin(page, '1234');
  await expectHome(page);
  await expect(button(page, 'Top up')).toBeVisible();
});

test('texts that got lost on the way are fetched again', async ({ page }) => {
  // Each language loses its file once, so the second attempt succeeds without any press.
  for (const language of ['pl', 'en'])
    await page.route(new RegExp(`/${language}-\\w+\\.js`), (route) => route.abort(), { times: 1 });
  await page.goto('/');
  await expect(page.getByText('Choose a country')).toBeVisible();
});

test('a start fetches the texts of its own language and no others', async ({ browser }) => {
  // The locale belongs to a context, so this test opens its own; the region MX has no texts of its
  // own and falls back to `es`.
  const page = await (await browser.newContext({ locale: 'es-MX' })).newPage();
  const fetched = new Set<string>();
  // The listener is added before the page loads, or the first requests would go unseen.
  page.on('request', (request) => {
    // Picks the language out of a file name: `/es-`, 32 word characters and `.js` give "es", while
    // other addresses give nothing.
    const code = /\/([a-z]{2,4})-\w{32}\.js/.exec(request.url())?.[1];
    if (code) fetched.add(code);
  });
  await page.goto('/');
  await expect(page.getByText(spanish.choose_a_country)).toBeVisible();
  expect([...fetched]).toEqual(['es']);
  // A context made by hand is not closed along with the `page` of the test.
  await page.context().close();
});

test('a help menu that got lost on the way is told of, and the next press opens it', async ({ page }) => {
  let isLost = true;
  // The flag is read at each request, so turning it over later is enough to let the menu through.
  await page.route(/HelpMenu/, (route) => (isLost ? route.abort() : route.continue()));
  await page.goto('/');
  const help = page.getByRole('button', { name: 'Help' });
  await help.click();
  await expect(page.getByText(/Check your internet connection/i)).toBeVisible();
  isLost = false;
  await page.getByRole('button', { name: 'OK' }).click();
  // Closing the message must not open the menu by itself; that takes the next press.
  await expect(page.getByRole('menu')).toBeHidden();
  await help.click();
  await expect(page.getByRole('menuitem').first()).toBeVisible();
});

test('who starts the app without a network is told so', async ({ page }) => {
  // `configurable` is what allows the property to be defined a second time below; without it that
  // call would throw.
  await page.addInitScript(() =>
    Object.defineProperty(Navigator.prototype, 'onLine', { configurable: true, get: () => false }),
  );
  await page.goto('/');
  await expect(page.getByRole('alert')).toContainText('There is no internet connection');
  // Changed in the running page, since a reload would run the init script again and put the app
  // back offline.
  await page.evaluate(() =>
    Object.defineProperty(Navigator.prototype, 'onLine', { configurable: true, get: () => true }),
  );
  await button(page, 'Try again').click();
  // The start may show the choice of a country or the phone number first, and either proves that
  // the app got going.
  await expect(phoneField(page).or(button(page, 'Poland'))).toBeVisible();
});

test('a page that a newer version has replaced is loaded anew when one of its screens is gone', async ({
  page,
}) => {
  await logIn(page, await newAccount(page.request));
  await page.route(/AnyTransferScreen/, (route) => route.fulfill({ status: 404 }));
  await open(page, 'AnyTransfer');
  await button(page, 'Try again').click();
  // The same version is only asked for the screen again.
  await expect(button(page, 'Try again')).toBeVisible();
  await page.route('/', async (route) => {
    // The page's own navigation goes through untouched; only a `fetch` of the start page gets the
    // altered answer.
    if (route.request().resourceType() !== 'fetch') return route.continue();
    const answer = await route.fetch();
    // Another name for the main script is what makes the server's page look newer than the one
    // that is running.
    await route.fulfill({ body: (await answer.text()).replace(/index-\w+/, 'index-newer') });
  });
  await button(page, 'Try again').click();
  // The page was loaded anew, which shows in the login being asked for again.
  await expect(phoneField(page)).toBeVisible();
});

test('who forbids the browser to keep anything can log in', async ({ page }) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      // The error comes from reading `localStorage` itself, as in a browser that blocks storage,
      // so even a test for its presence throws.
      get() {
        throw new DOMException('The operation is insecure.', 'SecurityError');
      },
    }),
  );
  await logIn(page, await newAccount(page.request, { balance: 12.5 }));
  await expect(page.getByText('12.50').first()).toBeVisible();
});

test('a newcomer gets into their own account while another tab is at somebody else', async ({ page }) => {
  // A number without an account takes the newcomer's road: the code, the consent and a PIN of
  // their own.
  const number = newNumber();
  await enterNumber(page, number);
  await typeCode(page, number);
  await page.getByRole('checkbox').first().click();
  await button(page, 'Continue').click();
  await expect(page.getByText('Set your PIN')).toBeVisible();

  // A page of the same context shares the storage, so the other tab's number can overwrite what
  // this tab has kept.
  const other = await page.context().newPage();
  await other.goto('/');
  await phoneField(other).fill(await newAccount(page.request, { firstName: 'Ziemowit' }));
  await button(other, 'Log in').click();
  await expect(other.getByText('Enter your PIN')).toBeVisible();

  await page.bringToFront();
  // The digits go to whatever has the focus in this tab, and the same PIN has to be typed twice.
  await page.keyboard.type('1397');
  await expect(page.getByText('Repeat your PIN')).toBeVisible();
  await page.keyboard.type('1397');
  await expectHome(page);
  // The home screen alone would not tell whose account it is, so the session's own number is
  // compared with the newcomer's.
  expect(await inApp(page, ({ session }) => session.getData().mobilePhone)).toContain(number);
});

test('a wallet that was left for another page is not open when the browser comes back to it', async ({
  page,
}) => {
  await logIn(page, await newAccount(page.request));
  // The browser of the tests keeps no pages: this is what others tell one that they have kept.
  await page.evaluate(() => window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await expect(phoneField(page)).toBeVisible();
});
