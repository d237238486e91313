/*
 * Buys, renews, refunds and deletes what drivers need, and upsets the order of answers on the way.
 * `delayFirst` holds back an early answer until the user has chosen something else, and other
 * routes replace answers or lose them. The tests then compare what the screens say with what was
 * really charged, through `paid` and `balance`. Each starts with a new user who has 100 PLN, so
 * amounts can be checked exactly.
 */
import { expect, type Page, test } from '@playwright/test';
import { balance, expectScreen, inApp, open, skipTicketNotice } from './app';
import { addCar, addVehicle, choose, chooseRoute, press } from './driving';
import { newUser, openWallet } from './login';
import { agree, paid } from './paying';

// The same zone in which the test below writes the end of a ticket, a text that carries no zone
// itself.
test.use({ timezoneId: 'Europe/Warsaw' });

async function enter(page: Page) {
  const user = await newUser(page.request, { balance: 100 });
  await openWallet(page, user.number);
  return user;
}

/** Keeps the first answer to a path from the app until `deliver`. */
async function delayFirst(page: Page, path: string) {
  // Three signals in the order they occur: the answer is there, the test lets it go, the app has
  // been given it. `tell` must stand after `when` in the object, because only creating the promise
  // puts its `resolve` into `tell`.
  const [asked, released, delivered] = [0, 1, 2].map(() => {
    let tell = () => {};
    return { when: new Promise<void>((resolve) => (tell = resolve)), tell };
  });
  await page.route(
    `**${path}`,
    async (route) => {
      // The operator is asked at once and only the answer waits. So it belongs to the moment of
      // the request, however late it is delivered. With `times: 1` later requests to the path pass
      // freely and can overtake it.
      const response = await route.fetch();
      asked.tell();
      await released.when;
      await route.fulfill({ response });
      delivered.tell();
    },
    { times: 1 },
  );
  return {
    asked: asked.when,
    // Resolves when the browser has been given the answer, not when the app has drawn anything
    // from it.
    deliver: () => {
      released.tell();
      return delivered.when;
    },
  };
}

const shown = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).first().click();
const toStep = (page: Page, step: number) => press(page, new RegExp(`^Step ${step}`));

