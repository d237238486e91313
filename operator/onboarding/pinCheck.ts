import { z } from 'zod';
import { type Clock, MINUTE } from '../shared/clock';
import { type Operator, Refusal } from '../shared/http';
import { isPin } from '../shared/secrets';
import type { Account } from '../shared/state';

const MOST_WRONG_PINS = 5;
const LOCK = 15 * MINUTE;

export const PIN_TOO_SIMPLE = 1008;
export const WRONG_PIN = 1022;
const LOCKED = 1025;

export const fourDigits = z.string().regex(/^\d{4}$/);

export const isTooSimple = (pin: string) =>
  /^(\d)\1+$/.test(pin) || '01234567890'.includes(pin) || '09876543210'.includes(pin);

/** Refuses all but the right PIN. Wrong ones are counted together, wherever they are typed, and lock the account. */
export function requirePin(clock: Clock, account: Account, pin: string): void {
  const locked = (until: number) =>
    new Refusal(LOCKED, {
      user_account_will_be_unlocked_in_minutes: Math.ceil((until - clock.now()) / MINUTE),
    });

  if (account.lockedUntil) {
    if (account.lockedUntil > clock.now()) throw locked(account.lockedUntil);
    account.lockedUntil = undefined;
    account.wrongPins = 0;
  }
  if (isPin(pin, account.pin)) {
    account.wrongPins = 0;
    return;
  }
  account.wrongPins++;
  if (account.wrongPins >= MOST_WRONG_PINS) {
    account.lockedUntil = clock.now() + LOCK;
    throw locked(account.lockedUntil);
  }
  throw new Refusal(WRONG_PIN, {
    max_count_enter_incorrect_pin: MOST_WRONG_PINS,
    count_enter_incorrect_pin: account.wrongPins,
  });
}

/** Who is logged in shows once more that they are the owner, before the app reveals something. */
export function pinCheck({ service, clock }: Operator) {
  service('laravel-wallet').user(
    '/wallet/users/pin/check',
    z.object({ pin: fourDigits }),
    ({ account, body }) => {
      requirePin(clock, account, body.pin);
      return { status: 'ok' };
    },
  );
}
