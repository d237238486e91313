/*
 * Walks through the menu and the tabs, and through the slides and the welcome that campaigns put
 * before them. `tab` and `entry` find what to press, and `expectScreen` tells where it led. Routes
 * alter, delay or drop what the operator answers, and they must stand before the login that sets
 * off the requests. `campaignsOf` has to be called before the login too and awaited after it, or
 * the answer could pass unseen.
 */
import { expect, type Page, test } from '@playwright/test';
import { change } from './answers';
import { expectScreen, open, shownScreen, skipTicketNotice, skipTour } from './app';
import { logIn, newAccount, typePin } from './login';

/** What the menu offers, and the screen that each entry opens. */
const ENTRIES = {
  'Top up account': 'AccountTopUp',
  Bills: 'EmailsInbox',
  Budget: 'Budget',
  'My cards': 'CreditCard',
  'Currency converter': 'CurrencyCalculation',
  'Exchange office': 'Orvane',
  'Gift cards': 'Entertainment',
  Vouchers: 'MainTalvek',
  'Games and software': 'GamesAndSoftware',
  'Public transport': 'PublicTransport',
  Parking: 'Parking',
  'e-TOLL': 'AllEtoll',
  ProfiAuto: 'ProfiAuto',
  Parcels: 'Inpost',
  Insurance: 'AllInsurance',
  'Legal assistance': 'HomeLegalAssistance',
  'Credit limit': 'Limits',
  'Cash loan': 'HarvixLoan',
  'Loan offers': 'HomeLoan',
  Collections: 'AllFundraising',
  Foundations: 'MainDonation',
  'Pet bowl': 'AnimalFeedersChoice',
  'Recommend the app': 'Affiliate',
  Tips: 'DovrinPermission',
  'Payment links': 'LoanByLink',
};

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const entry = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test.beforeEach(({ page }) => skipTour(page));

test('every entry of the menu opens its screen and leads back', async ({ page }) => {
  await skipTicketNotice(page);
  // Without them the loan opens a question, which the way back would close first.
  const personalData = { pesel: '85010112345', identityCard: 'ABA300000' };
  await logIn(page, await newAccount(page.request, { personalData }));
  await tab(page, 'Menu').click();
  for (const [name, opened] of Object.entries(ENTRIES)) {
    await entry(page, name).click();
    await expectScreen(page, opened);
    await page.goBack();
    await expectScreen(page, 'MemberMenu');
  }
});

test('what is switched off is not offered, whatever got lost before', async ({ page }) => {
  const off = ['parking', 'cashback', 'twirlo', 'lbl'].map((name) => ({
    name: `root_module:${name}`,
    value: '0',
  }));
  await change(page, '/wallet/configs/index', (entries) => [...entries, ...off]);
  // Playwright tries the route added last first, and `times: 1` lets it drop a single request.
  // Only by asking again does the app learn what is switched off.
  await page.route('**/wallet/configs/index', (route) => route.abort(), { times: 1 });
  await logIn(page, await newAccount(page.request));
  await tab(page, 'Menu').click();
  // Comes first because `toBeHidden` would also pass while the menu isn't drawn yet.
  await expect(entry(page, 'Public transport')).toBeVisible();
  await expect(entry(page, 'Parking')).toBeHidden();
  await expect(page.getByRole('heading', { name: 'For companies' })).toBeHidden();
  await expect(tab(page, 'Cashback')).toBeDisabled();
});

test('a menu that can not be loaded says so, and can be asked for again', async ({ page }) => {
  await page.route('**/wallet/configs/index', (route) => route.fulfill({ status: 500, json: {} }));
  await logIn(page, await newAccount(page.request));
  await tab(page, 'Menu').click();
  await expect(page.getByText(/temporarily unavailable/)).toBeVisible();
  // Has to go before the press, or the new request would fail like the first.
  await page.unroute('**/wallet/configs/index');
  await entry(page, 'Try again').click();
  await expect(entry(page, 'Parking')).toBeVisible();
});

