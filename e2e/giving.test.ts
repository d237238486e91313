/*
 * Covers giving and sharing: donations to foundations, a referral link, and bowls collected for
 * animals in a group. Each test makes its own user through `enter`, acts on the screens, and then
 * checks the outcome where it counts, in the history, the recorded payments or the clipboard. The
 * group test runs two people side by side, the second in a browser context of their own, and hands
 * the link from the first one's SMS to the second. Its helpers therefore take the page to act on
 * as an argument.
 */
import { expect, type Page, test } from '@playwright/test';
import { expectScreen, open, skipTour } from './app';
import { addCar, choose, press } from './driving';
import { enterNumber, newUser, openWallet, typePin } from './login';
import { agree, follow, paid } from './paying';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const shown = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
const tab = (page: Page, name: string) => page.getByRole('main').getByRole('tab', { name }).click();
/**
 * Waits for the notice first, since the clipboard may hold something older until then.
 */
const copied = async (page: Page) => {
  await shown(page, /copied/i);
  return page.evaluate(() => navigator.clipboard.readText());
};

async function enter(page: Page) {
  const user = await newUser(page.request, { balance: 100 });
  await openWallet(page, user.number);
  return user;
}

test('a donation goes to the foundation on the screen, is repeated, and counted', async ({ page }) => {
  const { uuid } = await enter(page);
  const amount = page.getByRole('textbox', { name: 'Amount' });
  await open(page, 'MainDonation');
  await page.getByRole('textbox', { name: 'Search' }).fill('łapy');
  await expect(page.getByRole('button', { name: /Ciepły Dom/ })).toBeHidden();
  await press(page, /Cztery Łapy/);
  // Left behind on purpose. The next foundation opens with payment disabled, which shows that the
  // 99 typed here did not follow along.
  await amount.fill('99');

  await open(page, 'FoundationContainer', { id: 3 });
  await shown(page, /Sprzątamy plaże/);
  await expect(page.getByRole('button', { name: 'Go to payment' })).toBeDisabled();
  await amount.fill('10.1');
  await press(page, 'Go to payment');
  await press(page, 'Confirm');
  await shown(page, 'Thank you!');
  await page.getByRole('button', { name: 'Close' }).click({ position: { x: 10, y: 10 } });
  await expect(amount).toHaveValue('');

  await tab(page, 'History');
  await shown(page, 'Amount: 10.10 PLN');
  // Brings the old amount back into the form, where it is changed before paying, so the second
  // donation differs from the first.
  await page.getByRole('link', { name: 'Change the amount' }).click();
  await expect(amount).toHaveValue('10.10');
  await amount.fill('20.2');
  await press(page, 'Go to payment');
  await press(page, 'Confirm');
  await expectScreen(page, 'DonationTransferFinishing');
  // Nothing is pressed between these two checks: the finishing screen has to lead back by itself.
  await expectScreen(page, 'MainDonation');

  await tab(page, 'History');
  await shown(page, 'Number of donations: 2 so far');
  // 10.10 and 20.20 add up to 30.30, which this text shows without its last zero.
  await shown(page, 'for a total of 30.3 PLN');
  await expect(page.getByText('Fundacja Zielony Brzeg').filter({ visible: true })).toHaveCount(2);
  expect((await paid(page.request, uuid)).sort()).toEqual([1010, 2020]);
});

test('a referral link is shared once the consents are saved, and its click is reported', async ({ page }) => {
  await enter(page);
  await open(page, 'Affiliate');
  // A single consent is not enough, so the button has to stay disabled until `agree` has dealt
  // with the rest.
  await page.getByRole('checkbox').first().click();
  await expect(page.getByRole('button', { name: 'Share' })).toBeDisabled();
  await agree(page);

  // Only the first attempt to save the consents fails. The dialog is then closed and the second
  // press goes to the server, so the link is copied only after a successful save.
  await page.route('**/set-agreement', (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });
  await press(page, 'Share');
  await page.getByRole('dialog').getByRole('button').last().click();
  await press(page, 'Share');
  // Fetching the link counts as a click on it, and it is fetched once, which is why the counter
  // below must read exactly 1.
  expect(await (await page.request.get(await copied(page))).text()).toContain('Zelvora');

  await page.mouse.move(300, 190);
  await page.mouse.down();
  await page.mouse.move(100, 190, { steps: 5 });
  await page.mouse.up();
  // Climbs two levels from the label to the element that also holds the number; the two run
  // together in its text.
  await expect(page.getByText('Link clicks:').locator('../..')).toHaveText(/Link clicks:1$/);
});

