import { addAccount } from './accounts';
import type { Clock } from './clock';
import { DAY } from './clock';
import { book, holder } from './ledger';
import { hashPin } from './secrets';
import { emptyState, type State } from './state';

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
    pin: hashPin('1234'),
    ...common,
  });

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
  addAccount(state, clock, {
    ...person(8, '48600100600', 'Zofia', 'Kamińska', 'zofia.kaminska@example.com'),
    status: 'active',
  });

  const deposit = (to: string, amount: number, currency = 'PLN') =>
    book(state, clock.now() - 300 * DAY, { from: 'bank', to, amount, currency, reason: 'loadUp' });
  deposit(holder(anna), 245084);
  deposit(holder(anna), 12050, 'EUR');
  deposit(holder(piotr), 81230);
  return state;
}
