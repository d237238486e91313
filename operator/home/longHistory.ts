/*
 * Fills an account with a history of chosen length by booking through the shared `receive` and
 * `bookPayment`, each time under a clock set back to the moment wanted.
 */
import { DAY } from '../shared/clock';
import { type Books, bookPayment, receive } from '../shared/operations';
import type { Account } from '../shared/state';

const SHOPS: { business: string; title: string; category: [group: string, category: string] }[] = [
  { business: 'Sklep Pod Lipą', title: 'Zakupy', category: ['daily_expenses', 'Food and home chemia'] },
  { business: 'Bar Kluska', title: 'Obiad', category: ['daily_expenses', 'Restaurants'] },
  { business: 'Stacja Wiraż', title: 'Paliwo', category: ['car_and_transport', 'Fuel'] },
];

/** For tests of long lists: numbered operations, evenly over the last 80 days. Every tenth pays for the next nine. */
export function longHistory({ state, clock }: Books, account: Account, count: number): void {
  const end = clock.now();
  for (let number = 1; number <= count; number++) {
    // The books share the real state, and only the clock differs. With a count of 100, number 1
    // falls 79.2 days back and number 100 falls exactly on `end`, so entries are booked oldest
    // first.
    const books = { state, clock: { now: () => end - Math.round((80 * DAY * (count - number)) / count) } };
    // Numbers 1, 11, 21 and so on bring 90.00 before the payments they cover: nine payments of at
    // most 9.99 come to 89.91.
    if (number % 10 === 1) {
      const sender = { name: 'Biuro Kwant' };
      receive(books, account, {
        type: 'incomingTransferAny',
        title: `Zwrot ${number}`,
        amount: 90_00,
        sender,
      });
      continue;
    }
    const { business, title, category } = SHOPS[number % SHOPS.length];
    bookPayment(books, account, {
      type: 'outgoingTransferAny',
      title: `${title} ${number}`,
      amount: 9_00 + (number % 100),
      receiver: { business },
      category,
    });
  }
}
