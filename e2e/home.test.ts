/*
 * Checks the home screen as it meets slow, failing, odd or changed answers, and impatient fingers.
 * `hold` keeps an answer back until the returned function is called, `change` rewrites an answer
 * on its way, and plain routes refuse or drop requests. They are set up before the step that sends
 * the request, mostly before `logIn`, because the screen starts asking as soon as it opens. Where
 * the app waits by itself, the page's clock is installed first and moved by hand.
 */
import { expect, type Page, test } from '@playwright/test';
import { change, hold } from './answers';
import { expectScreen, IN_MOTION, inApp, middleOf, open, shownScreen, skipTour } from './app';
import { logIn, newAccount } from './login';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

const visitor = { firstName: 'Ola', balance: 7000.1 };

test.beforeEach(({ page }) => skipTour(page));

// The home screen may be asking when a test ends.
test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));

test('the balance is enough to begin with, and what comes later moves nothing until the next visit', async ({
  page,
}) => {
  // The answer with the balance is not held back, so it alone must be enough to show the amount
  // and make 'Top up' work. `Promise.all` keeps the order of the paths, which the names below rely
  // on.
  const releases = await Promise.all(
    ['/campaigns/index', '/wallet/configs/index', '/user-operations/search?limit=5'].map((path) =>
      hold(page, path),
    ),
  );
  const [campaigns, configs, operations] = releases;
  await logIn(page, await newAccount(page.request, visitor));
  await expect(page.getByText('7000.10', { exact: true })).toBeVisible();
  await button(page, 'Top up').click();
  await expectScreen(page, 'AccountTopUp');
  await open(page, 'MemberHome');

  operations();
  const row = button(page, /^Unknown, \+ 7000\.10 PLN, Na start/);
  await expect(row).toBeVisible();
  // Movement that the list itself causes has to be over before its place is measured, or the
  // comparison would blame the later answers.
  await page.waitForTimeout(700);
  const place = await row.boundingBox();
  campaigns();
  configs();
  await expect(button(page, 'Documents')).toBeVisible();
  // 'Documents' shows that the answers have arrived; the pause gives a late shift time to happen.
  // Equal boxes mean that neither position nor size has changed.
  await page.waitForTimeout(300);
  expect(await row.boundingBox()).toEqual(place);

  await open(page, 'MemberMenu');
  await open(page, 'MemberHome');
  await expect(button(page, /Recommend your wallet/)).toBeVisible();
  // On the next visit the banner is let in above the row and pushes it down.
  expect((await row.boundingBox())!.y).toBeGreaterThan(place!.y);
});

test('in another language the banners, an open list and the countries are read in it too', async ({
  page,
}) => {
  const speak = (code: string) => inApp(page, ({ chooseLanguage }, to) => chooseLanguage(to), code);
  const shelf = (name: string) => page.getByRole('main').getByText(name, { exact: true });
  await logIn(page, await newAccount(page.request, visitor));
  await open(page, 'GamesAndSoftware');
  await expect(shelf('Best sellers')).toBeVisible();
  // The language changes while the list is open, so its heading has to be replaced without leaving
  // the screen.
  await speak('pl');
  await expect(shelf('Bestsellery')).toBeVisible();
  await open(page, 'MemberHome');
  await expect(button(page, /Poleć portfel/)).toBeVisible();
  await open(page, 'ProfilePhoneChange');
  await page.getByRole('combobox', { name: 'Kraj' }).first().click();
  await page.getByRole('dialog').getByRole('textbox').fill('Niemcy');
  await button(page, /^Niemcy/).click();
  await open(page, 'MemberHome');
  await speak('en');
  await expect(button(page, /Recommend your wallet/)).toBeVisible();
});

