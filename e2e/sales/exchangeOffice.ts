/*
 * Pays for an order placed in the exchange office, a page inside an iframe. The app opens the
 * office, the office's own button or link starts the payment, and the app reports the posting
 * before it returns to the office's screen.
 */
import { expect, type Page } from '@playwright/test';
import { expectScreen, open } from '../app';
import type { Sale } from '../sale';

/**
 * A frame locator is resolved anew at each use, so it still works after the frame has loaded
 * another page.
 */
const office = (page: Page) => page.frameLocator('iframe[title="Exchange office"]');

export const sales: Sale[] = [
  {
    name: 'an order of the exchange office',
    reach: async (page) => {
      await open(page, 'Orvane');
      await page.getByRole('button', { name: 'Dalej' }).click();
    },
    submit: async (page) => {
      // The office would say after the lost answer that it is paid, and offer no second go.
      await page.route(/result=waiting/, (route) => route.fulfill({ contentType: 'text/html', body: '' }), {
        times: 1,
      });
      // A first go finds "Buy EUR" and a second one finds this link; `or` takes whichever is
      // there, so the same `submit` serves both.
      const again = office(page).getByRole('link', { name: 'Pay from the wallet' });
      await office(page).getByRole('button', { name: 'Buy EUR' }).or(again).click();
    },
    path: /^\/wallet\/user-operations\/orvane\/[\w-]+\/update$/,
    price: '435.14 PLN',
    expectDone: async (page) => {
      await expect(page.getByText('The payment has been posted')).toBeVisible();
      await page.getByRole('button', { name: 'OK' }).click();
      await expectScreen(page, 'OrvaneWeb');
    },
  },
];
