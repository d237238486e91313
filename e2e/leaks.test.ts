/*
 * Checks that nothing one user types or owns can be found by the next user who logs in on the same
 * page, and that secrets stay out of storage, addresses and the console. Each flow has a begin,
 * which leaves recognisable values behind, and a search, which later goes back to where they could
 * turn up. Calls to look along the way feed a shared list of traces, which is searched for those
 * values at the end. The page must not reload in between, as that would empty its memory and hide
 * a leak.
 */
import { expect, type Page, test } from '@playwright/test';
import { expectScreen, inApp, open, skipTour } from './app';
import { choose, press } from './driving';
import { box, consent, field, HOLDER, pickTrip } from './insuring';
import { expectHome, logIn, newUser, typePin } from './login';
import { found, type Trace, watch } from './traces';

test.use({ actionTimeout: 15_000 });

/** What the first user types. Nothing else in the wallet reads like any of it. */
const TYPED = {
  'questionnaire: street': 'Jarzębinowa',
  'loan: amount': '2917.43',
  'loan: name': 'Kunegunda',
  'loan: PESEL': '44051401359',
  'loan: city': 'Szczebrzeszyn',
  'insurance: traveller': 'Bonifacy',
  'assistant: question': 'Can my aunt Eulalia disinherit me?',
  'assistant: unsent': 'And my uncle Teofil?',
  'help desk: message': 'My neighbour Gerwazy owes me money',
  'help desk: unsent': 'So does Protazy',
  'tips: company': 'Pod Zielonym Borsukiem',
  'tips: worker': 'Scholastyka',
};
/** No port, year or amount begins with a nought. */
const PINS = { first: '0739', next: '0846' };

/**
 * The same text may be in the page several times, some of them hidden. Taking the first visible
 * one keeps Playwright from refusing an ambiguous match.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

async function reach(page: Page, route: string, params?: object) {
  await open(page, route, params);
  await expectScreen(page, route);
}

async function next(page: Page, button: string, route: string) {
  await press(page, button);
  await expectScreen(page, route);
}

/**
 * Each list must be gone before the next one is opened, or its radiogroup could be mistaken for
 * the new one.
 */
async function select(page: Page, choices: Record<string, string>) {
  for (const [name, choice] of Object.entries(choices)) {
    await page.getByRole('combobox', { name }).click();
    await choose(page, choice);
    await expect(page.getByRole('radiogroup')).toBeHidden();
  }
}

/**
 * Returns a locator, not an element, so callers can still use it to check that the box is hidden
 * after the dialog closes.
 */
async function openHelpDesk(page: Page) {
  await reach(page, 'MemberHome');
  await press(page, 'Help');
  await page.getByRole('menuitem', { name: /chat/i }).click();
  return page.getByRole('dialog').getByRole('textbox');
}

/**
 * Flows receive this so they can record a moment that has passed by the time they return.
 */
type Look = () => Promise<void>;

