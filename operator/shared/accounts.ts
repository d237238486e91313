import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { Clock } from './clock';
import { nextId } from './ledger';
import { newNumber } from './secrets';
import type { Account, State } from './state';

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
    wrongPins: 0,
    agreements: {},
    configs: {},
    personalData: {},
    ...facts,
  };
  state.accounts.push(account);
  return account;
}
