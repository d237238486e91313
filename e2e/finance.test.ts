/*
 * Walks through card, loan, credit-limit and plan screens as a user would, and compares what they
 * show with what the server holds. Most tests begin with `start`, which makes a fresh user over
 * HTTP, optionally gives them something, and opens a route; from there `press` and `seen` carry
 * the scenario. Failures and late answers are staged by intercepting requests, so an interception
 * has to be in place before the step that sends the request. Waits for a response or request are
 * likewise set up before the press or navigation that causes them, and awaited afterwards.
 */
import { expect, type Page, test } from '@playwright/test';
import { change, hold } from './answers';
import { expectScreen, inApp, open, swipe } from './app';
import { newUser, openWallet, spaced } from './login';
import { agree, paid, pressImpatiently } from './paying';

/**
 * Takes the first match, so a name that occurs twice does not trip Playwright's strict mode.
 * `exact` applies to strings only; a regular expression has to bring its own ^ and $.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();
/**
 * Leaves out hidden matches, so a count of 0 here means that nothing is visible, not that the
 * words are missing from the DOM.
 */
const text = (page: Page, words: string | RegExp) => page.getByText(words).filter({ visible: true });
const seen = (page: Page, words: string | RegExp) => expect(text(page, words).first()).toBeVisible();

/**
 * Clicks strictly in order. Each click waits until its button can be pressed, so one call can
 * press a button and then the one in the dialog that it opens.
 */
async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await button(page, name).click();
}

async function start(page: Page, route: string, gift?: 'cards' | 'loan' | 'limit') {
  const user = await newUser(page.request, { balance: 1000 });
  // Given before the wallet opens, so the first load already finds it. Without a gift the user has
  // only the balance.
  if (gift) await page.request.post(`/operator/give/${gift}/${user.uuid}`);
  await openWallet(page, user.number);
  await open(page, route);
  return user;
}

/** Presses a button that asks who is there, and answers. */
async function reveal(page: Page, name: string) {
  await press(page, name);
  const field = page.getByRole('dialog').getByLabel('Enter your PIN');
  await field.fill('1234');
  // Waiting for the field to go keeps the next step from running while the dialog still covers the
  // screen.
  await expect(field).toBeHidden();
}

/**
 * Answers only the next matching request with a 500. After that the handler is spent and a retry
 * reaches the real server, which is what the tests rely on when they press the retry button.
 */
const failOnce = (page: Page, path: string) =>
  page.route(`**${path}`, (route) => route.fulfill({ status: 500, json: { status: 'error', code: 500 } }), {
    times: 1,
  });

/**
 * Four groups of four digits. The masked form "9999 **** **** ****" does not match, so this tells
 * a revealed number from a hidden one.
 */
const WHOLE_NUMBER = /^9999( \d{4}){3}$/;
const PIN = /^(4711|1111)$/;

