/*
 * Brings the wallet a link or a push from outside and checks which route ends up in front, and
 * with which parameters. `follow` hands over a link, `openPush` a push, and `expectScreen` polls
 * the route; the loops that open screens go home after each case. Tests that can do with a new
 * account use `start`, which fakes the clock, while those that look for existing records use
 * `openDemo`, which also asks the operator for them. Where the login itself matters, the test logs
 * in step by step.
 */
import { expect, type Page, test } from '@playwright/test';
import { KEY } from '../operator/shared/callerOf';
import { inApp, open, skipTicketNotice, skipTour, turnAway } from './app';
import { enterNumber, expectHome, logIn, newAccount, openWallet, typePin } from './login';
import { follow } from './paying';

/** The name of the screen in front, with what it was opened with. */
const shown = (page: Page) =>
  inApp(page, ({ activeRoute }) => {
    const { name, params } = activeRoute();
    return { name, params: JSON.parse(JSON.stringify(params)) };
  });
/**
 * Compares only the fields that are named, at any depth, so the empty default fits whatever a
 * screen was opened with. Types must agree: the number 7 doesn't fit the text '7'.
 */
const expectScreen = (page: Page, name: string, params: object = {}) =>
  expect.poll(() => shown(page), `the way to ${name}`).toMatchObject({ name, params });

/**
 * The listener finds the payload at `event.detail.data`, because the object passed in has the one
 * key `data`. `void` drops the boolean that `dispatchEvent` gives back.
 */
const openPush = (page: Page, data: object) =>
  page.evaluate((detail) => void dispatchEvent(new CustomEvent('push-opened', { detail })), { data });
const goHome = (page: Page) => open(page, 'MemberHome');

/** The wallet of a new account; `later` lets the time pass that the home screen is seen. */
async function start(page: Page) {
  // The clock must be replaced before the page loads, or the app would set its timers on the real
  // one and `later` could not hurry them.
  await page.clock.install();
  await logIn(page, await newAccount(page.request, { balance: 100 }));
  await expectScreen(page, 'MemberHome');
  // The home screen can be in front before this configuration has come, and a push that opens a
  // chat needs it.
  await expect.poll(() => inApp(page, ({ screenProps }) => Boolean(screenProps().chatAIConfig))).toBe(true);
  return () => page.clock.runFor(2_000);
}

/**
 * The parameters show what is read out of a path: `to/chatai/4/secret` gives `ChatAI_4` with the
 * texts '4' and 'secret'. The title for `moneybox/id-1` isn't in the link, so it has to come from
 * the record.
 */
const LINKS: [path: string, screen: string, params?: object][] = [
  ['loan', 'HomeLoan'],
  ['talvek', 'MainTalvek'],
  ['cards', 'CreditCard'],
  ['bills', 'EmailsInbox'],
  ['budget', 'Budget'],
  ['parking', 'Parking'],
  ['games', 'GamesAndSoftware'],
  ['insurance', 'AllInsurance'],
  ['recommend', 'Affiliate'],
  ['inpost', 'Inpost'],
  ['fundraising', 'AllFundraising'],
  ['transport', 'PublicTransport'],
  ['foundations', 'MainDonation'],
  ['lbl', 'LoanByLink'],
  ['currencyCalculation', 'CurrencyCalculation'],
  ['cashback', 'AllCashback'],
  ['etoll', 'AllEtoll'],
  ['to/chatai/4/secret', 'ChatAI_4', { chatId: '4', chatDeepLinkToken: 'secret' }],
  ['kinguin?from=x&product_id=7&product_name=Chess', 'GamesAndSoftwareDetail', { productId: '7' }],
  ['moneybox/id-1', 'FundraisingPayUp', { fundraisingData: { title: 'Rower dla Kuby' } }],
  ['feeders?from=x&group_id=1', 'AnimalFeedersChoice'],
];

test('every link opens its feature', async ({ page }) => {
  await skipTicketNotice(page);
  const later = await start(page);
  for (const [path, screen, params] of LINKS) {
    await follow(page, path);
    await later();
    await expectScreen(page, screen, params);
    await goHome(page);
    await expectScreen(page, 'MemberHome');
  }
});

test('every push opens what it tells of', async ({ page }) => {
  await start(page);
  const pushes: [data: object, screen: string, params: object][] = [
    [{ action: 'users_loans', row_id: '5' }, 'AasaLoanHistoryDetails', { data: { item: { id: '5' } } }],
    [{ cashback: '{"uuid":"c1"}' }, 'CashbackDetail', { uuid: 'c1' }],
    [{ kinguin: '{"product_id":7,"name":"Chess"}' }, 'GamesAndSoftwareDetail', { screenTitle: 'Chess' }],
    [{ chatAI: '{"chat_id":2}' }, 'ChatAI_2', { chatId: 2 }],
    [{ notification: '{"id":3}' }, 'Notification_Preview', { item: { id: 3 } }],
  ];
  for (const [data, screen, params] of pushes) {
    await openPush(page, { id: '1', ...data });
    await expectScreen(page, screen, params);
    await goHome(page);
  }
});

