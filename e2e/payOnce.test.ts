/*
 * Checks that a payment is booked no more often than the user means it to be, and that the app
 * tells the truth about it when answers are refused, late or lost. Tests start with a user of
 * their own, mostly through begin, and bring the app to a confirmation. Faults come from the
 * service through strike, or from the browser through hold, loseAnswer and routes; either way they
 * must be in place before the press they are meant for. What the app says is then compared with
 * paid, which lists the bookings in hundredths of a PLN, in order.
 */
import { type APIRequestContext, expect, type Page, type Route, test } from '@playwright/test';
import { hold, loseAnswer } from './answers';
import { expectScreen, inApp, middleOf, open, shownScreen, skipTicketNotice } from './app';
import { newAccount, newUser, openWallet } from './login';
import { newMoneybox } from './moneyboxes';
import { agree, agreeToAny, EARLIER, follow, isAskedToStay, paid, pressImpatiently, UNKNOWN } from './paying';
import { sales as tickets } from './sales/transport';
import { sales as vouchers } from './sales/vouchers';

/** Long enough for a browser that repeats a lost request on each connection it still has. */
const FOR_GOOD = 20;

/**
 * A fault without times goes to the operator without that field, since undefined is dropped from
 * JSON.
 */
interface Fault {
  kind: 'refuse' | 'fail' | 'loseRequest' | 'loseAnswer' | 'hold';
  times?: number;
}

const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm' });

/** A user of the test's own who is about to pay. */
async function begin(page: Page, what: 'Buy a gift card' | 'Send money') {
  const number = await newAccount(page.request, { balance: 200 });
  // The two ways lead to different confirmations: this one is opened straight from an address with
  // the phone number in it, the other by way of the wallet and a shop. Both end with the button to
  // confirm in sight.
  if (what === 'Send money') {
    await page.goto(`/?kit=payments&phone=48${number}`);
    await page.getByRole('button', { name: what }).click();
  } else {
    await openWallet(page, number);
    await open(page, 'Entertainment');
    await page.getByRole('button', { name: /^Księgarnia Zakładka/ }).click();
    await page.getByRole('button', { name: 'Buy now' }).click();
  }
  await expect(confirm(page)).toBeVisible();
  // Read from the running app once the confirmation is there. Faults and bookings are both looked
  // up by this id.
  const uuid = await inApp(page, ({ session }) => session.getUuid() as string);
  return { uuid, strike: (path: string, fault: Fault) => strike(page.request, uuid, path, fault) };
}

/**
 * Every fault is sent with 1500 milliseconds. The tests that tap through a held answer rely on
 * this and go on for longer.
 */
const strike = (request: APIRequestContext, user: string, path: string, fault: Fault) =>
  request.post('/operator/faults', { data: { user, path, milliseconds: 1500, ...fault } });

/** What the app says of the payment, once it says something. */
async function outcome(page: Page): Promise<'done' | 'refused' | 'unknown'> {
  let told: string | undefined;
  // Tried again until the app has said something. The screen of a finished purchase is looked for
  // first; an alert counts as unknown if it has that text, and as refused with any other.
  await expect(async () => {
    const alert = page.getByRole('alert');
    if ((await shownScreen(page)) === 'EntertainmentHistoryDetail') told = 'done';
    else if (await alert.isVisible())
      told = (await alert.innerText()).includes(UNKNOWN) ? 'unknown' : 'refused';
    expect(told).toBeDefined();
  }).toPass();
  // By now told is one of the three words, as the block above doesn't pass without one. The cast
  // satisfies the compiler and doesn't mean that the payment went through.
  return told as 'done';
}

/**
 * Where the third entry is missing, the outcome depends on whether the browser repeats the
 * request. Any of the three is then accepted, as long as the bookings agree with it.
 */
const badDays: [name: string, fault: Fault, expected?: string][] = [
  ['refused', { kind: 'refuse' }, 'refused'],
  ['answered with a failure', { kind: 'fail' }, 'unknown'],
  ['lost before it arrives', { kind: 'loseRequest', times: FOR_GOOD }, 'unknown'],
  ['answered in vain', { kind: 'loseAnswer', times: FOR_GOOD }, 'unknown'],
  // Browsers repeat a request themselves when a connection breaks that has served before.
  ['lost once', { kind: 'loseRequest' }],
  ['answered in vain once', { kind: 'loseAnswer' }],
  ['answered late', { kind: 'hold' }, 'done'],
];