test('a tab comes back as it was left, and starts anew when it is pressed again', async ({ page }) => {
  await logIn(page, await newAccount(page.request));
  await tab(page, 'Transfers').click();
  await expectScreen(page, 'AllTransfer');
  await open(page, 'AnyTransfer');
  await tab(page, 'Menu').click();
  await entry(page, 'Budget').click();
  // A double press is no second one. It would take along what has been typed.
  const afterDoublePress = () => page.waitForTimeout(500);
  // The first half of the double press changes to the tab, the second hits a tab that is already
  // open. Taken as a press of its own, that would reset the tab to `AllTransfer`, as the single
  // press further down does.
  await tab(page, 'Transfers').dblclick();
  // An immediate check could pass before a late reset shows.
  await afterDoublePress();
  await expectScreen(page, 'AnyTransfer');
  await tab(page, 'Transfers').click();
  await expectScreen(page, 'AllTransfer');
  await tab(page, 'Menu').dblclick();
  await afterDoublePress();
  await expectScreen(page, 'Budget');
  await tab(page, 'Menu').click();
  await expectScreen(page, 'MemberMenu');
  await tab(page, 'Home').click();
  await expectScreen(page, 'MemberHome');
});

/** Settles when the app has taken in what the operator has to tell. */
async function campaignsOf(page: Page): Promise<void> {
  const answer = await page.waitForResponse('**/campaigns/index');
  await answer.finished();
  // The end of the answer says nothing of what the app has made of it, hence the short wait.
  await page.waitForTimeout(200);
}

/** Loads the page anew and logs in, until the campaigns are there. */
async function comeBack(page: Page): Promise<void> {
  await page.reload();
  // The number isn't typed again after the reload, so the app has to remember it.
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText(/Enter your PIN/)).toBeVisible();
  const campaigns = campaignsOf(page);
  await typePin(page, '1234');
  await campaigns;
}

test('slides come before the feature until they are put away, also after the next login', async ({
  page,
}) => {
  const number = await newAccount(page.request);
  const goOn = page.getByRole('button', { name: 'Cashback', exact: true });
  const putAway = page.getByRole('link', { name: "Don't show again" });
  const first = campaignsOf(page);
  await logIn(page, number);
  await first;

  await tab(page, 'Cashback').click();
  // The promotion comes once anyway.
  await expect(goOn).toBeVisible();
  // The first of the two slides is the promotion, which offers no way to put it away; the link
  // comes with the second.
  await expect(putAway).toBeHidden();
  await page.getByRole('button', { name: 'Slide 2 of 2' }).click();
  await expect(putAway).toBeVisible();
  await goOn.click();
  await expectScreen(page, 'AllCashback');

  // Whoever looks elsewhere meanwhile finds the same way on.
  await tab(page, 'Cashback').click();
  await expect(goOn).toBeVisible();
  await tab(page, 'Menu').click();
  await tab(page, 'Cashback').click();
  // No slide is turned this time: the promotion has had its one showing, so the link is there
  // without it.
  await putAway.click();
  await expectScreen(page, 'AllCashback');
  await tab(page, 'Cashback').click();
  await expectScreen(page, 'AllCashback');

  await comeBack(page);
  await tab(page, 'Cashback').click();
  await expectScreen(page, 'AllCashback');
});

test('a press never waits for campaigns', async ({ page }) => {
  // Neither answers the request nor passes it on, so it stays open for the whole test.
  await page.route('**/campaigns/index', () => {});
  await logIn(page, await newAccount(page.request));
  await tab(page, 'Cashback').click();
  await expectScreen(page, 'AllCashback');
});

test('the welcome opens while the balance is on its way, and never later', async ({ page }) => {
  const welcome = { type: 'home', content: JSON.stringify([{ id: 1, template: '<h1>Hello</h1>' }]) };
  // The two delays change places. At first the campaigns come at once and the balance 1.5 seconds
  // later, which leaves time for the welcome. Once this is false, the balance comes at once and
  // the campaigns 1.5 seconds later, when the welcome must not open any more.
  let isFirst = true;
  const late = (isLate: boolean) => new Promise((resolve) => setTimeout(resolve, isLate ? 1500 : 0));
  await page.route('**/campaigns/index', async (route) => {
    await late(!isFirst);
    await route.fulfill({ json: { data: [welcome] } });
  });
  await page.route('**/available-resources/**', async (route) => {
    await late(isFirst);
    await route.continue();
  });
  await logIn(page, await newAccount(page.request));
  await expectScreen(page, 'HomeCampaign');
  await page.getByRole('button', { name: 'Go to the app' }).click();
  await expectScreen(page, 'MemberHome');

  isFirst = false;
  await comeBack(page);
  // Read once without polling, since `comeBack` returns only after the late campaigns have come
  // and the app has had 200 ms for them.
  expect(await shownScreen(page)).toBe('MemberHome');
});
