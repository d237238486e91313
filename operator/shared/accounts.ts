import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { Clock } from './clock';
import { holder, nextId } from './ledger';
import { newNumber } from './secrets';
import { type Account, accountByPhone, type State } from './state';

/** A Polish account number with right check digits, made from the user's number. */
export function accountNumber(id: number): string {
  const body = `10901014${String(id).padStart(16, '0')}`;
  const checked = BigInt(`${body}252100`); // "PL" as digits and "00" for the check digits
  return String(98n - (checked % 97n)).padStart(2, '0') + body;
}

/** 26 digits of a Polish account number whose check digits are right. */
const isAccountNumber = (number: string): boolean =>
  /^\d{26}$/.test(number) && BigInt(`${number.slice(2)}2521${number.slice(0, 2)}`) % 97n === 1n;

/** For the schema of a body: such a number, with or without blanks and hyphens. */
export const bankAccount = z
  .string()
  .transform((number) => number.replace(/[\s-]/g, ''))
  .refine(isAccountNumber);

export function addAccount(
  state: State,
  clock: Clock,
  facts: Partial<Account> & { mobilePhone: string },
): Account {
  const id = facts.id ?? nextId(state);
  const account: Account = {
    id,
    uuid: randomUUID(),
    userId: newNumber(),
    firstName: '',
    lastName: '',
    email: '',
    status: 'registration',
    accountNumber: accountNumber(id),
    createdAt: clock.now(),
    pinTries: {},
    configs: {},
    personalData: {},
    ...facts,
    agreements: { ...facts.agreements },
  };
  state.accounts.push(account);
  return account;
}

/** Who holds a number only since it was tried there, without money or a name that was checked, gives it back. */
const givesWay = ({ bookings }: State, account: Account) =>
  ['registration', 'active'].includes(account.status) &&
  !bookings.some(({ from, to }) => [from, to].includes(holder(account)));

export function isNumberFree(state: State, account: Account, mobilePhone: string): boolean {
  const other = accountByPhone(state, mobilePhone);
  return !other || other === account || givesWay(state, other);
}

/** The account gets a number that is free, and that was shown to be its owner's. */
export function moveToNumber(state: State, account: Account, mobilePhone: string): void {
  const other = accountByPhone(state, mobilePhone);
  state.accounts = state.accounts.filter((one) => one === account || one !== other);
  account.mobilePhone = mobilePhone;
}
