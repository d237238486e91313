/*
 * Buys a parking ticket and a motorway ticket, whose quotes both run out. Each sale spreads
 * `outwait` with the address of its own quote, which adds a fake clock and a way to let the quote
 * expire. The clock is installed in `prepare`, and `quoteAnew` depends on it.
 */
import type { Page } from '@playwright/test';
import { expectScreen } from '../app';
import { addCar, addVehicle, choose, chooseRoute, press } from '../driving';
import type { Sale } from '../sale';

/** A quote holds for two minutes. */
const outwait = (path: RegExp): Partial<Sale> => ({
  prepare: (page) => page.clock.install(),
  quoteAnew: async (page: Page) => {
    // The wait begins before the clock moves; begun afterwards, it could miss a quick answer and
    // hang until the timeout.
    const quoted = page.waitForResponse(path);
    // One second more than the two minutes for which a quote holds.
    await page.clock.fastForward('02:01');
    await quoted;
  },
});

export const sales: Sale[] = [
  {
    ...outwait(/test-buy-parking-ticket$/),
    name: 'a parking ticket',
    reach: async (page) => {
      await addCar(page, 'KR 12345');
      await press(page, 'Kup bilet');
      // The length of the ticket is a pattern, so the rest of its label, such as a price, need not
      // be known.
      for (const choice of ['Kraków', 'Podstrefa A', /30 minut/]) await choose(page, choice);
    },
    submit: (page) => press(page, 'Go to payment'),
    service: 'mobilet-prod',
    path: '/wallet/parking/buy-parking-ticket',
    price: '5.00 PLN',
    expectDone: (page) => expectScreen(page, 'ParkingActiveTicketDetail'),
  },
  {
    ...outwait(/pre-paid$/),
    name: 'a motorway ticket',
    reach: async (page) => {
      await addVehicle(page, 'KR 12345');
      await press(page, 'Kup bilet');
      await chooseRoute(page, /^A2/, 'Konin', 'Stryków');
      await press(page, 'Next');
    },
    submit: (page) => press(page, 'Go to payment'),
    service: 'etoll-prod',
    path: /pre-paid\/pay$/,
    price: '9.90 PLN',
  },
];