test('a card is ordered, revealed, given a PIN, frozen, thawed and removed', async ({ page }) => {
  // Collected from before the first screen opens, so the search for secrets below covers the whole
  // console output up to that point.
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await start(page, 'HomeCard');
  await press(page, 'Order a card', 'Order');
  await expectScreen(page, 'CreditCardTransferConfirmation');
  await expect(button(page, 'Confirm')).toBeDisabled();
  await agree(page);
  await press(page, 'Confirm', 'Ok');
  await seen(page, '9999 **** **** ****');
  await expect(button(page, 'Order a card')).toBeHidden();

  await reveal(page, 'Show: Card number');
  const number = (await text(page, WHOLE_NUMBER).textContent())!.replaceAll(' ', '');
  await reveal(page, 'Show PIN');
  await expect(button(page, 'Hide PIN')).toBeEnabled();
  await press(page, 'Card PIN');
  // The digits in "47a1 19" are 4, 7, 1, 1 and 9. With the letter and the space dropped and the
  // rest cut at four, 4711 is left, one of the two values that `PIN` accepts.
  await page.getByRole('textbox', { name: 'New PIN' }).fill('47a1 19');
  // Taken while the new PIN is still in its field and the number has been revealed, when a leak
  // into the route or localStorage would be visible.
  const kept = await inApp(page, ({ activeRoute }) => JSON.stringify([activeRoute(), { ...localStorage }]));
  expect([kept, ...logged].join()).not.toMatch(new RegExp(`${number}|"e?pin":|\\b4711\\b`));
  await press(page, 'Change PIN', 'Ok');
  await reveal(page, 'Show PIN');
  for (const secret of [PIN, WHOLE_NUMBER]) await seen(page, secret);
  // Sets the app's state by hand to imitate going to the background and back. Both secrets were on
  // screen just before, so their absence afterwards comes from this step.
  await inApp(page, ({ screenProps }) => {
    screenProps().setState({ appState: 'background' });
    screenProps().setState({ appState: 'active' });
  });
  for (const secret of [PIN, WHOLE_NUMBER]) await expect(text(page, secret)).toHaveCount(0);
  // Revealed once more, so that leaving the screen also has something to hide.
  await reveal(page, 'Show PIN');
  await seen(page, PIN);

  await press(page, 'Go back');
  await expectScreen(page, 'MemberMenu');
  await open(page, 'HomeCard');
  await seen(page, '9999 **** **** ****');
  await expect(text(page, PIN)).toHaveCount(0);

  await press(page, 'Block card');
  // A regular expression is case-sensitive, and this one covers the whole text. A plain string
  // would match any text that contains it, in any case.
  await seen(page, /^BLOCKED$/);
  await expect(button(page, 'Show PIN')).toBeDisabled();
  await press(page, 'Unblock card');
  await seen(page, /^ACTIVE$/);
  await press(page, 'Block card permanently', 'Block permanently');
  await seen(page, 'You have no card yet');
});

test('buttons and answers belong to the card in view, and a failure is told', async ({ page }) => {
  const { number } = await start(page, 'HomeCard', 'cards');

  await test.step('a PIN that comes late is not shown', async () => {
    // Keeps the answer back until `release` is called, which gives the test time to move to the
    // other card first.
    const release = await hold(page, '/card/pin/show');
    await reveal(page, 'Show PIN');
    await press(page, 'Slide 2 of 2');
    const answered = page.waitForResponse('**/card/pin/show');
    release();
    // Waits for the whole body. Without it the checks below could pass merely because the PIN had
    // not arrived yet.
    await (await answered).finished();
    await press(page, 'Slide 1 of 2');
    await expect(button(page, 'Show PIN')).toBeEnabled();
    await expect(text(page, PIN)).toHaveCount(0);
  });

  await test.step('the plastic card is activated by the number in the letter', async () => {
    // The operator's page lists the letters of all users. The pattern finds this user's spaced
    // phone number, then lazily the first 9999 number after it; `[^]` also matches line breaks.
    // Only the outer group, the full number, is kept.
    const letters = await (await page.request.get('/operator/?content')).text();
    const [, pan] = new RegExp(`${spaced(number).replace(/ /g, '\\s')}[^]*?(9999( \\d{4}){3})`).exec(
      letters,
    )!;
    await press(page, 'Slide 2 of 2', 'Activate card');
    const field = page.getByRole('textbox', { name: 'Card number' });
    await field.fill('1234123412341234');
    await press(page, 'Activate');
    await seen(page, 'Błędny numer karty');
    await field.fill(pan);
    await pressImpatiently(button(page, 'Activate'));
    await seen(page, 'Karta została zgłoszona do aktywacji');
    // Searches hidden text as well, since it bypasses the `text` helper: no refusal may be left
    // behind or follow the accepted number.
    await expect(page.getByText(/Błędny numer|Brak karty/)).toHaveCount(0);
    await press(page, 'Ok');
    await expectScreen(page, 'MemberMenu');
  });

  await test.step('a list that fails is not "no cards"', async () => {
    await failOnce(page, '/card/index');
    await open(page, 'HomeCard');
    await expect(page.getByTestId('loadFailure')).toBeVisible();
    // An empty list offers to order a card. A list that failed to load must not, or the user could
    // order one they already have.
    await expect(button(page, 'Order a card')).toBeHidden();
    await page.getByTestId('loadFailure').getByRole('button').click();
  });

  await test.step('the second card is frozen after a failure, and removed', async () => {
    await failOnce(page, '/card/block');
    await press(page, 'Slide 2 of 2', 'Block card');
    await page.getByRole('dialog').getByRole('button', { name: /^ok$/i }).click();
    // The refused block must leave the card as it was. The second press meets no interception and
    // goes through.
    await seen(page, /^ACTIVE$/);
    await press(page, 'Block card');
    await seen(page, /^BLOCKED$/);
    await seen(page, /^Plastic$/);
    // The dot of the slide in view is disabled, so this proves that the carousel did not jump back
    // to the first card.
    await expect(button(page, 'Slide 2 of 2')).toBeDisabled();
    await press(page, 'Block card permanently', 'Block permanently');
    await seen(page, /^Virtual$/);
    // The remaining card is still active, so blocking and removing touched only the plastic one.
    await seen(page, /^ACTIVE$/);
  });
});

