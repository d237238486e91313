/*
 * Buys two bus tickets in Gdańsk, with the notice about tickets skipped beforehand, and ends on
 * the details of the purchase.
 */
import { expectScreen, open, skipTicketNotice } from '../app';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'two bus tickets',
    prepare: skipTicketNotice,
    reach: async (page) => {
      // The city comes first, then the kind of ticket, and "Amount +1" makes one ticket two: 6.80
      // PLN is twice 3.40.
      await open(page, 'Home_PublicTransport');
      for (const name of ['Gdańsk', '20-minutowy Normalny', 'Amount +1'])
        await page.getByRole('button', { name }).click();
    },
    submit: (page) => page.getByRole('button', { name: 'Go to payment' }).click(),
    service: 'mobilet-prod',
    path: '/wallet/public-transport/buy-ticket',
    price: '6.80 PLN',
    expectDone: (page) => expectScreen(page, 'PublicTransportHistoryDetail'),
  },
];
