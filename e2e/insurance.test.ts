/*
 * Buys travel and life insurance through the wallet, from the dates to the paid policy, and renews
 * both. The requests to the insurer are recorded by `listen`, and payments are checked with
 * `paid`, so the tests see what was sent and charged as well as what the screens say. Two groups
 * run in far time zones, where a date taken from the phone's own day would come out wrong. The
 * rest covers refusals, missing data and the documents.
 */
import { expect, type Page, test } from '@playwright/test';
import { change, hold } from './answers';
import { expectScreen, inApp, open, skipTour } from './app';
import { choose, press } from './driving';
import { askForTrip, box, consent, field, HOLDER, NEXT_YEAR, pickTrip } from './insuring';
import { logIn, newUser, openWallet } from './login';
import { agree, paid, pressImpatiently } from './paying';

const PATH = '/wallet/insurance/tueuropa';
const UNAVAILABLE = 'Usługa jest chwilowo niedostępna. Spróbuj ponownie później.';

const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).click();

/** The bodies of all requests to one of the insurer's paths, from now on. */
function listen(page: Page, path: string): any[] {
  // The array is returned empty and fills as requests go out. Call it before the step that sends
  // them, and read it after that step is done.
  const bodies: unknown[] = [];
  page.on('request', (request) => request.url().endsWith(PATH + path) && bodies.push(request.postDataJSON()));
  return bodies;
}

async function select(page: Page, name: string, choice: string, nth = 0) {
  await box(page, name).nth(nth).click();
  await page.getByRole('dialog').getByRole('radio', { name: choice, exact: true }).click();
}

/**
 * Both the year and the month have to be chosen before the day exists. The dialog must be gone at
 * the end, or the next box would be pressed while it is still closing.
 */