test('transactions come page by page, and open from the list and from an operation', async ({ page }) => {
  await openWallet(page, '600100200');
  await open(page, 'HomeCard');
  await press(page, 'Show operations');
  const rows = page.getByRole('button', { name: /\d\.\d\d PLN/ });
  // Scrolling to the last row may load more, which makes another row the last, so the scroll and
  // the count are repeated together until enough rows are there.
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded();
    expect(await rows.count()).toBeGreaterThan(20);
  }).toPass();
  const shown = page.waitForResponse('**/transaction/show');
  await press(page, /Zakupy spożywcze/);
  const { uuid } = (await (await shown).json()).data;
  await seen(page, 'COMPLETED');

  await open(page, 'Home_PreviewOperation', { operationUuid: uuid, operationTypeTranslated: 'Card payment' });
  await expectScreen(page, 'Home_PreviewOperation');
  await press(page, /Zakupy spożywcze/);
  await expectScreen(page, 'Home_CardPreviewOperation');
  await seen(page, 'COMPLETED');
});

test('a loan is found in the history and repaid, though not with more than is owed', async ({ page }) => {
  const { uuid } = await start(page, 'HomeLoan', 'loan');
  const tab = (name: string) => page.getByRole('tab', { name });
  // The second round finds the screen possibly open already and on the other tab, so the `index`
  // parameter has to work again and not just on first opening.
  for (let time = 0; time < 2; time++) {
    await tab('New loan').click();
    await open(page, 'HomeLoan', { index: 1 });
    await expect(tab('My applications')).toHaveAttribute('aria-selected', 'true');
  }

  await failOnce(page, '/loans/info');
  await press(page, /Being repaid/);
  await page.getByTestId('loadFailure').getByRole('button').click();
  await seen(page, /Balance\s615.07 PLN/);

  const send = async (amount: string) => {
    await page.getByRole('textbox', { name: 'Amount' }).fill(amount);
    await press(page, 'SEND', 'Confirm');
  };
  await press(page, 'PAY THE INSTALMENT');
  // One grosz above the balance of 615.07, the smallest amount that has to be refused.
  await send('615.08');
  await seen(page, 'higher than what is left to repay');
  await press(page, 'Go back');
  await send('200,5');
  await expectScreen(page, 'LoanTransferFinishing');
  // The comma is read as a decimal point: "200,5" becomes 200.50 PLN, recorded as 20050 grosz. The
  // refused attempt left no payment. The balance below follows: 615.07 - 200.50 = 414.57.
  expect(await paid(page.request, uuid)).toEqual([200_50]);
  await open(page, 'HarvixLoan');
  await seen(page, /Balance\s414.57 PLN/);
  await seen(page, '-200.50 PLN');
});

test('an application that is being checked shows the schedule that it would have', async ({ page }) => {
  // Rewrites the status of the first loan in the server's answer and keeps the rest, so the
  // schedule is still there to be shown.
  await change(page, '/loans/info', (data) => ({ ...data, loans: [{ ...data.loans[0], status_id: '0' }] }));
  await start(page, 'HarvixLoan', 'loan');
  await seen(page, 'Your application has been registered');
  await expect(page.getByRole('group', { name: 'Repayment schedule' }).getByText('153.76 PLN')).toHaveCount(
    4,
  );
});

