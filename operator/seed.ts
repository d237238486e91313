/*
 * Builds the state of a new operator: accounts first, then their past, then the notices about it,
 * and last the demos of the areas. Each step works on what the earlier ones left in the one
 * `state` object. Times are counted back from the given clock, so the history looks equally recent
 * whenever it is made.
 */
import { AREAS } from './areas';
import { liveThrough } from './home/history';
import { accountNumber, addAccount } from './shared/accounts';
import type { Clock } from './shared/clock';
import { DAY, MINUTE } from './shared/clock';
import { tellReceiver } from './shared/messages';
import { bookPayment, bookTransfer, receive, request } from './shared/operations';
import { hashPin } from './shared/secrets';
import { emptyState, type State } from './shared/state';

/** Hashing is slow on purpose; the demo accounts share one PIN, so once is enough. */
let demoPin: string | undefined;

/** The operator as a fresh clone finds it: five accounts, all with the PIN 1234. */
export function newState(clock: Clock): State {
  const state = emptyState();
  const common = { isDemo: true, createdAt: clock.now() - 400 * DAY, agreements: { general: true } };
  const person = (id: number, mobilePhone: string, firstName: string, lastName: string, email: string) => ({
    id,
    mobilePhone,
    firstName,
    lastName,
    email,
    pin: (demoPin ??= hashPin('1234')),
    ...common,
  });

  // The ids are fixed, and with them the account numbers that `accountNumber` derives; the uuids
  // are new each time.
  const anna = addAccount(state, clock, {
    ...person(4, '48600100200', 'Anna', 'Nowak', 'anna.nowak@example.com'),
    status: 'verified',
  });
  const piotr = addAccount(state, clock, {
    ...person(5, '48600100300', 'Piotr', 'Zieliński', 'piotr.zielinski@example.com'),
    status: 'verified',
  });
  addAccount(state, clock, {
    ...person(6, '48600100400', 'Marek', 'Wójcik', 'marek.wojcik@example.com'),
    status: 'blocked',
  });
  addAccount(state, clock, {
    ...person(7, '48600100500', 'Ewa', 'Mazur', 'ewa.mazur@example.com'),
    status: 'inactive',
  });
  const zofia = addAccount(state, clock, {
    ...person(8, '48600100600', 'Zofia', 'Kamińska', 'zofia.kaminska@example.com'),
    status: 'active',
  });

  // The booking is given a clock that is set back, which puts it into the past.
  receive({ state, clock: { now: () => clock.now() - 415 * DAY } }, anna, {
    type: 'incomingTransferAny',
    title: 'Urlop',
    amount: 12050,
    currency: 'EUR',
    sender: { name: 'Anna Nowak' },
  });
  // The sums allow for the bookings below: Anna's 257700 less 3816 and 12000 plus 3200 makes
  // 245084, Piotr's 84430 less 3200 makes 81230. An amount changed there has to change here too.
  liveThrough(state, clock, [
    { person: anna, seed: 3, until: 245084 - 3200 + 3816 + 12000 },
    { person: piotr, seed: 11, until: 81230 + 3200 },
  ]);

  const recently = (minutes: number) => ({ state, clock: { now: () => clock.now() - minutes * MINUTE } });
  bookPayment(recently(50), anna, {
    type: 'outgoingTransferRozozedo',
    title: 'Pamiątki',
    amount: 3816,
    receiver: { business: 'Muzeum Bursztynu' },
    category: ['entertainment', 'Entertainment other'],
    details: {
      operationAmountOperationOriginal: '8.90',
      operationCurrencyOriginal: 'EUR',
      operationAmountFeeOriginal: '0.00',
      operationExchangeRate: '4.2871',
    },
  });
  bookPayment(recently(45), anna, {
    type: 'outgoingTransferAny',
    status: 'waitingForSend',
    title: 'Kurs pływania',
    amount: 12000,
    receiver: {
      name: 'Pływalnia Delfin',
      accountNumber: accountNumber(90212),
      address: 'Morska 4, 80-001 Gdańsk',
    },
    to: 'bank',
  });
  bookTransfer(recently(40), piotr, anna, { title: 'Kino', amount: 3200 });
  const asked = request(recently(30), piotr, anna, { title: 'Składka na prezent dla Ewy', amount: 4500 });
  // Notices are made afterwards for the whole history, each with a clock that stands at the time
  // of its operation.
  for (const operation of state.operations) {
    // Holds as long as only Anna and Piotr have operations.
    const owner = operation.owner === anna.uuid ? anna : piotr;
    const books = { state, clock: { now: () => operation.at } };
    if (operation.type !== 'incomingTransferWithApp' && operation !== asked.received) continue;
    const notice = tellReceiver(books, owner, operation);
    // Notices older than a day count as read a minute after they came; the one for the request of
    // half an hour ago stays unread.
    if (operation.at < clock.now() - DAY) notice.readAt = operation.at + MINUTE;
  }
  // Last, since demos may set fields on accounts, which have to exist by then.
  for (const demo of AREAS.flatMap((area) => area.demos ?? []))
    demo({ state, clock }, { anna, piotr, zofia });
  return state;
}
