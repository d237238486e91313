import { z } from 'zod';
import { type Clock, DAY, MINUTE } from '../shared/clock';
import { type Operator, Refusal } from '../shared/http';
import { deviceOf } from '../shared/logins';
import { hashPin, isPin } from '../shared/secrets';
import { type Account, knownDevice } from '../shared/state';
import { endRecoveries } from './recovery';

const MOST_WRONG_PINS = 5;
const FIRST_LOCK = 15 * MINUTE;
const LONGEST_LOCK = DAY;
/** That an account counts apart: whoever has learnt the PIN could make up any number of them. */
const MOST_DEVICES = 5;

export const PIN_TOO_SIMPLE = 1008;
export const WRONG_PIN = 1022;
const LOCKED = 1025;

export const fourDigits = z.string().regex(/^\d{4}$/);

export const isTooSimple = (pin: string) =>
  /^(\d)\1+$/.test(pin) || '01234567890'.includes(pin) || '09876543210'.includes(pin);

const noTries = () => ({ wrong: 0, locks: 0, lockedUntil: 0 });

/** A new PIN leaves only the device that has set it: whoever knew the old one guesses as a stranger. */
export function setPin({ state }: Operator, account: Account, pin: string, device?: string): void {
  account.pin = hashPin(pin);
  account.pinTries = device ? { [device]: noTries() } : {};
  endRecoveries(state, account);
}

/**
 * Refuses all but the right PIN. Wrong ones lock the account, each time for twice as long. A device that has
 * logged in before is counted by itself, so strangers lock out only each other.
 */
export function requirePin(clock: Clock, account: Account, pin: string, device = ''): void {
  const counted = knownDevice(account, device);
  account.pinTries[counted] ??= noTries();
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
    account.pinTries[device] = noTries();
    const devices = Object.keys(account.pinTries).filter(Boolean);
    for (const oldest of devices.slice(0, -MOST_DEVICES)) delete account.pinTries[oldest];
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