test('a parking ticket is the one last chosen, stands in both lists, and can be renewed', async ({
  page,
}) => {
  const { uuid } = await enter(page);
  // Typed with spaces and small letters on purpose; the history further down must show `GD 555AA`.
  await addCar(page, ' gd 555aa ');
  const first = await delayFirst(page, '/test-buy-parking-ticket');
  await press(page, 'Kup bilet');
  for (const choice of ['Kraków', 'Podstrefa A', /180 minut/]) await choose(page, choice);
  // The request for Kraków must be under way before the choice changes, or the held answer would
  // belong to Gdańsk.
  await first.asked;

  await toStep(page, 1);
  await choose(page, 'Gdańsk');
  // Another city makes the zone chosen before invalid, so there is no going on until a new one is
  // picked.
  await expect(page.getByRole('button', { name: 'Next' })).toBeDisabled();
  await choose(page, 'Wrzeszcz');
  await choose(page, /własny czas/);
  // An hour and 30 minutes, which the payment screen must show as `90 MIN`.
  for (const name of ['Hour 1', 'Minute 30', 'OK']) await press(page, name);
  await shown(page, '8.40 PLN');
  // Now the answer for Kraków arrives, after the price for Gdańsk is already shown. The payment
  // must still be for Gdańsk.
  await first.deliver();
  await press(page, 'Go to payment');
  await shown(page, 'Gdańsk Wrzeszcz 90 MIN');
  await press(page, 'Confirm');
  await expectScreen(page, 'ParkingActiveTicketDetail');
  // The ticket has filled bowls, and nobody has said yet whose.
  await press(page, 'Choose an animal');
  await expectScreen(page, 'AnimalFeedersChoice');
  await choose(page, 'Dog');
  await press(page, 'Choose an animal');
  await shown(page, /^2Zebranych misek/);
  await open(page, 'ParkingActiveTicketDetail');
  // Of the 90 minutes a few seconds may have passed, so both 01:30 and 01:29 will do.
  await expect(page.getByRole('timer')).toContainText(/01:(29|30):/);
  // Amounts are in hundredths: `8_40` is 840, for the 8.40 PLN shown above.
  expect(await paid(page.request, uuid)).toEqual([8_40]);

  await press(page, 'Go back');
  await press(page, 'Kup bilet');
  await shown(page, 'Masz już aktywny bilet parkingowy');
  await press(page, 'Rozumiem');
  await tab(page, 'Aktywne');
  await shown(page, 'Ważny do:');
  await tab(page, 'History');
  await press(page, /Gdańsk, Wrzeszcz.*GD 555AA/);
  await shown(page, /^AKTYWNY$/);
  await press(page, 'Ponów');
  await shown(page, 'Masz już aktywny bilet parkingowy');
  await expectScreen(page, 'ParkingHistoryDetail');
  // As if it had been bought on another phone since.
  await page.route('**/fetch-parking-ticket-active', (route) =>
    route.fulfill({ json: { return: { errorCode: 102 } } }),
  );
  await press(page, 'Ponów');
  for (const name of ['Next', 'Next']) await press(page, name);
  await choose(page, /Wrzeszcz.*15 minut/);
  await press(page, 'Go to payment');
  // The first ticket still runs, which the ticket operator says with status 200.
  await press(page, 'Confirm');
  await expect(page.getByRole('alert')).toContainText('Masz już aktywny bilet parkingowy');
  // Still the one payment, so the refused ticket has cost nothing.
  expect(await paid(page.request, uuid)).toEqual([8_40]);
});

test('a parking ticket whose time is over is active no more, also when the operator is out of reach', async ({
  page,
}) => {
  await skipTicketNotice(page);
  await enter(page);
  // Swedish formatting gives `2026-01-31 09:05:00`, year first and without a zone. The ticket has
  // six seconds left, enough to see it active before it ends.
  const validTo = new Date(Date.now() + 6_000).toLocaleString('sv', { timeZone: 'Europe/Warsaw' });
  await page.route('**/fetch-parking-ticket-active', (route) =>
    route.fulfill({ json: { return: { parkingTicket: { description: 'Gdańsk, Wrzeszcz', validTo } } } }),
  );
  await open(page, 'Parking');
  await tab(page, 'Aktywne');
  await press(page, /Aktywny bilet|Wrzeszcz/);
  await shown(page, /^AKTYWNY$/);
  // A handler that does nothing leaves the request without an answer. Routes added later are tried
  // first, so from here on only the passing of time can turn the ticket inactive.
  await page.route('**/fetch-parking-ticket-active', () => {});
  await shown(page, /^NIEAKTYWNY$/);

  await page.route('**/fetch-parking-ticket-active', (route) => route.fulfill({ status: 500, json: {} }));
  await press(page, 'Go back');
  await expect(page.getByTestId('loadFailure')).toBeVisible();
  await expect(page.getByText('Ważny do:')).toBeHidden();
});

test('who has a plate is not told to add one when the list fails, and can delete it', async ({ page }) => {
  const { uuid } = await enter(page);
  await addCar(page, 'GD 1234');
  await press(page, /GD 1234, Zmień/);
  // The plate's screen has to be there before the fault is set, so that the fault meets the list
  // on the way back.
  await expect(page.getByRole('button', { name: 'Delete' })).toBeAttached();
  await page.request.post('/operator/faults', {
    data: { path: '/license-plates', user: uuid, kind: 'refuse' },
  });
  await press(page, 'Go back');
  await shown(page, 'Something went wrong');
  // Advice to add a plate would come as a dialog. A list that failed to load must not be taken for
  // an empty one.
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, /Try again/);

  await press(page, /GD 1234, Zmień/);
  await page.getByRole('button', { name: 'Delete' }).press('Enter');
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await shown(page, 'Nie masz jeszcze żadnych');
  // The counterpart to the failure above: now the list really is empty, and buying must ask for a
  // plate first.
  await open(page, 'Parking');
  await press(page, 'Kup bilet');
  await shown(page, 'najpierw dodaj nową rejestrację');
});