for (const [name, fault, expected] of badDays) {
  test(`a payment that is ${name} is booked once at most, and the app says what is true`, async ({
    page,
  }) => {
    const { uuid, strike } = await begin(page, 'Buy a gift card');

    // The code is checked under the same fault; whatever comes of it, the price shown is the price paid.
    await strike('/check-code', fault);
    await page.getByPlaceholder('Discount code').fill('MINUS5');
    await page.getByRole('button', { name: 'Apply the discount code' }).click();
    await agreeToAny(page);
    // The check of the code has to be over before the price is read, or it could still change.
    await expect(confirm(page)).toBeEnabled();
    // Takes the price from the screen and strips it to digits, so 45.00 PLN becomes 4500, the unit
    // of the bookings. This way the test holds whether or not the code was accepted.
    const price = (
      await page
        .getByRole('main')
        .getByText(/^\d+\.\d\d PLN$/)
        .first()
        .innerText()
    ).replace(/\D/g, '');

    await strike('/send-transfer-to-cards-services', fault);
    await strike('/available-resources/get', fault);
    await pressImpatiently(confirm(page));

    const told = await outcome(page);
    if (expected) expect(told).toBe(expected);
    const bookings = await paid(page.request, uuid);
    if (told === 'done') expect(bookings).toEqual([Number(price)]);
    // A refusal leaves no booking and the button alive, so pressing again must pay, and pay once.
    if (told === 'refused') {
      expect(bookings).toEqual([]);
      await pressImpatiently(confirm(page));
      await expectScreen(page, 'EntertainmentHistoryDetail');
      expect(await paid(page.request, uuid)).toEqual([Number(price)]);
    }
    // With the outcome open, the button is dead and further presses add nothing. The money is gone
    // only where the answer was lost on its way back; a failure or a lost request has booked
    // nothing.
    if (told === 'unknown') {
      await expect(confirm(page)).toBeDisabled();
      await pressImpatiently(confirm(page));
      expect(await paid(page.request, uuid)).toEqual(fault.kind === 'loseAnswer' ? [Number(price)] : []);
      await page.getByRole('button', { name: 'Go back' }).click();
      await expectScreen(page, 'EntertainmentDetail');
    }
  });
}

test('who tries a code after a refusal has the new price in sight on a small phone, and no old refusal', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const { strike } = await begin(page, 'Buy a gift card');
  await agree(page);
  await strike('/send-transfer-to-cards-services', { kind: 'refuse' });
  await confirm(page).click();
  await expect(page.getByRole('alert')).toBeInViewport({ ratio: 1 });
  await page.getByPlaceholder('Discount code').fill('minus5');
  const price = page.getByRole('main').getByText('50.00 PLN');
  await price.scrollIntoViewIfNeeded();
  // A consent taken back adds a line below, which must not move the page.
  for (const isTicked of [false, true]) {
    // An ordinary click would scroll the box into view and so move the page itself. A dispatched
    // event leaves the scrolling alone.
    await page.getByRole('checkbox').first().dispatchEvent('click');
    await expect(page.getByRole('checkbox').first()).toBeChecked({ checked: isTicked });
    await page.waitForTimeout(500);
    await expect(price).toBeInViewport({ ratio: 1 });
  }
  await page.getByPlaceholder('Discount code').press('Enter');
  await expect(page.getByText('You save 5.00 PLN')).toBeVisible();
  // It was about the price before.
  await expect(page.getByRole('alert')).toHaveCount(0);
  // Long enough for the page to move.
  await page.waitForTimeout(500);
  await expect(page.getByRole('main').getByText('45.00 PLN', { exact: true })).toBeInViewport({ ratio: 1 });
});