test('a parking ticket fills a bowl; a group is made, invited to by SMS, joined by its link and left', async ({
  page,
  browser,
}) => {
  const option = async (on: Page, name: string) => {
    await press(on, 'More options');
    await on.getByRole('menuitem', { name }).click();
  };
  const chooseAnimal = async (on: Page, name: string) => {
    await choose(on, name);
    await press(on, 'Choose an animal');
    await expectScreen(on, 'AnimalFeeders');
  };
  await enter(page);
  await open(page, 'AnimalFeeders');
  await chooseAnimal(page, 'Cat');
  await option(page, 'Create a group');
  await shown(page, 'Osób w grupie: 1');

  // The ticket needs a car. The group already exists at this point, so the bowl that the ticket
  // earns is counted for it, as the "1" below shows.
  await addCar(page, 'KR 12345');
  await press(page, 'Kup bilet');
  for (const choice of ['Kraków', 'Podstrefa A', /30 minut/]) await choose(page, choice);
  await press(page, 'Go to payment');
  await press(page, 'Confirm');
  await shown(page, 'Napełniłeś miskę dla kota');
  await press(page, 'Ok');
  await open(page, 'AnimalFeeders');
  await shown(page, /^1Zebranych w grupie/);

  await press(page, 'Invite');
  await shown(page, 'Użytkownik Zelvora');
  for (const name of [/^Piotr/, /^Bartek/]) await page.getByRole('checkbox', { name }).click();
  // Not awaited here, because it has to listen before the press that opens the SMS. It stops the
  // navigation, so the page stays where it is, and hands back the address.
  const opened = page.evaluate(
    () =>
      new Promise<string>((resolve) =>
        (window as any).navigation.addEventListener('navigate', (event: any) => {
          event.preventDefault();
          resolve(event.destination.url);
        }),
      ),
  );
  await press(page, 'Invite (2)');
  const sms = new URL(await opened);
  // In an `sms:` address the path is the list of recipients, here the two people ticked above,
  // separated by a comma.
  expect(sms.pathname).toBe('48600100300,48603456789');
  const [, link] = sms.searchParams.get('body')!.split('Zapraszam Cię do grupy ');

  // A new context shares no storage with the first, so this is a second person on a device of
  // their own.
  const friend = await (await browser.newContext()).newPage();
  const { number } = await newUser(page.request);
  await skipTour(friend);
  // The link comes in before the friend has signed in, so the invitation has to survive entering
  // the number and the PIN.
  await enterNumber(friend, number, link);
  await typePin(friend, '1234');
  await chooseAnimal(friend, 'Dog');
  await shown(friend, 'Osób w grupie: 2');
  await shown(friend, 'Brakuje Ci jeszcze 19 misek');

  await option(friend, 'Leave the group');
  await press(friend, 'Opuść');
  await shown(friend, 'Udało się opuścić grupę');
  await expect(friend.getByText('Zebranych w grupie')).toBeHidden();

  // The link finds the screen open: it joins once more, and then finds the user in the group.
  await follow(friend, link.split('/operator/')[1]);
  await shown(friend, 'Osób w grupie: 2');
  // The friend is a member again by now, so the same link brings up only a message to acknowledge.
  await follow(friend, link.split('/operator/')[1]);
  await press(friend, 'Rozumiem');
  // The test made this context itself, so it closes it itself.
  await friend.context().close();
});