/** The wallet of a demo user, who is only looked at, and a way to ask the operator for their records. */
async function openDemo(page: Page, number: string) {
  // The signature goes out as Basic credentials: `KEY` for the login, then `uuid:token`. One
  // `data` is unwrapped here and a second by the function returned below, so lists must come as `{
  // data: { data: [...] } }`.
  const post = async (path: string, data: object, signature: string) => {
    const headers = { Authorization: `Basic ${btoa(signature)}` };
    return (await (await page.request.post(`/laravel-wallet/api${path}`, { data, headers })).json()).data;
  };
  const { uuid, token } = await post('/users/demo-login', { mobilePhone: `48${number}` }, KEY);
  await openWallet(page, number);
  return async (path: string, body = {}) => (await post(path, body, `${uuid}:${token}`)).data;
}

/** As a text, or in a field. */
const expectShown = (page: Page, words: string) =>
  expect(
    page
      .getByText(words)
      .or(page.locator(`input[value*="${words}"]`))
      .filter({ visible: true })
      .first(),
  ).toBeVisible();

test('a push shows the record that it names', async ({ page }) => {
  const ask = await openDemo(page, '600100300');
  const loans: { id: number; provider: string }[] = await ask('/wallet/loans/applications/index');
  const loan = loans.find(({ provider }) => provider === 'aasa')!;
  // The texts expected for the loan and the game aren't in the push itself, so they show that the
  // screen holds more than the push brought.
  const pushes: [data: object, shows: string][] = [
    [{ action: 'users_loans', row_id: String(loan.id) }, 'Waiting for you to choose an offer'],
    [{ cashback: '{"uuid":"szprycha","name":"Szprycha","status":"active"}' }, 'Szprycha'],
    [{ kinguin: '{"product_id":1,"name":"Wyspa Latarników"}' }, 'Price history'],
    [{ notification: '{"title":"News","content":"Fees are lower now"}' }, 'Fees are lower now'],
  ];
  for (const [data, shows] of pushes) {
    await openPush(page, data);
    await expectShown(page, shows);
    await goHome(page);
  }
});

const AGAIN: [operation: string, presses: string[], screen: string, shows: string][] = [
  ['Gra: Wyspa', ['Repeat'], 'GamesAndSoftwareDetail', 'Price history'],
  ['Karta podarunkowa', ['Repeat'], 'EntertainmentDetail', 'Księgarnia Zakładka'],
  ['Darowizna', ['Repeat'], 'FoundationContainer', 'Remontujemy mieszkania'],
  ['Paczka, rozmiar A', ['Repeat', 'Step 3'], 'InpostPost', 'jan.kowalczyk@example.com'],
  ['Ubezpieczenie w podróży', ['Repeat'], 'InsuranceCalculation', 'Liczba ubezpieczonych'],
  ['Zamówienie 20417', ['Suggested cashback'], 'CashbackDetail', 'Gear for training'],
  ['Czynsz', ['Send again', 'SEND'], 'Home_TransferConfirmation', 'Wspólnota Mieszkaniowa'],
  ['Oddaję za obiad', ['Send again', 'SEND'], 'Home_TransferConfirmation', 'Jan Kowalczyk'],
];

test('what an operation offers again opens with its record', async ({ page }) => {
  const ask = await openDemo(page, '600100200');
  for (const [phrase, presses, screen, shows] of AGAIN) {
    const found: { operationUuid: string; operationTitle: string }[] = await ask(
      '/wallet/user-operations/search',
      { phrase },
    );
    // The search may bring other hits, so the first title that begins with the phrase counts. With
    // none, taking `operationUuid` out of undefined throws.
    const { operationUuid } = found.find(({ operationTitle }) => operationTitle.startsWith(phrase))!;
    await open(page, 'Home_PreviewOperation', { operationUuid });
    // A pattern is case-sensitive, a plain name isn't: 'SEND' as a text would also match 'Send
    // again'. The `^` allows for whatever follows in the name.
    for (const name of presses) await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
    await expectScreen(page, screen);
    await expectShown(page, shows);
    await goHome(page);
  }
});

test('what a push opens is not covered by the help chat, which keeps what was written', async ({ page }) => {
  await skipTour(page);
  await start(page);
  const help = async () => {
    await page.getByRole('button', { name: /^Help/ }).click();
    await page.getByRole('menuitem', { name: /chat/i }).click();
    return page.getByRole('dialog').getByRole('textbox');
  };
  await (await help()).fill('Where is');
  await openPush(page, { id: '1', cashback: '{"uuid":"szprycha"}' });
  await expectScreen(page, 'CashbackDetail');
  // A dialog that has left the page counts as hidden too, so only the reopened field can tell
  // whether the draft was kept.
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(await help()).toHaveValue('Where is');
});