test('the request leaves within the press, and after a success there is no way back to the button', async ({
  page,
}) => {
  // This payment comes with a donation that is booked on its own.
  const { uuid } = await begin(page, 'Send money');
  // Wraps fetch to note which event is being handled at the moment of the call. The global event
  // is set just while its listeners run, so a request sent after an await or a timer would leave
  // undefined here, not click.
  await page.evaluate(() => {
    const { fetch } = globalThis;
    globalThis.fetch = (address, options) => {
      if (String(address).includes('send-transfer')) (globalThis as any).sentWithin = globalThis.event?.type;
      return fetch(address, options);
    };
  });
  await confirm(page).click();
  expect(await page.evaluate(() => (globalThis as any).sentWithin)).toBe('click');
  await expect(page.getByText('Done')).toBeVisible();
  // Going back must skip the confirmation and land on the home screen.
  await page.goBack();
  await expectScreen(page, 'MemberHome');
  // With a donation of 5 % of 2.30.
  expect(await paid(page.request, uuid)).toEqual([230, 12]);
});

test('who taps on and on where the button of the form was pays nothing unseen', async ({ page }) => {
  const { uuid } = await begin(page, 'Send money');
  await open(page, 'AnyTransfer', {
    accountNumber: '61109010140000071219812874',
    recipient: 'Jan',
    title: 'Zwrot',
    amountOperation: '10',
  });
  await page.getByRole('button', { name: 'SEND' }).tap();
  await expect(confirm(page)).toBeVisible();
  // Taps at bare coordinates, without the waiting that a locator does for a button to be ready.
  // The tap lands on whatever is there, as a finger does.
  const tapThere = async () => page.touchscreen.tap(...(await middleOf(confirm(page))));
  // The taps are half a second apart, so the last falls at least 1.5 seconds after the first and
  // must still not pay. After a pause of about a second the next one counts.
  for (let tap = 0; tap < 4; tap++) {
    await tapThere();
    await page.waitForTimeout(500);
  }
  await page.waitForTimeout(500);
  expect(await paid(page.request, uuid)).toEqual([]);
  await tapThere();
  await expect.poll(() => paid(page.request, uuid)).toEqual([1000]);
});

for (const sale of [vouchers[0], tickets[0]]) {
  test(`who taps on and on while they buy ${sale.name} isn't led to buy once more`, async ({ page }) => {
    const buyer = await newUser(page.request, { balance: 200 });
    await skipTicketNotice(page);
    await openWallet(page, buyer.number);
    await sale.reach?.(page, buyer);
    // There the button that buys stands where the one that confirms will be.
    await page.getByRole('main').hover();
    // The wheel acts where the mouse is, hence the hover before it.
    await page.mouse.wheel(0, 5_000);
    await sale.submit(page, buyer);
    await strike(page.request, buyer.uuid, String(sale.path), { kind: 'hold' });
    await confirm(page).click();
    // Measured once, while the button is still there. Later taps go to the same spot, whatever has
    // taken its place.
    const place = await middleOf(confirm(page));
    // Twenty taps with 200 milliseconds before each last four seconds or more. The answer is held
    // for 1.5, so they fall both before and after it.
    for (let tap = 0; tap < 20; tap++) {
      await page.waitForTimeout(200);
      await page.touchscreen.tap(...place);
    }
    await sale.expectDone?.(page);
    await expect(confirm(page)).toHaveCount(0);
    // Who has read it can go on.
    await page
      .getByRole('button', { name: /^(Next|Repeat)$/ })
      .last()
      .click();
    await expect.poll(() => shownScreen(page)).toMatch(/^(MainTalvek|PublicTransportBuyTicket)$/);
  });
}

test('who taps on and on after a lost answer reads what was paid before they pay more', async ({ page }) => {
  const { uuid, strike } = await begin(page, 'Send money');
  await open(page, 'AnyTransfer', { ...person, accountNumber });
  await page.getByRole('button', { name: 'SEND' }).click();
  await loseAnswer(page, '/send-transfer*');
  await confirm(page).click();
  await expect(page.getByRole('alert')).toContainText(UNKNOWN);
  await page.getByRole('button', { name: 'Go back' }).click();
  // Another title makes this a different payment, yet one close enough to the lost one for the app
  // to speak of that first.
  await page.getByRole('textbox', { name: 'Title' }).fill('Zwrot 2');
  await page.getByRole('button', { name: 'SEND' }).click();
  await strike('/send-transfer', { kind: 'hold' });
  await confirm(page).click();
  const place = await middleOf(confirm(page));
  // At least 2.4 seconds of tapping, again longer than the hold. None of these taps may count as
  // consent to the warning that appears meanwhile.
  for (let tap = 0; tap < 8; tap++) {
    await page.touchscreen.tap(...place);
    await page.waitForTimeout(300);
  }
  await expect(page.getByRole('alert')).toContainText(EARLIER);
  // The booking is the first payment, whose answer was lost. The second is made by the deliberate
  // click below.
  expect(await paid(page.request, uuid)).toEqual([1000]);
  await confirm(page).click();
  await expect.poll(() => paid(page.request, uuid)).toEqual([1000, 1000]);
});