/** What one user begins and leaves, and where the next one would come upon it. */
const FLOWS: Record<string, Record<'begin' | 'search', (page: Page, look: Look) => Promise<void>>> = {
  questionnaire: {
    async begin(page) {
      await reach(page, 'ProfilePersonalData');
      await press(page, /^Step 2 of/);
      await field(page, 'Enter the street').fill(TYPED['questionnaire: street']);
      // Answers are kept when a step becomes complete, or is so no longer.
      await field(page, 'City').clear();
      // getItem gives null until the answers are stored, so this waits for the saving that the
      // cleared City sets off.
      await page.waitForFunction(() => localStorage.getItem('@quintaro_STORAGED_PERSONAL_DATA'));
    },
    async search(page, look) {
      await reach(page, 'ProfilePersonalData');
      // The form has to be up before the missing dialog means anything; on a screen still loading
      // there would be none either.
      await expect(field(page, 'First name')).toBeVisible();
      await look();
      await expect(page.getByRole('dialog'), 'an offer to go on with unfinished answers').toHaveCount(0);
    },
  },

  loan: {
    async begin(page) {
      await reach(page, 'AasaNewLoan');
      await field(page, 'Loan amount').fill(TYPED['loan: amount']);
      await select(page, { 'Repayment period': '12' });
      await next(page, 'Next', 'AasaNewLoanFormStep2');
      await field(page, 'First name').fill(TYPED['loan: name']);
      await field(page, 'PESEL').fill(TYPED['loan: PESEL']);
      await next(page, 'Next', 'AasaNewLoanFormStep3');
      // The application is left on its third step, unsent, with answers on all three steps.
      await field(page, 'City').fill(TYPED['loan: city']);
    },
    async search(page, look) {
      for (const [route, question] of [
        ['AasaNewLoan', 'Loan amount'],
        ['AasaNewLoanFormStep2', 'PESEL'],
        ['AasaNewLoanFormStep3', 'City'],
      ]) {
        await reach(page, route);
        // Waiting for a question of each step makes sure that the look sees the form and not an
        // empty screen.
        await expect(field(page, question)).toBeVisible();
        await look();
      }
    },
  },

  insurance: {
    async begin(page) {
      await reach(page, 'InsuranceCalculation');
      await pickTrip(page);
      await box(page, 'Data urodzenia').click();
      // These three presses pick the birthday that the test later looks for as 1987-05-19.
      for (const name of ['1987', 'May', '19 May 1987']) await press(page, name);
      await next(page, 'Zobacz kalkulację', 'InsurancePreForm');
      await next(page, 'Przejdź dalej', 'InsuranceForm');
      // Counting starts at 0, so nth(1) is the second person's field.
      await field(page, 'First name').nth(1).fill(TYPED['insurance: traveller']);
      await field(page, 'Last name').nth(1).fill('Testowy');
      await next(page, 'Przejdź do zgód', 'InsuranceAgreements');
      await consent(page);
      await expect(shown(page, TYPED['insurance: traveller'])).toBeVisible();
    },
    async search(page, look) {
      for (const step of ['Calculation', 'PreForm', 'Form', 'Agreements', 'Confirmation']) {
        await reach(page, `Insurance${step}`);
        await look();
      }
    },
  },

  assistant: {
    async begin(page) {
      await open(page, 'ChatAI_1');
      await field(page, 'Ask a question').fill(TYPED['assistant: question']);
      await press(page, 'Send');
      await expect(page.getByRole('button', { name: 'Copy' })).toBeVisible();
      // One question has been sent and another stays in the box, so both kinds of leftover are
      // there to be found.
      await field(page, 'Ask a question').fill(TYPED['assistant: unsent']);
    },
    async search(page, look) {
      await open(page, 'ChatAI_1');
      await expect(field(page, 'Ask a question')).toBeVisible();
      await look();
      await press(page, 'More options');
      await page.getByRole('menuitem', { name: 'History' }).click();
      await expect(shown(page, 'No history')).toBeVisible();
    },
  },

  'help desk': {
    async begin(page, look) {
      const message = await openHelpDesk(page);
      await message.fill(TYPED['help desk: message']);
      await press(page, 'Send');
      await expect(shown(page, TYPED['help desk: message'])).toBeVisible();
      await message.fill(TYPED['help desk: unsent']);
      // The look has to come before Escape, because the unsent message is hidden once the dialog
      // closes.
      await look();
      await page.keyboard.press('Escape');
      await expect(message).toBeHidden();
    },
    async search(page, look) {
      const message = await openHelpDesk(page);
      await expect(message).toBeVisible();
      await look();
      await page.keyboard.press('Escape');
      await expect(message).toBeHidden();
    },
  },

  tips: {
    async begin(page) {
      await open(page, 'HomeDovrin');
      await page.getByRole('checkbox', { name: /I consent/ }).click();
      await press(page, 'Confirm');
      await press(page, 'Add a new company');
      await page.getByRole('textbox', { name: 'Company name' }).fill(TYPED['tips: company']);
      await page.getByRole('textbox', { name: 'Phone number' }).fill('585000111');
      await press(page, 'Save');
      await press(page, 'Ok');
      await expect(page.getByRole('radio', { name: TYPED['tips: company'] })).toBeChecked();
      await press(page, 'More options');
      await page.getByRole('menuitem', { name: "Add a worker's QR code" }).click();
      // The name is left unsaved in the open form, which is also where fetchDocument starts.
      await page.getByRole('textbox', { name: 'First name' }).fill(TYPED['tips: worker']);
    },
    async search(page) {
      await open(page, 'HomeDovrin');
      await page.getByRole('checkbox', { name: /I consent/ }).click();
      await press(page, 'Confirm');
      await expect(shown(page, 'any companies yet')).toBeVisible();
    },
  },
};

/** The address under which the page holds a document of the user's. */
async function fetchDocument(page: Page): Promise<string> {
  // Not awaited here: the promise is fulfilled only when the download below makes its file, so
  // waiting at this point would hang.
  const address = page.evaluate(
    () =>
      new Promise<string>((tell) => {
        const make = URL.createObjectURL;
        // The replacement serves one call. It puts the real function back, makes the address with
        // it, reports it and hands it on, so the page gets its document as usual.
        URL.createObjectURL = (file) => {
          URL.createObjectURL = make;
          const made = make(file);
          tell(made);
          return made;
        };
      }),
  );
  // This leaves the worker's form, so tips must stay the last of the flows to begin.
  await press(page, 'Go back');
  await press(page, 'More options');
  await page.getByRole('menuitem', { name: 'Download QR codes' }).click();
  await expect(page.getByRole('document', { name: 'codes.pdf' })).toContainText(TYPED['tips: company']);
  return address;
}

/**
 * Fetching an address that has been revoked rejects, which gives false; any response at all gives
 * true.
 */
const opens = (page: Page, address: string) =>
  page.evaluate((file) => fetch(file).then(Boolean, () => false), address);