test('an earlier "no offer" is forgotten, and a repayment is bounded by the balance in złoty', async ({
  page,
}) => {
  const { uuid } = await start(page, 'HarvixLoan');
  await press(page, 'Cancel');
  await seen(page, 'we have no offer for you');
  // The loan is given after the screen has already said that there is no offer, so the wallet
  // holds an outdated answer at this point.
  await page.request.post(`/operator/give/loan/${uuid}`);
  await open(page, 'HomeLoan');
  await expectScreen(page, 'HomeLoan');
  await press(page, 'Go back');
  await seen(page, /Balance\s615.07 PLN/);
  await expect(text(page, 'we have no offer for you')).toHaveCount(0);

  // The euro entry comes first and is small. A limit taken from the first entry, or from the wrong
  // currency, would be 5.00 instead of 1000.00.
  await inApp(page, ({ screenProps }) =>
    screenProps().setState({
      availableResources: { loading: false, resources: { EUR: '5.00', PLN: '1000.00' } },
    }),
  );
  await press(page, 'PAY THE INSTALMENT');
  await expect(button(page, 'SEND')).toBeEnabled();
});

test('the loan leads to the limit, which a repayment frees', async ({ page }) => {
  await start(page, 'HarvixLoan', 'limit');
  await press(page, 'Go to the credit limit');
  await seen(page, '2700.00 PLN');
  // Its two tabs follow a swipe, and stay where there is no neighbour.
  const [onwards, backwards] = [
    { from: 330, to: 60, y: 400 },
    { from: 60, to: 330, y: 400 },
  ];
  // The first swipe goes backwards from the first tab and the third goes onwards from the last, so
  // those two must change nothing.
  for (const [way, tab] of [
    [backwards, 'Limit'],
    [onwards, 'Schedule'],
    [onwards, 'Schedule'],
    [backwards, 'Limit'],
  ] as const) {
    await swipe(page, way);
    await expect(page.getByRole('tab', { name: tab, selected: true })).toBeVisible();
  }
  await press(page, 'PAY THE INSTALMENT');
  await page.getByRole('textbox', { name: 'Amount' }).fill('306.02');
  await press(page, 'SEND', 'Confirm');
  await expectScreen(page, 'LimitsTransferFinishing');
  await expect(button(page, 'PAY THE INSTALMENT')).toBeDisabled({ timeout: 10_000 });
  await expect(text(page, '2700.00 PLN')).toHaveCount(0);
});

// One scenario for three screens: `path` is the request to hold and fail, `pay` the button that
// must not appear on the strength of an old answer.
for (const [what, route, gift, path, pay] of [
  ['the loan', 'HarvixLoan', 'loan', '/loans/info', 'PAY THE INSTALMENT'],
  ['the credit limit', 'Limits', 'limit', '/loans/limit/info', 'PAY THE INSTALMENT'],
  ["the assistants' plans", 'ChatAITariff', undefined, '/plans/index', 'Activate'],
] as const) {
  test(`who comes back to ${what} pays by what the operator says now, not by the last answer`, async ({
    page,
  }) => {
    await start(page, route, gift);
    await expect(button(page, pay)).toBeEnabled();
    await open(page, 'MemberRecent');

    // Does nothing until the handler below has caught a request and put its resolver here. Calling
    // it earlier would leave that request waiting, which is why the test first awaits `asked` and
    // the progress bar.
    let fail = () => {};
    await page.route(`**${path}`, async (request) => {
      await new Promise<void>((resolve) => (fail = resolve));
      await request.fulfill({ status: 500, json: {} });
    });
    const asked = page.waitForRequest(`**${path}`);
    await open(page, route);
    await asked;
    await expect(page.getByRole('progressbar').first()).toBeVisible();
    await expect(button(page, pay)).toBeHidden();
    fail();
    await expect(page.getByTestId('loadFailure')).toBeVisible();
    await expect(button(page, pay)).toBeHidden();
    // Has to come before the retry, which would otherwise be caught by the same handler and wait
    // for another `fail()`.
    await page.unrouteAll();
    await page.getByTestId('loadFailure').getByRole('button').click();
    await expect(button(page, pay)).toBeEnabled();
  });
}