test('an amount is the one that was typed, also over a deleted one or in front of the 0', async ({
  page,
}) => {
  await begin(page, 'Send money');
  await open(page, 'AnyTransfer', { amountOperation: '10' });
  const amount = page.getByRole('textbox', { name: 'Amount' });
  const type = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await amount.focus();
  // The 10 is deleted to the last digit before 25 is typed, so nothing of it may come back.
  await type('End', 'Backspace', 'Backspace', '2', '5');
  await expect(amount).toHaveValue('25');
  // 25 grows to 25.5, loses its first two digits from the front and gets a 3 there, which gives
  // 3.5.
  await type('.', '5', 'Home', 'Delete', 'Delete', '3');
  await expect(amount).toHaveValue('3.5');
  // With the field emptied and the caret at its start, 2 and 0 must give 20, without a further 0
  // behind them.
  await type('ControlOrMeta+A', 'Delete', 'Home', '2', '0');
  await expect(amount).toHaveValue('20');
});

test('who leaves before the answer is told of it, and the next payment is left alone', async ({ page }) => {
  const { uuid, strike } = await begin(page, 'Buy a gift card');
  await agree(page);
  await strike('/send-transfer-to-cards-services', { kind: 'hold' });
  await confirm(page).click();
  await page.getByRole('button', { name: 'Go back' }).click();
  await open(page, 'AnyTransfer', { ...person, accountNumber });
  await page.getByRole('button', { name: 'SEND' }).click();
  await expect(page.getByText('10.00 PLN')).toBeVisible();
  // The s flag lets the dots match line breaks, so the notice may run over several lines.
  await expect(page.getByText(/^Done.*50\.00 PLN.*Księgarnia Zakładka/s)).toBeVisible();
  // The late success is told on top of the next confirmation and must not lead away from it.
  expect(await shownScreen(page)).toBe('TransferConfirmation');
  await confirm(page).click();
  await expectScreen(page, 'TransferFinishing');
  await expect.poll(() => paid(page.request, uuid)).toEqual([5000, 1000]);
  // Nor does the offer stand there again for who comes back to it.
  await page.getByRole('tab', { name: 'Menu' }).click();
  await expectScreen(page, 'Entertainment');
});