test('a motorway ticket is the one last chosen, and is renewed and refunded', async ({ page }) => {
  const { uuid } = await enter(page);
  await addVehicle(page, 'WX 4242');
  // Replaces the app's token with one that the operator never gave out. The whole purchase below
  // has to succeed all the same.
  await inApp(page, ({ session }) => session.setEtollToken('run out'));
  // Two answers are held: the junctions of A2, which the user leaves, and the price of the first
  // route, whose exit is changed.
  const junctions = await delayFirst(page, '/motorway-junctions?motorway=A2');
  const price = await delayFirst(page, '/tickets/pre-paid');
  await press(page, 'Kup bilet');
  await choose(page, /^A2/);
  await junctions.asked;
  await toStep(page, 1);
  await chooseRoute(page, /^A1 Północ/, 'Rusocin', 'Grudziądz');
  // The junctions of A2 come in only after a route on A1 has been chosen, and must not disturb it.
  await junctions.deliver();
  // The price to Grudziądz has been asked for before the exit becomes Pelplin, so its late answer
  // is the outdated one.
  await price.asked;

  await toStep(page, 2);
  await choose(page, /^Exit/);
  await press(page, 'Pelplin');
  await choose(page, 'Plan ahead');
  // Planning ahead needs a date and an hour, and neither is chosen yet.
  await expect(page.getByRole('button', { name: 'Next', exact: true })).toBeDisabled();
  await page.getByRole('combobox', { name: 'Date' }).click();
  // The 15th of next month exists in every month and lies in the future on whatever day this runs.
  await press(page, 'Next month');
  await page.getByRole('dialog').getByText('15', { exact: true }).click();
  await page.getByRole('combobox', { name: 'Hour' }).click();
  await press(page, 'Choose');
  await press(page, 'Next');
  await shown(page, '3.69 PLN');
  // The price for the old exit arrives last. The amount paid below, `3_69`, shows that it was
  // ignored.
  await price.deliver();
  await press(page, 'Go to payment');
  await shown(page, 'Odcinek A1 Północ Rusocin - Pelplin 36.92 KM');
  await agree(page);
  await press(page, 'Confirm');
  await expectScreen(page, 'EtollTransferFinishing');
  await expectScreen(page, 'AllEtoll');
  expect(await paid(page.request, uuid)).toEqual([3_69]);

  await page.getByRole('button', { name: 'Repeat' }).press('Enter');
  // Waits for the repeated route to be filled in before going on.
  await expect(page.getByRole('radio', { name: 'Now' })).toBeVisible();
  await press(page, 'Next');
  await shown(page, '3.69 PLN');
  await press(page, 'Go back');

  await press(page, /Rusocin - Pelplin/);
  // The refund reaches the operator, but the app sees a broken connection. `times: 1` lets the
  // second try through, which then finds a ticket already refunded.
  await page.route('**/refund', (route) => route.fetch().then(() => route.abort()), { times: 1 });
  for (const name of ['Get a refund', 'Zwróć', 'Ok', 'Get a refund', 'Zwróć']) await press(page, name);
  await shown(page, 'Ticket refunded');
  await press(page, 'Ok');
  await shown(page, 'No active tickets');
  // 100.00 less 3.69 plus 3.69. Had both tries paid out, it would be 103.69.
  await expect.poll(() => balance(page)).toBe('100.00');
  await tab(page, 'History');
  await press(page, /Rusocin - Pelplin/);
  await shown(page, /^Refunded$/);
});