async function pickBirthday(page: Page, name: string, nth: number) {
  await box(page, name).nth(nth).click();
  for (const name of ['1990', 'May', '14 May 1990']) await press(page, name);
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function payAndList(page: Page) {
  await press(page, /^Zapłać/);
  await press(page, 'Confirm');
  await expectScreen(page, 'AllInsurance');
  await page.getByRole('tab', { name: 'Twoje polisy' }).click();
}

/** A document opens in a window of its own, which has no login. */
async function expectDocument(page: Page, link = page.getByRole('link', { name: 'Pobierz polisę' })) {
  // `window.open` is replaced by a function that notes the address and returns the window itself,
  // so the app sees an opened window and the page stays where it is. The address is then fetched
  // outside the page, and the first five bytes tell whether a PDF came back.
  await page.evaluate(() =>
    Object.assign(window, { open: (address: string) => Object.assign(window, { opened: address }) }),
  );
  await link.click();
  const answer = await page.request.get(await page.evaluate(() => (window as any).opened));
  expect((await answer.body()).toString('latin1', 0, 5)).toBe('%PDF-');
}

async function renewFromOperation(page: Page, title: RegExp) {
  await open(page, 'AllInsurance');
  await open(page, 'MemberHome');
  await page.getByRole('tab', { name: 'History' }).click();
  await page.getByRole('button', { name: title }).first().click();
  await press(page, 'Repeat');
}

test.describe('in Los Angeles', () => {
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('twins insure a trip over the change of the clocks, find the policy and renew it', async ({
    page,
  }) => {
    const { number, uuid } = await newUser(page.request, { ...HOLDER, balance: 1000 });
    await openWallet(page, number);
    const [offers, calculations] = [listen(page, '/offer/get'), listen(page, '/calculation/get')];
    await open(page, 'AllInsurance');
    await press(page, 'Travel');
    await pickTrip(page);
    await select(page, 'Liczba ubezpieczonych*', '2');
    // Both get the same birthday, so the app can't use the date to tell one from the other.
    for (const nth of [0, 1]) await pickBirthday(page, 'Data urodzenia', nth);
    for (const option of ['Aktywność podczas wyjazdu', 'Car Assistance', 'Bezpieczna walizka'])
      await tick(page, option);
    await select(page, 'Rodzaj aktywności', 'Uprawianie sportów wysokiego ryzyka');
    await select(page, 'Liczba walizek', '2');
    await pressImpatiently(button(page, 'Zobacz kalkulację'));
    await choose(page, /^VIP/);
    // One element in the array means that the impatient pressing sent a single request. European
    // clocks change on the last Sunday of March, which falls on the 25th to the 31st, so in any
    // year the trip starts at +01:00 and ends at +02:00. The browser's Los Angeles offset must not
    // show in either.
    expect(offers).toMatchObject([
      {
        insuranceStartDate: `${NEXT_YEAR}-03-24T00:00:00+01:00`,
        insuranceEndDate: `${NEXT_YEAR}-04-02T23:59:00+02:00`,
      },
    ]);
    await press(page, 'Przejdź dalej');
    await expect(shown(page, 'Na adres jan@example.com wysłaliśmy dokumenty')).toBeVisible();
    await field(page, 'Marka').fill('Renault');
    await field(page, 'Model').fill('Megane II');
    await field(page, 'Numer rejestracyjny').fill('WA12345');
    // The name is typed key by key, with a space inside and one at the end. The inner one has to
    // survive the typing and the last one must not be sent.
    await field(page, 'First name').nth(1).pressSequentially('Anna Maria ');
    await field(page, 'First name').nth(2).fill('Jan');
    await field(page, 'Last name').nth(1).fill('Testowa');
    // One last name is still empty, which is enough to block the way on.
    await expect(button(page, 'Przejdź do zgód')).toBeDisabled();
    await field(page, 'Last name').nth(2).fill('Testowy');
    await press(page, 'Przejdź do zgód');
    await consent(page);
    await expect(shown(page, `${NEXT_YEAR}.03.24 - ${NEXT_YEAR}.04.02`)).toBeVisible();
    const [{ insuranceInsureds, insurancePolicyHolder }] = calculations;
    // The holder's number goes out with Jan and with nobody else. As the birthdays are equal, the
    // name has to decide.
    expect(insuranceInsureds.map(({ data }: any) => [data.first_name, data.pesel])).toEqual([
      ['Anna Maria', undefined],
      ['Jan', HOLDER.personalData.pesel],
    ]);
    const given = ['OWU', 'RODO', 'MARKETING'].map((code) => ({ code, value: true }));
    expect(insurancePolicyHolder.agreements).toEqual(given);

    await press(page, 'Go back');
    // The three extras chosen at the start must survive the way back, as must the car's data on
    // the next screen.
    await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(3);
    await press(page, 'Go back');
    await expect(field(page, 'Model')).toHaveValue('Megane II');
    await press(page, 'Przejdź do zgód');
    // Consent is given a second time after coming back. The single payment below shows that going
    // through twice doesn't charge twice.
    await consent(page);
    await payAndList(page);
    // Ten days for two with risky sports, the car, and two suitcases.
    expect(await paid(page.request, uuid)).toEqual([222_00 + 30_00 + 12_00]);
    await press(page, `Turystyczne, ${NEXT_YEAR}-03-24 - ${NEXT_YEAR}-04-02, Active`);
    await expectDocument(page);

    await press(page, 'Go back');
    await press(page, 'Repeat');
    await expect(box(page, 'Data urodzenia')).toHaveText(['1990-05-14', '1990-05-14']);
    // The first renewal began at the policy, the second begins at its payment in the history. Both
    // must bring back the people, while the dates of the trip are chosen anew.
    await renewFromOperation(page, /^Ubezpieczenie w podróży/);
    await pickTrip(page);
    await press(page, 'Zobacz kalkulację');
    await choose(page, /^THE BEST/);
    await press(page, 'Przejdź dalej');
    await expect(field(page, 'First name').nth(1)).toHaveValue('Anna Maria');
    // Steps back must keep the newly chosen variant and dates, not return to those of the old
    // policy.
    await press(page, 'Go back');
    await expect(page.getByRole('radio', { name: /^THE BEST/ })).toBeChecked();
    await press(page, 'Go back');
    await expect(box(page, 'Data podróży')).toHaveText(`${NEXT_YEAR}-03-24 - ${NEXT_YEAR}-04-02`);
  });
});

test.describe('in Tokyo', () => {
  test.use({ timezoneId: 'Asia/Tokyo' });

  test('a life is insured for two authorised persons, and renewed with them', async ({ page }) => {
    const { number } = await newUser(page.request, { ...HOLDER, balance: 1000 });
    await skipTour(page);
    await logIn(page, number);
    // The status arrives after login, and the screens that follow are meant to be opened by a user
    // already known as verified.
    await expect.poll(() => inApp(page, ({ screenProps }) => screenProps().status)).toBe('verified');
    const calculations = listen(page, '/calculation/get');
    await open(page, 'AllInsurance');
    for (const name of ['Life', 'Dalej', 'Wróc', 'Life']) await press(page, name);
    await expect(page.getByRole('checkbox')).toHaveCount(5);
    await agree(page);
    await press(page, 'Dalej');
    await press(page, 'Wczytaj moją datę');
    await select(page, 'Wybierz okres', '12 miesięcy');
    // The period depends on the day of the run, so both dates are read from the screen and serve
    // as the expected values from here on.
    const [first, last] = (await shown(page, /^Od \d/).innerText()).match(/\d{4}-\d\d-\d\d/g)!;
    for (const name of ['Przejdź do kalkulacji', 'Przejdź dalej', 'Wczytaj moje dane'])
      await press(page, name);
    await select(page, 'Type of identity document', 'Passport');
    // Small letters and the space at the end are typed on purpose: the request must carry 'AB
    // 12345'.
    await field(page, 'Passport series and number').pressSequentially('ab 12345 ');
    await select(page, 'Upoważnieni', '2');
    await press(page, 'Przejdź dalej');

    await expectScreen(page, 'LifeInsuranceSalarieds');
    // Keys are field labels, and the place in each list is the person's: Ewa is 0, Olena is 1.
    // Their shares, 60 and 50, make 110 and are too much by intent.
    const typed = {
      'First name': ['Ewa', 'Olena'],
      'Last name': ['Testowa', 'Bondar'],
      PESEL: ['62071823467', '88020345671'],
      City: ['Sopot', 'Gdynia'],
      Address: ['Morska', 'Leśna'],
      'Enter the house number': ['1', '2'],
      Postcode: ['81001', '81002'],
      'Udział w świadczeniu ubezpieczeniowym': ['60', '50'],
    };
    for (const [name, texts] of Object.entries(typed))
      for (const [nth, text] of texts.entries()) await field(page, name).nth(nth).fill(text);
    // Only the second person gets another citizenship. The date of birth and identity card fields
    // filled next are hers, hence 'foreigner' in the request, and the date box is number 0 because
    // there is no other.
    await select(page, 'Citizenship', 'Ukraine', 1);
    await pickBirthday(page, 'Date of birth', 0);
    await field(page, 'Identity card series and number').fill('ua1234567');
    await expect(button(page, 'Przejdź dalej')).toBeDisabled();
    // The letter is dropped, so '4a0' becomes 40. With 60 + 40 = 100 the button lets the user
    // pass.
    await field(page, 'Udział w świadczeniu ubezpieczeniowym').nth(1).fill('4a0');
    await press(page, 'Przejdź dalej');
    await consent(page);
    await expect(shown(page, 'Olena Bondar, 40%')).toBeVisible();
    await expect(shown(page, last)).toBeVisible();
    // The start must be midnight in Poland, not in Tokyo. Either +01:00 or +02:00 will do, since
    // the season depends on when the test runs.
    expect(calculations).toMatchObject([
      {
        insuranceStartDate: expect.stringMatching(`^${first}T00:00:00\\+0[12]:00$`),
        insurancePolicyHolder: {
          data: { document_no: 'AB 12345', document_type: 'PA' },
          telephone: `+48${number}`,
          agreements: [{ code: 'MARKETING' }, { code: 'OWU' }, { code: 'RODO' }],
        },
        insuranceSalarieds: [{ percent: 60 }, { data: { type: 'foreigner', birth_date: '1990-05-14' } }],
      },
    ]);
    await payAndList(page);
    await press(page, `Na życie, ${first} - ${last}, Active`);
    await expectDocument(page);

    await press(page, 'Go back');
    await press(page, 'Repeat');
    await expect(box(page, 'Data urodzenia')).toHaveText('1990-05-14');
    await renewFromOperation(page, /^Ubezpieczenie na życie/);
    await press(page, 'Przejdź do kalkulacji');
    await press(page, 'Przejdź dalej');
    await expect(field(page, 'Passport series and number')).toHaveValue('AB 12345');
    await press(page, 'Przejdź dalej');
    await expectScreen(page, 'LifeInsuranceSalarieds');
    // The corrected share comes back, not the 50 that was typed first.
    await expect(field(page, 'Udział w świadczeniu ubezpieczeniowym').nth(1)).toHaveValue('40');
    await press(page, 'Go back');
    await expect(box(page, 'Upoważnieni')).toHaveText('2');
  });
});

test("the insurer's refusals are told, and a refused payment can be tried again", async ({ page }) => {
  const { number, uuid } = await newUser(page.request, { ...HOLDER, balance: 100 });
  await openWallet(page, number);
  // With `times: 1` the route answers one request and then steps aside, so the next attempt
  // reaches the operator without any clearing up.
  const refuseOnce = (path: string, json: object) =>
    page.route(`**${PATH}${path}`, (route) => route.fulfill({ json }), { times: 1 });
  await askForTrip(page);
  await press(page, 'Przejdź dalej');
  await press(page, 'Przejdź do zgód');
  await refuseOnce('/calculation/get', { status: 'error' });
  await consent(page);
  await expect(shown(page, UNAVAILABLE)).toBeVisible();
  // The same button asks for the calculation again, now without the refusal.
  await press(page, 'Przejdź do płatności');
  await press(page, 'Zapłać 42 PLN');
  await refuseOnce('/status/set', { seted: false });
  await press(page, 'Confirm');
  await expect(shown(page, 'Something went wrong')).toBeVisible();
  await press(page, 'Confirm');
  // Two confirmations and one payment of 42.00: the refused attempt must leave nothing charged.
  await expect.poll(() => paid(page.request, uuid)).toEqual([42_00]);
});

test('what is missing is said: the last day, an offer, an e-mail address', async ({ page }) => {
  // The user has personal data but no e-mail address, unlike those made from the whole `HOLDER`.
  // The documents can't be sent, so the way on stays closed and no request to send them may go
  // out.
  const { number } = await newUser(page.request, { personalData: HOLDER.personalData });
  await openWallet(page, number);
  const mails = listen(page, '/documents/send');
  await askForTrip(page);
  await press(page, 'Przejdź dalej');
  await expect(shown(page, 'uzupełnij w profilu adres e-mail.')).toBeVisible();
  await expect(button(page, 'Przejdź do zgód')).toBeDisabled();
  expect(mails).toEqual([]);

  await open(page, 'InsuranceCalculation');
  // One entry is left of the offer, which isn't enough to choose from, and the screen must say so
  // instead of failing.
  await change(page, `${PATH}/offer/get`, (data) => ({ ...data, offer: data.offer.slice(0, 1) }));
  await press(page, 'Zobacz kalkulację');
  await expect(shown(page, 'Ubezpieczyciel nie ma oferty')).toBeVisible();
  await expect(button(page, 'Przejdź dalej')).toBeDisabled();

  // Offers for days that were changed meanwhile lead nowhere.
  await press(page, 'Go back');
  const release = await hold(page, `${PATH}/offer/get`);
  await press(page, 'Zobacz kalkulację');
  // The dates are touched while the answer is still held back. It is released with only a new
  // first day chosen, and OK must then ask for the end date instead of going on.
  await box(page, 'Data podróży').click();
  await press(page, /^10 /);
  release();
  await press(page, 'OK');
  await expect(shown(page, 'Choose the end date')).toBeVisible();
  // Two things can be closed at this point; the last one in the page is meant.
  await button(page, 'Close').last().click();
  // Leaving with half a period empties the box. The earlier dates don't return, so the next press
  // asks for all dates.
  await expect(box(page, 'Data podróży')).toHaveText('Choose a date');
  await press(page, 'Zobacz kalkulację');
  await expect(shown(page, 'Uzupełnij wszystkie daty!')).toBeVisible();
});

test('each product has four documents to read', async ({ page }) => {
  await openWallet(page, (await newUser(page.request)).number);
  for (const route of ['InsuranceCalculation', 'LifeInsuranceCalculation']) {
    await open(page, route);
    await expectScreen(page, route);
    // The content must be there before the links are counted. `all()` doesn't wait, so the count
    // of four also makes sure that the loop gets the full list.
    await expect(shown(page, route.startsWith('Life') ? 'Wybierz okres' : 'Data podróży')).toBeVisible();
    await expect(page.getByRole('link')).toHaveCount(4);
    for (const link of await page.getByRole('link').all()) await expectDocument(page, link);
  }
});