/**
 * Needs a user with a card and the first PIN. The spaces are taken out, so 1234 5678 9012 3456
 * would be returned as 1234567890123456.
 */
async function revealCard(page: Page): Promise<string> {
  await open(page, 'HomeCard');
  await page.getByRole('button', { name: 'Show: Card number' }).first().click();
  await page.getByRole('dialog').getByLabel('Enter your PIN').fill(PINS.first);
  return (await shown(page, /^\d{4}( \d{4}){3}$/).innerText()).replaceAll(' ', '');
}

/**
 * The name becomes part of the keys, so the tokens of both users fit into one object without
 * overwriting each other.
 */
const tokens = (page: Page, whose: string) =>
  inApp(
    page,
    ({ session }, name) => ({
      [`${name}'s token`]: session.getToken() as string,
      [`${name}'s token for tips`]: session.getDovrinToken() as string,
    }),
    whose,
  );

const at = (traces: Trace[], ...places: Trace['place'][]) =>
  traces.filter(({ place }) => places.includes(place));

test('what a user has begun is gone for the next one, and no secret is ever stored, logged or in an address', async ({
  page,
}) => {
  // Triples the time limit, as the test goes through every flow twice.
  test.slow();
  const [first, second] = await Promise.all([
    newUser(page.request, { ...HOLDER, firstName: 'Mścisław', pin: PINS.first, balance: 1000 }),
    // Only somebody without documents is offered unfinished answers.
    newUser(page.request, { pin: PINS.next, personalData: { identityCard: '' } }),
  ]);
  // Only the first user gets a card, so the second must be told at the end that there is none.
  await page.request.post(`/operator/give/cards/${first.uuid}`);
  // The watch starts before the first login because the last checks cover the whole run.
  const { traces, look } = await watch(page);
  await skipTour(page);
  const isKnown = () =>
    expect.poll(() => inApp(page, ({ screenProps }) => screenProps().status)).toBeTruthy();

  await logIn(page, first.number, PINS.first);
  await isKnown();
  let loads = 0;
  // Counting begins after the first login, so the page's opening load is left out and the total
  // must stay 0.
  page.on('load', () => loads++);
  for (const [name, { begin }] of Object.entries(FLOWS))
    await test.step(`the first one begins: ${name}`, async () => {
      await begin(page, look);
      await look();
    });
  const file = await fetchDocument(page);
  // The document must open now, or its failing to open after the logout would prove nothing.
  expect(await opens(page, file)).toBe(true);
  const secrets = {
    PIN: PINS.first,
    PESEL: HOLDER.personalData.pesel,
    'typed PESEL': TYPED['loan: PESEL'],
    'card number': await revealCard(page),
    ...(await tokens(page, 'the first user')),
  };
  // The card number is on the screen at this point, and the next check needs it among the traces.
  await look();
  const theirs = { ...TYPED, ...secrets, birthday: '1987-05-19', email: HOLDER.email, name: 'Mścisław' };
  // Each fact is searched for by itself. One that is empty or was not seen lands in this list,
  // since its absence later would say nothing about a leak.
  const unseen = Object.entries(theirs).filter(
    ([name, fact]) => !fact || !found({ [name]: fact }, traces).length,
  );
  expect(unseen, 'what the watch misses even while they are there').toEqual([]);

  await open(page, 'MemberProfile');
  await press(page, 'Log out');
  await field(page, 'Enter your phone number').fill(second.number);
  await press(page, 'LOG IN');
  await expect(shown(page, /Enter your PIN/)).toBeVisible();
  // Marks where the second user's traces begin. With 120 traces so far, slice(120) drops numbers 0
  // to 119, which rightly hold the first user's data.
  const sinceThen = traces.length;
  await look();
  await typePin(page, PINS.next);
  await expectHome(page);
  await isKnown();
  await look();
  // Latest first: the assistant's screen takes the help button away, and with it what was begun at the help desk.
  for (const [name, { search }] of Object.entries(FLOWS).reverse())
    await test.step(`the next one searches: ${name}`, async () => {
      await search(page, look);
      await look();
    });
  await open(page, 'HomeCard');
  await expect(shown(page, 'You have no card yet')).toBeVisible();
  await look();

  expect(loads, 'a reload would have swept the memory').toBe(0);
  // Soft checks let the test go on, so one run reports all the kinds of leak it finds.
  expect.soft(await opens(page, file), 'their document').toBe(false);
  expect.soft(found(theirs, traces.slice(sinceThen)), 'what the next user finds').toEqual([]);
  expect.soft(found(TYPED, at(traces, 'storage', 'console')), 'answers in the clear').toEqual([]);
  // The second user's tokens must be read while that session is open; both users' secrets are then
  // sought in the whole run, not just its second half.
  const allSecrets = { ...secrets, 'next PIN': PINS.next, ...(await tokens(page, 'the next user')) };
  expect(found(allSecrets, at(traces, 'storage', 'address', 'console')), 'secrets in the clear').toEqual([]);
});
