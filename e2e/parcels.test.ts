/*
 * Drives the sending of parcels through the wallet and compares what the screens say with what the
 * service has booked. Both tests enter as a new sender with 100 PLN and pick lockers on maps that
 * are frames inside the page. The first test carries one sender through three parcels, so its
 * later parts build on the receiver, the history and the bookings that the earlier ones left
 * behind.
 */
import { expect, type Page, test } from '@playwright/test';
import { loseAnswer } from './answers';
import { expectScreen, open } from './app';
import { choose, press } from './driving';
import { newUser, openWallet } from './login';
import { addressParcel, mapOf, pickLocker, SENDER, startParcel } from './parcels';
import { agree, EARLIER, paid, pressImpatiently, UNKNOWN } from './paying';

async function enter(page: Page) {
  const user = await newUser(page.request, { ...SENDER, balance: 100 });
  await openWallet(page, user.number);
  await startParcel(page);
  return user;
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function expectReceiver(page: Page): Promise<void> {
  await press(page, /^Step 3/);
  await expect(page.getByRole('textbox', { name: 'Email address' })).toHaveValue('ola@example.com');
  await expect(page.getByRole('textbox', { name: 'Phone number' })).toHaveValue('600-700-800');
}

test('a parcel is sent from locker to locker, labelled, tracked and sent again', async ({ page }) => {
  test.slow();
  const { uuid } = await enter(page);
  await choose(page, /Medium/);
  await choose(page, /Up to 5000 PLN/);
  await addressParcel(page);
  await pickLocker(page, 'Sender', 'GDA02M');
  await press(page, 'Next');
  await expect(button(page, 'Go to payment')).toBeDisabled();
  // The same locker at both ends must be refused, and the way to the payment stays shut until the
  // recipient's map is switched to another city and another locker is picked.
  await pickLocker(page, 'Recipient', 'GDA02M');
  await expect(page.getByRole('alert')).toContainText('Choose a different parcel locker');
  await expect(button(page, 'Go to payment')).toBeDisabled();
  await mapOf(page, 'Recipient').getByRole('combobox').selectOption('Kraków');
  await pickLocker(page, 'Recipient', 'KRA01M');
  await expect(page.getByText('20.09 PLN')).toBeVisible();
  await press(page, 'Go to payment');
  await expect(page.getByText('InPost parcel B')).toBeVisible();
  await agree(page);
  await pressImpatiently(button(page, 'Confirm'));
  await expectScreen(page, 'InpostTransferFinishing');
  await expectScreen(page, 'Inpost');
  expect(await paid(page.request, uuid)).toEqual([20_09]);

  // Listening starts before the press, as an answer that came in between would be missed.
  const label = page.context().waitForEvent('response', (answer) => answer.url().includes('downloadlabel'));
  await press(page, /^Print label/);
  expect((await label).headers()['content-type']).toBe('application/pdf');

  // The parcel's number is read off its button. Without 24 digits in a row exec gives null and the
  // destructuring throws here.
  const [number] = /\d{24}/.exec(await button(page, /^Ready to be sent/).innerText())!;
  // One request moves the parcel on by one stage, and the app is reloaded once after the last. Two
  // moves bring it to the courier, five more take it out of the list and into the history.
  const moveOn = async (stages: number) => {
    for (let stage = 0; stage < stages; stage++)
      await page.request.post(`/operator/parcels/${number}/move-on`);
    await press(page, 'Reload');
  };
  await moveOn(2);
  await press(page, /^Picked up by the courier/);
  await expect(button(page, /^Print label/)).toBeHidden();
  for (const text of ['Handed in by the sender', 'Share', 'GDA02M', 'KRA01M'])
    await expect(page.getByText(text)).toBeVisible();

  await moveOn(5);
  await expect(page.getByText('No parcels')).toBeVisible();
  await page.getByRole('tab', { name: 'History', exact: true }).first().click();
  await press(page, /^Repeat/);
  await expectReceiver(page);

  await open(page, 'MemberHome');
  await button(page, /Paczka, rozmiar B/)
    .last()
    .click();
  await press(page, 'Repeat');
  await expectReceiver(page);
  await press(page, 'Next');
  await pickLocker(page, 'Sender', 'GDA01M');
  await press(page, 'Next');
  await pickLocker(page, 'Recipient', 'GDA03M');
  await press(page, 'Go to payment');
  await agree(page);
  // Set before the press, so that this parcel is booked while the app can't know it.
  await loseAnswer(page, '/shipments/create');
  await press(page, 'Confirm');
  await expect(page.getByRole('alert')).toContainText(UNKNOWN);
  // Who now chooses another locker learns to which the parcel goes, and may send this one too.
  await press(page, 'Go back');
  await pickLocker(page, 'Recipient', 'GDA02M');
  await press(page, 'Go to payment');
  await agree(page);
  await press(page, 'Confirm');
  // The warning must name the route of the earlier parcel, not the one to GDA02M that was just
  // picked.
  await expect(page.getByRole('alert')).toContainText(new RegExp(`${EARLIER}.*GDA01M → GDA03M`));
  await press(page, 'Confirm');
  await expectScreen(page, 'Inpost');
  // The second amount is the parcel whose answer was lost. The press that brought the warning and
  // the one that accepted it add a single booking between them.
  expect(await paid(page.request, uuid)).toEqual([20_09, 16_99, 16_99]);
});

test('a foreign page or a damaged message picks no locker', async ({ page }) => {
  await enter(page);
  await addressParcel(page);
  const map = mapOf(page, 'Sender');
  // Posts from inside the frame, so the app gets the message from the window of its own map,
  // whatever page that window shows at the time.
  const tell = (text: string) =>
    map.locator('body').evaluate((_, told) => parent.postMessage(told, '*'), text);
  const goTo = (address: string) =>
    map.owner().evaluate((frame: HTMLIFrameElement, to) => void (frame.src = to), address);
  await expect(map.getByRole('combobox')).toBeVisible();
  // Among these are JSON that breaks off and a name that is a number instead of text.
  for (const text of ['', '{"name":', '{"name":7}']) await tell(text);

  // Answered by the test itself, so a page of another origin can be shown without a network.
  await page.route('http://foreign.example/', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'Elsewhere' }),
  );
  await goTo('http://foreign.example/');
  await expect(map.getByText('Elsewhere')).toBeVisible();
  await tell('{"name":"GDA05M"}');
  await goTo('/operator/lockers');
  await expect(map.getByRole('combobox')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button(page, 'Next')).toBeDisabled();

  // The same words from the map itself are heard.
  await tell('{"name":"GDA05M"}');
  await expect(page.getByRole('dialog')).toContainText('GDA05M');
});