test('a link and a push that open the app lead on after the login', async ({ page }) => {
  await skipTicketNotice(page);
  const number = await newAccount(page.request);
  await enterNumber(page, number, `/?link=${encodeURIComponent('zelvora://host/parking')}`);
  // The push arrives while the PIN is still being asked for, and after the link. Both must be
  // kept: the link opens first, and the chat waits until the home screen is in front again.
  await openPush(page, { id: '1', chatAI: '{"chat_id":2}' });
  await typePin(page, '1234');
  await expectHome(page);
  // The push needs the configuration, which comes a moment after the login.
  await expectScreen(page, 'Parking');
  await goHome(page);
  await expectScreen(page, 'ChatAI_2');
});

test('a link that brings the app back after a long absence leads on after the login', async ({ page }) => {
  await page.clock.install();
  const number = await newAccount(page.request);
  await logIn(page, number);
  await turnAway(page, true);
  // Five minutes and one second go by while the app is out of sight, and the link comes before it
  // is back. The app then asks for the number again; `enterNumber` doesn't serve here, as it would
  // load the page anew.
  await page.clock.fastForward('05:01');
  await follow(page, 'budget');
  await turnAway(page, false);
  await page.getByRole('textbox', { name: 'Enter your phone number' }).fill(number);
  await page.getByRole('button', { name: 'Log in' }).click();
  await typePin(page, '1234');
  await expectHome(page);
  await page.clock.runFor(2_000);
  await expectScreen(page, 'Budget');
});

test('neither another tab nor a link costs the user what they were filling in', async ({ page }) => {
  const later = await start(page);
  const title = page.getByRole('textbox', { name: 'Title' });
  await open(page, 'Home_AnyTransfer');
  await title.fill('Rent');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await expectScreen(page, 'MemberMenu');
  await page.goBack();
  await expect(title).toHaveValue('Rent');

  // Puts a loan screen under another one. The link to the loan must open on top and close the
  // menu; if it fell back to the screen below, going back would no longer lead to the legal
  // assistance.
  await open(page, 'HomeLoan');
  await open(page, 'HomeLegalAssistance');
  await page.getByRole('button', { name: 'Help' }).click();
  await expect(page.getByRole('menu')).toBeVisible();
  await follow(page, 'loan');
  await later();
  await expectScreen(page, 'HomeLoan');
  await expect(page.getByRole('menu')).toBeHidden();
  await page.goBack();
  await expectScreen(page, 'HomeLegalAssistance');
});

test('what is damaged or has gone opens nothing, and a group that has gone is named', async ({ page }) => {
  const later = await start(page);
  // Among these are a negative amount, a missing product, `%E0%A4%A` and `%`, which
  // `decodeURIComponent` throws on, and `..%2F..%2Fusers`, which decodes to a path. Nothing goes
  // home in between, so the one check at the end notices a screen that was left open.
  for (const path of [
    'entertainment',
    'twirloMain?from=x&operation_uuid=stolik-4&amount_operation=45.50',
    'twirlo?from=x&operation_uuid=stolik-4&amount_operation=-1',
    'twirlo?from=x&amount_operation=%E0%A4%A',
    'kinguin',
    'moneybox/id-..%2F..%2Fusers',
    'to/chatai/9/secret',
    '%',
  ]) {
    await follow(page, path);
    await later();
  }
  // '{' isn't JSON, 'null' is JSON but no object, and the two ids would change the path of a
  // request if they were put into one.
  await openPush(page, { id: '../1', cashback: '{', notification: 'null', chatAI: '{"chat_id":"1/../2"}' });
  await later();
  await expectScreen(page, 'MemberHome');

  await follow(page, 'feeders?from=x&group_id=gone');
  await expect(page.getByText('Niestety grupa już nie istnieje')).toBeVisible();
  await follow(page, 'budget');
  await later();
  await expectScreen(page, 'Budget');
});

test("a restaurant's bill is paid from its link", async ({ page }) => {
  const later = await start(page);
  const sent: unknown[] = [];
  await page.route('**/dovrin/pay-for-order', (route) => {
    sent.push(route.request().postDataJSON());
    return sent.length === 1
      ? route.fulfill({ status: 400, json: { status: 'error', code: 1021, data: null } })
      : route.fulfill({ json: { status: 'ok' } });
  });
  await follow(
    page,
    'twirlo?from=x&operation_uuid=stolik-4&amount_operation=45.50&title=Stolik+4&recipent=Bistro',
  );
  await later();
  await expect(page.getByText('45.50 PLN')).toBeVisible();
  await expect(page.getByText('Bistro')).toBeVisible();
  const confirm = page.getByRole('button', { name: 'Confirm' });
  await confirm.click();
  await expect(page.getByText("We can't complete this payment")).toBeVisible();
  await confirm.click();
  await expectScreen(page, 'Home_TransferFinishing');
  // The `+` in the link is a space, and the amount stays the text '45.50', not the number 45.5.
  // Two equal bodies show that the second try repeats the same `operation_uuid` and that no third
  // request was sent.
  const body = { operation_uuid: 'stolik-4', amount_operation: '45.50', title: 'Stolik 4' };
  expect(sent).toEqual([body, body]);
});
