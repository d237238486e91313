/*
 * Sends money in several ways: to a user of the app, with a share for a foundation, to a contact
 * without the app and to any account. Two more sales ask a friend for money and accept what a
 * friend has asked for. The sales to a friend begin with `openNewFriend`, go on through
 * `startTransfer` and `fill`, and end with the shared `submit`.
 */
import type { Page } from '@playwright/test';
import { expectScreen, open } from '../app';
import { newAccount, newUser } from '../login';
import { repeat, send } from '../paying';
import type { Sale } from '../sale';

const BANK_ACCOUNT = '61109010140000071219812874';

/**
 * `exact` counts for strings and is ignored for patterns. `first` settles the case of several
 * buttons with one name, where a click would otherwise fail.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();
const submit = (page: Page) => press(page, 'SEND');

/**
 * Keys are the labels of the text boxes and values are what is typed, filled one after another in
 * the order written.
 */
async function fill(page: Page, fields: Record<string, string>): Promise<void> {
  for (const [name, text] of Object.entries(fields))
    await page.getByRole('textbox', { name }).first().fill(text);
}

/** From the history of a person to the form. */
async function startTransfer(page: Page, choice = 'SEND'): Promise<void> {
  await press(page, 'Transfer');
  await press(page, choice);
}

/**
 * Each call makes a new account, so no earlier transfer to this friend can get in the way. The
 * number gets the prefix 48 before it goes to the screen.
 */
async function openNewFriend(page: Page): Promise<void> {
  const mobilePhone = `48${await newAccount(page.request)}`;
  await open(page, 'PersonHistory', {
    mobilePhone,
    hasQuintaroApp: true,
    recipient: 'Jan',
    screenTitle: 'Jan',
  });
}

export const sales: Sale[] = [
  {
    name: 'a transfer to a user of the app',
    reach: async (page) => {
      await openNewFriend(page);
      await startTransfer(page);
      // The amount is typed with a dot and two decimals, just as the price shows it.
      await fill(page, { Amount: '20.30', Title: 'Cake' });
    },
    submit,
    wantAnother: (page) => repeat(page, 'Send again'),
    path: '/wallet/user-operations/send-transfer-to-user-with-app',
    price: '20.30 PLN',
  },
  {
    name: 'a transfer with a share for a foundation',
    reach: async (page) => {
      await openNewFriend(page);
      await startTransfer(page);
      await fill(page, { Amount: '20.30', Title: 'Cake' });
      // Five per cent of 20.30 is 1.015, which is rounded up to 1.02, and 20.30 + 1.02 makes the
      // price of 21.32 PLN.
      await page.getByRole('radio', { name: '5%' }).click();
    },
    submit,
    path: '/wallet/user-operations/send-transfer-to-user-with-app',
    price: '21.32 PLN',
  },
  {
    name: 'nothing (a request for money)',
    reach: async (page) => {
      await openNewFriend(page);
      // The same form serves for a request; "ASK" in place of "SEND" is what turns the payment
      // round.
      await startTransfer(page, 'ASK');
      await fill(page, { Amount: '35', Title: 'Cinema' });
    },
    submit,
    path: '/wallet/user-operations/send-transfer-request-to-user-with-app',
    price: '35.00 PLN',
    noted: 'asked',
  },
  {
    name: 'what a friend has asked for',
    // A new user asks the buyer for money before the app is used, so the request is already
    // waiting when `submit` looks for it.
    prepare: async (page, buyer) =>
      send(page, 'transfer-request', await newUser(page.request), buyer, 'Tickets'),
    // The entry is found by its currency and title together, which leaves the amount and the
    // sender out of the search.
    submit: (page) => press(page, /PLN, Tickets,/),
    screen: 'PreviewOperation',
    isInPreview: true,
    button: 'Accept',
    path: '/wallet/user-operations/accept-transfer-request-to-user-with-app',
    price: '-120.00 PLN',
    expectDone: (page) => expectScreen(page, 'MemberHome'),
  },
  {
    name: 'a transfer to a contact without the app',
    reach: async (page) => {
      await open(page, 'AllTransfer');
      await page.getByRole('tab', { name: 'To a person' }).click();
      await press(page, /^Agnieszka Kowalczyk/);
      await startTransfer(page);
      // A contact without the app has to be paid by account number, so the form needs one more
      // field here than for a friend.
      await fill(page, { Amount: '80', Title: 'Rent', 'Account number': BANK_ACCOUNT });
    },
    submit,
    path: '/wallet/user-operations/send-transfer-any-with-sms',
    price: '80.00 PLN',
  },
  {
    name: 'a transfer to any account',
    reach: async (page) => {
      await open(page, 'AllTransfer');
      await press(page, 'More options');
      await page.getByRole('menuitem', { name: 'Transfer to an account' }).click();
      // No person was chosen on this road, so the recipient's name is typed as well.
      await fill(page, { Amount: '100', Recipient: 'Jan', Title: 'Bike', 'Account number': BANK_ACCOUNT });
    },
    submit,
    path: '/wallet/user-operations/send-transfer-any-with-sms',
    price: '100.00 PLN',
  },
];