test('what the operator switches off vanishes, and damaged entries spoil nothing else', async ({ page }) => {
  await change(page, '/wallet/configs/index', (entries: { name: string; value: string }[]) => {
    const odd: Record<string, string | null> = {
      'root_module:budget': '0',
      'root_module:chat_ai_2': '0',
      'root_chat_ai:mode': null,
      root_application_prod_info_v2: '{"2.0": ',
      root_modules_versions: 'none',
      root_operation_donate_percentages: '5',
    };
    // The null and the nameless entry come first, so a reader that stumbles over them would lose
    // all the good ones behind. `name in odd` is asked rather than `odd[name]`, because null is
    // one of the values to be put in: for 'root_chat_ai:mode' a fallback on null would bring the
    // real value back.
    return [
      null,
      { value: '1' },
      ...entries.map(({ name, value }) => ({ name, value: name in odd ? odd[name] : value })),
    ];
  });
  await logIn(page, await newAccount(page.request, visitor));
  await expect(button(page, 'Documents')).toBeVisible();
  await expect(button(page, 'Home budget')).toBeDisabled();
  await expect(button(page, 'Everyday law')).toBeEnabled();
  await button(page, /^Balance/).click();
  await expect(button(page, 'Budget')).toHaveCount(0);
});

test('odd operations stand in the list like others; a row can be hidden and opens once', async ({ page }) => {
  // The visitor's own operation stays first and two odd ones follow. The second mixes a string
  // amount with a numeric fee, and its row must show 2.30 + 0.12 = 2.42; adding them as text would
  // give '2.300.12'. The third has nothing but its ids and is left with the bare name 'Unknown'.
  await change(page, '/user-operations/search?limit=5', ({ data: [row], ...rest }) => ({
    ...rest,
    data: [
      row,
      {
        operationId: 1,
        operationUuid: 'odd',
        operationType: 'aKindOfTomorrow',
        operationAmountOperation: '2.30',
        operationAmountFee: 0.12,
        operationCreatedAt: '2026-03-01 10:00:00',
      },
      { operationId: 2, operationUuid: 'empty' },
    ],
  }));
  await logIn(page, await newAccount(page.request, visitor));
  await expect(button(page, 'Unknown, - 2.42 PLN, 2026-03-01 10:00:00')).toBeVisible();
  await expect(button(page, 'Unknown')).toBeVisible();

  // The operator doesn't know it.
  await page.route('**/visibility/update', (route) => route.fulfill({ json: { status: 'ok' } }));
  // The second 'Hide' must describe the row of 2.42 PLN before it is pressed, or the wrong row
  // might vanish.
  await expect(button(page, 'Hide').nth(1)).toHaveAccessibleDescription(/2\.42 PLN/);
  await button(page, 'Hide').nth(1).focus();
  await page.keyboard.press('Enter');
  await expect(button(page, /2\.42 PLN/)).toHaveCount(0);
  await button(page, /Na start/).dblclick();
  await expectScreen(page, 'Home_PreviewOperation');
  // One step back must lead home. Had the double click opened the operation twice, a second copy
  // would still be there.
  await page.goBack();
  await expectScreen(page, 'MemberHome');
});

test('who presses everything twice gets where they want, and stays there', async ({ page }) => {
  await logIn(page, await newAccount(page.request, visitor));
  for (const [name, opened] of [
    ['Notifications', 'Notification'],
    ['Documents', 'EmailsInbox'],
    ['Top up', 'AccountTopUp'],
  ]) {
    // The place is measured once, before the first tap. The second tap goes to the same point
    // whatever lies there by then, so it may hit the screen that is just opening, as a real finger
    // would.
    const at = await middleOf(button(page, name));
    await page.touchscreen.tap(...at);
    await page.touchscreen.tap(...at);
    await expectScreen(page, opened);
    // A second tap that took effect late would show within this pause.
    await page.waitForTimeout(500);
    expect(await shownScreen(page)).toBe(opened);
    await page.goBack();
    await button(page, name).dblclick();
    await expectScreen(page, opened);
    await page.goBack();
  }
});

test('a double tap counts once in Safari too, which tells neither its finger nor its number', async ({
  page,
}) => {
  // Init scripts run before the page's own code on each load, so this must come ahead of `logIn`.
  // Elsewhere `detail` would be 2 for the second click of a double click; now both clicks say 1,
  // and the app has to recognise them in another way.
  await page.addInitScript(() => {
    Object.defineProperty(PointerEvent.prototype, 'pointerType', { get: () => undefined });
    Object.defineProperty(UIEvent.prototype, 'detail', { get: () => 1 });
  });
  await logIn(page, await newAccount(page.request, visitor));
  const at = await middleOf(button(page, 'Notifications'));
  for (const _tap of [1, 2]) await page.touchscreen.tap(...at);
  await expectScreen(page, 'Notification');
  await page.waitForTimeout(500);
  expect(await shownScreen(page)).toBe('Notification');
});

