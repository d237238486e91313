/*
 * Checks that a second tap on the same spot doesn't trigger whatever has appeared there since the
 * first. Each entry of the table prepares a screen and returns the thing to tap, and names the
 * button expected to take its place. The loop at the end turns every entry into a test: it taps
 * twice at fixed coordinates, proves that the button really lay there and was not set off, and
 * then taps it on purpose to see that it works.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { findBrowser } from '../scripts/browser.mjs';
import { expectScreen, inApp, middleOf, open } from './app';
import { newNumber, newUser, openWallet } from './login';
import { send } from './paying';

test.use({
  // A camera that shows a test picture and is always allowed.
  launchOptions: {
    executablePath: findBrowser(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Opens the wallet of somebody new, to whom so many bills have come by mail. */
async function enter(page: Page, facts?: Parameters<typeof newUser>[1], bills = 0) {
  const { number, uuid } = await newUser(page.request, facts);
  // One after another, so the bills have all been posted before the wallet opens and first loads
  // its lists.
  for (let sent = 0; sent < bills; sent++) await page.request.post(`/operator/bills/${uuid}`);
  await openWallet(page, number);
}

/**
 * Facts for a user whose questionnaire is largely filled in. The photo case takes them as they
 * are; the questionnaire case adds a passport.
 */
const ADULT = {
  status: 'active',
  email: 'jan@example.com',
  personalData: {
    citizenship: 'DE',
    dateBirth: '1990-05-14',
    address: 'Morska',
    houseNumber: '4',
    zipCode: '80-001',
    city: 'Gdańsk',
    incomeSource: 'umowa',
    monthlyTurnover: 'less_2000',
  },
};

interface DoubleTap {
  /** Leads to what is tapped twice. */
  first: (page: Page) => Promise<Locator>;
  /** What then stands under the finger. */
  next: (page: Page) => Locator;
  /**
   * The window for this case. Layout decides whether the second button comes to lie under the
   * first, so changing a size can make the check for the finger's place fail.
   */
  size?: { width: number; height: number };
}

/**
 * Each key completes the title `who taps twice doesn't …`, so it names the harm that the second
 * tap would do.
 */
