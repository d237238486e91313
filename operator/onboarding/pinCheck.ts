import { z } from 'zod';
import { type Clock, DAY, MINUTE } from '../shared/clock';
import { type Operator, Refusal } from '../shared/http';
import { deviceOf } from '../shared/logins';
import { isPin } from '../shared/secrets';
import type { Account } from '../shared/state';

const MOST_WRONG_PINS = 5;
const FIRST_LOCK = 15 * MINUTE;
const LONGEST_LOCK = DAY;

export const PIN_TOO_SIMPLE = 1008;
export const WRONG_PIN = 1022;
const LOCKED = 1025;

export const fourDigits = z.string().regex(/^\d{4}$/);

export const isTooSimple = (pin: string) =>
  /^(\d)\1+$/.test(pin) || '01234567890'.includes(pin) || '09876543210'.includes(pin);

/**
 * Refuses all but the right PIN. Wrong ones lock the account, each time for twice as long. A device that has
 * logged in before is counted by itself, so strangers lock out only each other.
 */
export function requirePin(clock: Clock, account: Account, pin: string, device = ''): void {
  const counted = device in account.pinTries ? device : '';
  account.pinTries[counted] ??= { wrong: 0, locks: 0, lockedUntil: 0 };
  const tries = account.pinTries[counted];
  const requireUnlocked = () => {
    if (tries.lockedUntil <= clock.now()) return;
    throw new Refusal(LOCKED, {
      user_account_will_be_unlocked_in_minutes: Math.ceil((tries.lockedUntil - clock.now()) / MINUTE),
    });
  };

  requireUnlocked();
  if (isPin(pin, account.pin)) {
    delete account.pinTries[counted];
    account.pinTries[device] = { wrong: 0, locks: 0, lockedUntil: 0 };
    return;
  }
  tries.wrong++;
  if (tries.wrong >= MOST_WRONG_PINS) {
    tries.wrong = 0;
    tries.lockedUntil = clock.now() + Math.min(FIRST_LOCK * 2 ** tries.locks++, LONGEST_LOCK);
  }
  requireUnlocked();
  throw new Refusal(WRONG_PIN, {
    max_count_enter_incorrect_pin: MOST_WRONG_PINS,
    count_enter_incorrect_pin: tries.wrong,
  });
}

/** Who is logged in shows once more that they are the owner, before the app reveals something. */
export function pinCheck({ state, service, clock }: Operator) {
  service('laravel-wallet').user(
    '/wallet/users/pin/check',
    z.object({ pin: fourDigits }),
    ({ account, body, context }) => {
      requirePin(clock, account, body.pin, deviceOf(state, context));
      return { status: 'ok' };
    },
  );
}