test('what got lost is asked for again, without a press', async ({ page }) => {
  await page.clock.install();
  const lost = ['/wallet/configs/index', '/available-resources/get', '/user-operations/search?limit=5'];
  for (const path of lost) await page.route(`**${path}`, (route) => route.abort());
  await logIn(page, await newAccount(page.request, visitor));
  await expect(page.getByText(/temporarily unavailable/)).toBeVisible();
  await expect(page.getByText('7000.10', { exact: true })).toBeHidden();
  // No longer busy means that the first attempt has been given up, so what appears later comes
  // from a new one.
  await expect(button(page, 'Balance')).toHaveAttribute('aria-busy', 'false');
  // The paths are opened before the clock moves; otherwise the repeated requests would be lost as
  // well.
  for (const path of lost) await page.unroute(`**${path}`);
  await page.clock.fastForward(10_000);
  await expect(page.getByText('7000.10', { exact: true })).toBeVisible();
  await expect(button(page, 'Documents')).toBeVisible();
  await expect(button(page, /Na start/)).toBeVisible();
});

test('a new user is told why the check can not begin, and sees it when they are verified', async ({
  page,
}) => {
  await page.clock.install();
  const number = await newAccount(page.request, { status: 'active', balance: 5 });
  const refusals = [
    { code: 1024, data: { block_on_hours: 6 } },
    { code: 1024, data: null },
    { code: 1023, data: null },
  ];
  await page.route('**/idenfy/begin-verification', (route) => {
    // Each attempt takes the next refusal from the queue. The first names 6 hours, the second has
    // no data and falls back to 24 hours, and the third is told 'Only adults'. With the queue
    // empty, `shift` gives undefined and the fourth attempt reaches the operator.
    const refusal = refusals.shift();
    return refusal ? route.fulfill({ status: 400, json: { status: 'error', ...refusal } }) : route.continue();
  });
  await logIn(page, number);
  // English comes last because the button names below are English.
  for (const [code, notice] of [
    ['pl', /^Potwierdź swoją tożsamość/],
    ['en', /^Confirm your identity/],
  ] as const) {
    await inApp(page, ({ chooseLanguage }, to) => chooseLanguage(to), code);
    await expect(page.getByText(notice)).toBeVisible();
  }
  const verify = button(page, 'Verify account');
  for (const message of [/ 6 hours/, / 24 hours/, /Only adults/]) {
    await verify.click();
    await expect(page.getByText(message)).toBeVisible();
    await button(page, 'Ok').click();
    // The old message must be gone before the next press, or it could cover the button.
    await expect(page.getByText(message)).toHaveCount(0);
  }
  await verify.click();
  await expectScreen(page, 'Identify');

  // The button goes because of this prop alone, while the operator still calls the user active.
  // The changed status is noticed when the app asks again within the next eight seconds of its
  // clock.
  await open(page, 'MemberHome', { wasVerificationFinished: true });
  await expect(verify).toHaveCount(0);
  await change(page, '/wallet/users/show', (user) => ({ ...user, status: 'verified' }));
  await page.clock.fastForward(8_000);
  await expect(button(page, /Na start/)).toBeVisible();
});

test.describe('in motion', () => {
  test.use(IN_MOTION);

  test('the spending is drawn around the balance, whatever arrives on its way', async ({ page }) => {
    await change(page, '/wallet/expenses/show', () => ({
      expenses: [
        { category: 'Rent', amount: '75.00' },
        { category: 'Fun', amount: '25.00' },
      ],
      current_amount: '100.00',
    }));
    const configs = await hold(page, '/wallet/configs/index');
    await logIn(page, await newAccount(page.request, visitor));
    // Rent is 75.00 of 100.00, so three quarters of its circle are drawn. An offset of 117.8 for
    // the remaining quarter makes the whole way round about 471.2, the circumference for a radius
    // of 75.
    const rent = page.locator('circle[stroke="#00D793"]');
    await expect(rent).toBeAttached();
    configs();
    // A quarter of the way round is left.
    await expect(rent).toHaveAttribute('stroke-dashoffset', /^117\.8/);
  });
});