test('a form takes no key while its payment is awaited, and has the focus again after a refusal', async ({
  page,
}) => {
  const { strike } = await begin(page, 'Send money');
  await open(page, 'AnyTransfer', { ...person, accountNumber });
  await page.getByRole('button', { name: 'SEND' }).click();
  await strike('/send-transfer', { kind: 'refuse' });
  // Two things work together here: the service refuses, and the browser keeps that refusal back
  // until answer is called.
  const answer = await hold(page, '/send-transfer*');
  await confirm(page).click();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expectScreen(page, 'AnyTransfer');
  // Found by its label, which also works for a button hidden from the accessibility tree, where a
  // search by role would find nothing.
  await page.getByLabel('SEND').focus();
  await page.keyboard.press('Enter');
  answer();
  await expect(page.getByText(/can't complete this payment/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'SEND' })).toBeFocused();
});

test('a link waits until the open confirmation is left, and its own says what nobody has checked', async ({
  page,
}) => {
  // Installed before the app loads, so that its timers run on the clock which the test moves.
  await page.clock.install();
  await begin(page, 'Send money');
  const unchecked = page.getByText(/come from the link/);
  await follow(page, 'twirlo?from=x&operation_uuid=stolik-7&amount_operation=128&recipent=Piotr');
  // Moves the page's clock a second per try until the notice shows. The limit of ten seconds is
  // real time.
  await expect(async () => {
    await page.clock.runFor(1_000);
    await expect(page.getByText(/when you leave the payment/)).toBeVisible({ timeout: 200 });
  }).toPass({ timeout: 10_000 });
  // Nor is it replaced while the user looks elsewhere.
  await open(page, 'MemberRecent');
  await page.clock.runFor(3_000);
  await expectScreen(page, 'MemberRecent');
  await open(page, 'Home_TransferConfirmation');
  // The first payment still stands: 2.30 and a donation of 5 %, which is 0.115 and rounds to 0.12,
  // make 2.42. The link's 128.00 hasn't taken its place.
  await expect(page.getByText('2.42 PLN')).toBeVisible();
  await expect(unchecked).toHaveCount(0);

  await page.getByRole('button', { name: 'Go back' }).click();
  // Once the payment is left, the link's own opens between 2.5 and 3 seconds later on the page's
  // clock.
  await page.clock.runFor(2_500);
  await expect(page.getByText('128.00 PLN')).toBeHidden();
  await page.clock.runFor(500);
  await expect(page.getByText('128.00 PLN')).toBeVisible();
  await expect(unchecked).toBeVisible();
});

test("a link that is tapped again doesn't bring back what was paid meanwhile", async ({ page }) => {
  await page.clock.install();
  await begin(page, 'Send money');
  const link = `moneybox/id-${await newMoneybox(page, 'Pizza')}`;
  await open(page, 'MemberHome');
  await follow(page, link);
  await page.getByRole('button', { name: 'Pay in' }).click();
  await agree(page);
  const found = page.waitForResponse('**/v2/wallet/moneyboxes/*');
  await follow(page, link);
  // The second tap on the link must have its answer before the payment is made, or nothing would
  // be waiting that could come back.
  await (await found).finished();
  await confirm(page).click();
  await expectScreen(page, 'AllFundraising');
  // Longer than the three seconds within which a waiting link opens in the test above.
  await page.clock.runFor(5_000);
  await expectScreen(page, 'AllFundraising');
});

test('who looks into the history for what has become of a bill can open its link once more', async ({
  page,
}) => {
  await begin(page, 'Send money');
  await page.getByRole('button', { name: 'Go back' }).click();
  const bill = 'twirlo?from=x&operation_uuid=stolik-7&amount_operation=12&recipent=Piotr';
  await follow(page, bill);
  await loseAnswer(page, '/pay-for-order');
  await confirm(page).click();
  await page.getByRole('link', { name: 'History' }).click();
  await expectScreen(page, 'MemberRecent');
  // Nobody is back at the link any sooner.
  await page.waitForTimeout(1_500);
  await follow(page, bill);
  // The notice shows that the link was taken up again and not passed over as one already seen.
  await expect(page.getByText(/when you leave the payment/)).toBeVisible();
});

test('two equal purchases are two once the page of the first is closed, whatever became of it', async ({
  page,
}) => {
  const { uuid } = await begin(page, 'Send money');
  // Lets each payment reach the service and then breaks the connection, so it is booked while the
  // app sees a failure.
  await page.route('**/send-transfer*', (route) => route.fetch().then(() => route.abort()));
  for (const booked of [[1000], [1000, 1000]]) {
    await open(page, 'AnyTransfer', { ...person, accountNumber });
    await page.getByRole('button', { name: 'SEND' }).click();
    await confirm(page).click();
    await expect(page.getByRole('alert')).toContainText(UNKNOWN);
    expect(await paid(page.request, uuid)).toEqual(booked);
    // Leaving for another screen closes the page of the payment. The next round fills in the same
    // data and must book again without being held up by a warning about the first.
    await open(page, 'AllTransfer');
  }
});

test('a browser asks who loads the page anew as long as an answer is awaited, and no longer', async ({
  page,
}) => {
  const { strike } = await begin(page, 'Send money');
  // Sends a payment whose answer is kept back, and returns the function that lets it go. The
  // browser must have no question before the press and one after it.
  const pay = async () => {
    const answer = await hold(page, '/send-transfer*');
    expect(await isAskedToStay(page)).toBe(false);
    await confirm(page).click();
    expect(await isAskedToStay(page)).toBe(true);
    return answer;
  };
  for (const [kind, told] of [
    ['refuse', "can't complete this payment"],
    ['fail', UNKNOWN],
  ] as const) {
    await strike('/send-transfer', { kind });
    // Starts the payment and releases its answer at once, hence the second pair of brackets.
    (await pay())();
    await expect(page.getByRole('alert')).toContainText(told);
  }
  await open(page, 'AnyTransfer', { ...person, accountNumber });
  await page.getByRole('button', { name: 'SEND' }).click();
  // This answer is never released. Logging out has to end the waiting by itself.
  await pay();
  await open(page, 'MemberProfile');
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  expect(await isAskedToStay(page)).toBe(false);
});

test('who loses the network while paying learns the outcome first', async ({ page, context }) => {
  await begin(page, 'Send money');
  // The network goes first and the request is broken off after it, so the app is already offline
  // when it learns of the failure. It must still tell the outcome before it speaks of the
  // connection.
  await page.route('**/send-transfer*', async (request) => {
    await context.setOffline(true);
    await request.abort();
  });
  await confirm(page).click();
  await expect(page.getByText(UNKNOWN)).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page.getByText('There is no internet connection')).toBeVisible();
});

/**
 * The tests above use these two constants inside their callbacks, which run once the whole file is
 * loaded. The loop below spreads them while it loads, so they must stay above it.
 */
const person = {
  amountOperation: '10',
  // Longer than the operator takes.
  recipient: 'Stowarzyszenie Przyjaciół Szkoły Podstawowej nr 12 w Ostrowie',
  title: 'Zwrot',
  type: 'transfer',
};
const accountNumber = '61109010140000071219812874';

for (const [name, form, params] of [
  ['a user of the app', 'PersonWithAppTransfer', { ...person, mobilePhone: '48600100300' }],
  [
    'a person without it',
    'PersonWithOutAppTransfer',
    { ...person, mobilePhone: '48608901234', accountNumber },
  ],
  ['any account', 'AnyTransfer', { ...person, accountNumber }],
] as const) {
  test(`the form for money to ${name} knows what has become of it`, async ({ page }) => {
    const { uuid, strike } = await begin(page, 'Send money');
    await open(page, form, params);
    const send = page.getByRole('button', { name: 'SEND' });
    const pay = async () => {
      await send.click();
      await expect(confirm(page)).toBeVisible();
      await pressImpatiently(confirm(page));
    };
    const goBack = () => page.getByRole('button', { name: 'Go back' }).click();

    await strike('/send-transfer', { kind: 'refuse' });
    await pay();
    await expect(page.getByText(/can't complete this payment/)).toBeVisible();
    await goBack();
    await expect(send).toBeEnabled();

    await strike('/send-transfer', { kind: 'hold' });
    await pay();
    await goBack();
    // Until the outcome is known nothing more can be sent; then who waits there is told.
    await expect(send).not.toBeInViewport();
    await expectScreen(page, 'TransferFinishing');
    expect(await paid(page.request, uuid)).toEqual([1000]);

    // Going by way of another screen closes the first payment, so the form starts afresh.
    await open(page, 'AllTransfer');
    await open(page, form, { ...params, title: 'Zwrot 2' });
    // The request gets through and is booked, but its answer is dropped. It is set for one
    // request, so the payments after it are answered.
    const answerInVain = async (request: Route) => {
      await request.fetch();
      await request.abort();
    };
    await page.route('**/send-transfer*', answerInVain, { times: 1 });
    await pay();
    await expect(page.getByRole('alert')).toContainText(UNKNOWN);
    await goBack();
    expect(await paid(page.request, uuid)).toEqual([1000, 1000]);

    // Sent again with another title, the user learns which one was made, and may make this one too.
    await page.getByRole('textbox', { name: 'Title' }).fill('Zwrot 3');
    await pay();
    await expect(page.getByRole('alert')).toContainText(new RegExp(`${EARLIER}.*Zwrot 2`));
    // Still two: the impatient presses have brought the warning and not the payment. The next
    // press accepts it and adds the third.
    expect(await paid(page.request, uuid)).toEqual([1000, 1000]);
    await pressImpatiently(confirm(page));
    await expectScreen(page, 'TransferFinishing');
    expect(await paid(page.request, uuid)).toEqual([1000, 1000, 1000]);
  });
}
