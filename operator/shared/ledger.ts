import type { State } from './state';

/** Whole hundredths. */
export type Cents = number;

/** A wallet holds no more than this. */
export const HIGHEST_BALANCE: Cents = 8000_00;

export interface Booking {
  id: number;
  at: number;
  from: string;
  to: string;
  amount: Cents;
  currency: string;
  /** What it was for, as the operation's type says. */
  reason: string;
}

/** Others than users who hold money: their balance may go below zero, as money comes in through them. */
export type Outsider =
  | 'bank'
  | 'fees'
  | 'rewards'
  | 'foundations'
  | 'shops'
  | 'loans'
  | 'cards'
  | `moneybox:${number}`
  | `payments:${string}`
  | `partner:${string}`;

export const holder = (account: { uuid: string }) => `user:${account.uuid}`;

export const balance = (state: State, owner: string, currency: string): Cents =>
  state.balances[owner]?.[currency] ?? 0;

/** How much more a user's account can hold. */
export const roomOf = (state: State, account: { uuid: string }): Cents =>
  HIGHEST_BALANCE - balance(state, holder(account), 'PLN');

/** Over all who hold money: 0 in every currency, or the books don't balance. */
export function sums(state: State): Record<string, Cents> {
  const all: Record<string, Cents> = {};
  for (const held of Object.values(state.balances))
    for (const [currency, amount] of Object.entries(held)) all[currency] = (all[currency] ?? 0) + amount;
  return all;
}

export class LackOfFunds extends Error {}

/** The only way that money moves: what one side loses, the other gains. */
export function book(
  state: State,
  at: number,
  move: { from: string; to: string; amount: Cents; currency?: string; reason: string },
): Booking {
  const { from, to, amount, currency = 'PLN', reason } = move;
  if (!Number.isSafeInteger(amount) || amount < 0) throw new RangeError(`No amount of money: ${amount}`);
  if (from.startsWith('user:') && balance(state, from, currency) < amount) throw new LackOfFunds();

  const change = (owner: string, by: Cents) => {
    state.balances[owner] ??= {};
    state.balances[owner][currency] = balance(state, owner, currency) + by;
  };
  change(from, -amount);
  change(to, amount);
  const booking = { id: nextId(state), at, from, to, amount, currency, reason };
  state.bookings.push(booking);
  return booking;
}

export const nextId = (state: State): number => ++state.lastId;

/** "84.21" or 84.21 as 8421; nothing for what is no amount of whole hundredths. */
export function toCents(amount: string | number): Cents | undefined {
  const match = /^(\d{1,9})(?:[.,](\d{1,2}))?$/.exec(String(amount).trim());
  return match ? Number(match[1]) * 100 + Number((match[2] ?? '').padEnd(2, '0')) : undefined;
}

export const toText = (amount: Cents): string =>
  `${amount < 0 ? '-' : ''}${Math.floor(Math.abs(amount) / 100)}.${String(Math.abs(amount) % 100).padStart(2, '0')}`;

/** An amount as people read it: "20,50 zł", "PLN 20.50". */
export const moneyText = (amount: Cents, currency: string, reader: 'pl' | 'en'): string =>
  reader === 'en'
    ? `${currency} ${toText(amount)}`
    : `${toText(amount).replace('.', ',')} ${currency === 'PLN' ? 'zł' : currency}`;
