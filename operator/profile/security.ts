/*
 * Changes what users log in with and where they are reached. Number and address change in two
 * steps: the first sends a code to the new place and keeps it under `moves`, the second judges the
 * code and then writes the account. Both steps ask whether the number or address is free. The PIN
 * changes in one step, against the old PIN, and ends the user's other sessions.
 */
import { z } from 'zod';
import {
  fourDigits,
  isTooSimple,
  PIN_TOO_SIMPLE,
  requirePin,
  setPin,
  WRONG_PIN,
} from '../onboarding/pinCheck';
import { isNumberFree, moveToNumber } from '../shared/accounts';
import { language, type Operator, phone, Refusal } from '../shared/http';
import { deviceOf, loginOf } from '../shared/logins';
import { sendMail, sendSms } from '../shared/messages';
import { hashToken } from '../shared/secrets';
import { codeFor, judgeCode, NOT_NOW, type SentCode } from '../shared/sentCodes';
import { type Account, part } from '../shared/state';

const WRONG_CODE = 1000;
const WRONG_OLD_PIN = 1039;
const TAKEN = 1062;

const texts = {
  pl: {
    phone: 'to Twój kod do zmiany numeru w aplikacji Zelvora.',
    email: 'to Twój kod do zmiany adresu e-mail w aplikacji Zelvora.',
    subject: 'Zmiana adresu e-mail',
  },
  en: {
    phone: 'is your code to change your number in the Zelvora app.',
    email: 'is your code to change your email address in the Zelvora app.',
    subject: 'Change of email address',
  },
};

/** What users log in with, and where they are reached: PIN, number and e-mail address. */
export function security(operator: Operator) {
  const { state, clock, service } = operator;
  const main = service('laravel-wallet');
  /** The number or address that becomes the user's once they show the code that was sent there. */
  const moves = () => part<Record<string, SentCode>>(state, 'moves', () => ({}));

  const newMove = (account: Account, kind: 'phone' | 'email', to: string) => {
    const sent = codeFor(operator, to);
    if (!sent) throw new Refusal(NOT_NOW);
    // One place for each kind and user: a newer code pushes out the older, while a change of
    // number and one of address can run side by side.
    moves()[`${kind}:${account.uuid}`] = sent;
    return sent.code;
  };
  const requireCode = (account: Account, kind: 'phone' | 'email', to: string, code: string) => {
    const move = moves()[`${kind}:${account.uuid}`];
    // The code counts only for the number or address it was sent to. For another one `judgeCode`
    // gets undefined, as if none had been sent.
    const verdict = judgeCode(operator, move?.to === to ? move : undefined, code);
    if (verdict !== 'right') throw new Refusal(verdict === 'wrong' ? WRONG_CODE : NOT_NOW);
  };

  const requireFreeNumber = (account: Account, mobilePhone: string) => {
    if (!isNumberFree(state, account, mobilePhone)) throw new Refusal(TAKEN);
  };
  const newNumber = z.object({ mobile_phone: phone });
  main.user('/wallet/users/phone-change', newNumber, ({ account, body: { mobile_phone: to }, context }) => {
    requireFreeNumber(account, to);
    // `newMove` runs while the text is put together, so if it refuses, no message is sent.
    sendSms(operator, to, `${newMove(account, 'phone', to)} ${texts[language(context)].phone}`);
    return { status: 'ok' };
  });
  main.user(
    '/wallet/users/phone-change/verify-code',
    newNumber.extend({ code: z.string() }),
    ({ account, body: { mobile_phone: to, code } }) => {
      requireCode(account, 'phone', to, code);
      // Somebody else may have taken the number since the code was sent.
      requireFreeNumber(account, to);
      moveToNumber(state, account, to);
      return { status: 'ok' };
    },
  );

  const requireFreeAddress = (account: Account, email: string) => {
    // `email` is in lower case already through `newAddress`; kept addresses may not be, so they
    // are lowered here.
    if (state.accounts.some((other) => other !== account && other.email.toLowerCase() === email))
      throw new Refusal(TAKEN);
  };
  const newAddress = z.object({ email: z.email().toLowerCase() });
  main.user('/wallet/users/email-change', newAddress, ({ account, body: { email }, context }) => {
    requireFreeAddress(account, email);
    const t = texts[language(context)];
    sendMail(operator, email, t.subject, `${newMove(account, 'email', email)} ${t.email}`);
    return { status: 'ok' };
  });
  main.user(
    '/wallet/users/email-change/verify-code',
    newAddress.extend({ code: z.string() }),
    ({ account, body: { email, code } }) => {
      requireCode(account, 'email', email, code);
      requireFreeAddress(account, email);
      account.email = email;
      return { status: 'ok' };
    },
  );

  const pins = z.object({ old_pin: fourDigits, new_pin: fourDigits });
  main.user('/wallet/users/pin/update', pins, ({ account, body, context }) => {
    const device = deviceOf(state, context);
    try {
      requirePin(clock, account, body.old_pin, device);
    } catch (error) {
      // Here a wrong PIN gets a code of its own; other errors pass on unchanged.
      throw error instanceof Refusal && error.code === WRONG_PIN ? new Refusal(WRONG_OLD_PIN) : error;
    }
    if (isTooSimple(body.new_pin)) throw new Refusal(PIN_TOO_SIMPLE);
    setPin(operator, account, body.new_pin, device);
    // Whoever else knew the old PIN is out.
    const own = hashToken(loginOf(context).token);
    // Sessions are keyed by the hash of their token, so the hash of this request's token is the
    // one to spare. `Object.entries` gives a finished list, so deleting within the loop skips
    // nothing.
    for (const [key, { uuid }] of Object.entries(state.sessions))
      if (uuid === account.uuid && key !== own) delete state.sessions[key];
    return { status: 'ok' };
  });
}