const DOUBLE_TAPS: Record<string, DoubleTap> = {
  'pay a request for money': {
    size: { width: 375, height: 667 },
    // The asker is a second new user, made on the spot. The request has to be sent before the
    // wallet of `me` opens, where it is then found by its title.
    first: async (page) => {
      const me = await newUser(page.request, { balance: 500 });
      await send(page, 'transfer-request', await newUser(page.request), me, 'Tickets');
      await openWallet(page, me.number);
      await button(page, /PLN, Tickets,/).click();
      return button(page, 'Accept');
    },
    next: (page) => button(page, 'Yes'),
  },
  'delete for good what was selected': {
    // Both bills go to the bin first. There `Select all` is tapped, and the `Delete` that follows
    // would remove them for good.
    first: async (page) => {
      await enter(page, {}, 2);
      await open(page, 'DocumentsSaved');
      await button(page, 'Select all').click();
      await button(page, 'Delete').click();
      await open(page, 'TrashDocumentsAll');
      return button(page, 'Select all');
    },
    next: (page) => button(page, 'Delete'),
  },
  'delete the next attachment too': {
    first: async (page) => {
      await enter(page, { balance: 10 });
      await button(page, /Na start/).click();
      await expectScreen(page, 'Home_PreviewOperation');
      // Runs inside the app, using the app's own data sources and the route of the operation just
      // opened.
      await inApp(page, async ({ DataSource, activeRoute }) => {
        const body = { uuid: activeRoute().params.operationUuid };
        // The route knows the operation by its uuid, but attachments are stored under
        // `operationId`, so that is looked up first.
        const { data } = await DataSource.use('laravelWalletApi').read('/wallet/user-operations/show', {
          body,
        });
        // Awaited one by one, so `last.pdf` is stored before `first.pdf`. Once `first.pdf` is
        // deleted, the button of `last.pdf` is expected to move to its place.
        for (const name of ['last.pdf', 'first.pdf']) {
          const uri = URL.createObjectURL(new Blob(['%PDF-1.4']));
          await DataSource.use('attachmentsApi').post('/store', {
            body: { user_operation_id: data.data.operationId, file: { uri, name, type: 'application/pdf' } },
          });
        }
      });
      return button(page, 'Delete: first.pdf');
    },
    next: (page) => button(page, 'Delete: last.pdf'),
  },
  'send an empty answer to the staff of a collection': {
    first: async (page) => {
      await enter(page);
      const conversation = [{ id: 1, message: 'Whose land is it?', created_at: '2026-01-01 10:00:00' }];
      // The conversation comes from here, so no collection with id 7 has to exist at the operator.
      await page.route('**/wallet/moneyboxes/7', (route) =>
        route.fulfill({ json: { data: { conversation } } }),
      );
      await open(page, 'FundraisingMessages', { id: 7 });
      return button(page, 'Write a message');
    },
    next: (page) => button(page, 'Send'),
  },
  'apply for legal assistance': {
    size: { width: 412, height: 780 },
    first: async (page) => {
      await enter(page);
      await open(page, 'MemberMenu');
      const tile = button(page, 'Legal assistance');
      // Where the tile stands on the screen decides what the next screen puts under the finger, so
      // it is brought to the middle and not just into view.
      await tile.evaluate((element) => element.scrollIntoView({ block: 'center' }));
      return tile;
    },
    next: (page) => button(page, 'I want to join'),
  },
  'throw away the mail that it opens': {
    first: async (page) => {
      // Eight bills make a list long enough for its last row to stand low, where the opened mail
      // is expected to have its `Delete`.
      await enter(page, {}, 8);
      await open(page, 'EmailsInbox');
      await page.getByRole('tab', { name: 'Received' }).click();
      return button(page, /^Wodociągi/).last();
    },
    next: (page) => button(page, 'Delete'),
  },
  'save the last step of the questionnaire unread': {
    first: async (page) => {
      // `newNumber` gives the passport a number made for this run instead of a fixed one shared by
      // repeated runs.
      await enter(page, { ...ADULT, personalData: { ...ADULT.personalData, passport: `EA${newNumber()}` } });
      await open(page, 'ProfilePersonalData');
      await button(page, /^Step 3 of/).click();
      return button(page, 'Next');
    },
    next: (page) => button(page, 'Save'),
  },
  'throw away the photo that was taken': {
    first: async (page) => {
      await enter(page, ADULT);
      await open(page, 'IdentifyVerificationSteps');
      await page.getByRole('textbox', { name: 'PESEL' }).fill('70010112341');
      await button(page, /^Step 5 of/).click();
      await button(page, 'Take a photo').click();
      // The button that opened the dialog has the same name, so the search is limited to the
      // dialog.
      return page.getByRole('dialog').getByRole('button', { name: 'Take a photo' });
    },
    next: (page) => button(page, 'Retake the photo'),
  },
  'send another code to a new number': {
    // Begins without `enter`, as this happens while nobody is logged in yet.
    first: async (page) => {
      await page.goto('/');
      await button(page, 'Poland').click();
      await page.getByRole('textbox', { name: 'Enter your phone number' }).fill(newNumber());
      return button(page, 'LOG IN');
    },
    next: (page) => page.getByRole('link', { name: 'Send the SMS with the code again' }),
  },
};

// A busy machine may tap so late that a person would have read what stands there.
test.describe.configure({ retries: 3 });

// `first` and `next` only find things; all tapping that is being tested happens here, alike for
// every entry.
for (const [what, { first, next, size }] of Object.entries(DOUBLE_TAPS)) {
  test(`who taps twice doesn't ${what}`, async ({ page }) => {
    if (size) await page.setViewportSize(size);
    const tapped = await first(page);
    // A trial does all the waiting of a click, until the element is visible, still and enabled,
    // but doesn't press. Without it the place could be measured in the middle of a transition.
    await tapped.click({ trial: true });
    const place = await middleOf(tapped);
    // Taps a point and not an element. A locator would follow its element or wait for it, whereas
    // a finger hits whatever is there.
    await page.touchscreen.tap(...place);
    await page.waitForTimeout(500);
    // The second tap comes at least half a second after the first, and not before the new button
    // is there to be hit.
    await next(page).waitFor();
    await page.touchscreen.tap(...place);
    // Long enough for the operator's answer.
    await page.waitForTimeout(500);
    // Had the second tap worked, the button would by now be gone or disabled.
    await expect(next(page)).toBeEnabled();
    const { x, y, width, height } = (await next(page).boundingBox())!;
    // Without this the test would also pass if the second tap had landed beside the button. A
    // button at x 20, y 600 that is 335 wide and 48 high contains the point 187, 620, as 20 < 187
    // < 355 and 600 < 620 < 648.
    const isUnder = x < place[0] && place[0] < x + width && y < place[1] && place[1] < y + height;
    expect(isUnder, 'the finger was on it').toBe(true);

    // A later, deliberate tap must still work, so a button that is simply dead doesn't pass.
    await next(page).tap();
    await expect(next(page)).toBeHidden();
  });
}
