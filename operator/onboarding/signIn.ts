/*
 * Takes a phone number to a session. Checking the number begins an attempt, and the account's
 * state decides how it goes on: whoever registers or recovers gets a code and then stores a PIN,
 * everybody else logs in with the PIN they have. The attempt ties these requests together, as it
 * remembers the device, the code that was sent and whether it was confirmed. Storing a PIN
 * therefore needs both a confirmed attempt and the session that the code has opened.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { startSession } from '../profile/user';
import { addAccount } from '../shared/accounts';
import { language, type Operator, phone, Refusal, wrongField } from '../shared/http';
import { sendSms } from '../shared/messages';
import { newToken } from '../shared/secrets';
import { codeFor, judgeCode, NOT_NOW } from '../shared/sentCodes';
import { type Account, accountByPhone, isInUse, knownDevice } from '../shared/state';
import {
  ACCOUNT_BLOCKED,
  ATTEMPT_UNKNOWN,
  type Attempt,
  attemptOf,
  beginAttempt,
  device,
  login,
} from './attempts';
import { fourDigits, isTooSimple, PIN_TOO_SIMPLE, requirePin, setPin } from './pinCheck';

const WRONG_CODE = 1203;

/** Only they show by a code that the number is theirs; everybody else has a PIN. */
const isRegistering = (account: Account) =>
  account.status === 'registration' || Boolean(account.isRecovering);

/** From the phone number to the session, for registrations, logins and whoever recovers their account. */
export function signIn(operator: Operator) {
  const { state, clock, service } = operator;
  const main = service('laravel-wallet');

  // False means that no message may go out now. The attempt then keeps the code it had, and the
  // callers decide whether that is a refusal.
  const sendCode = (attempt: Attempt, account: Account, context: Context) => {
    const sent = codeFor(operator, account.mobilePhone, knownDevice(account, attempt.device));
    if (!sent) return false;
    attempt.code = sent;
    const text = { pl: 'to Twój kod do aplikacji Zelvora.', en: 'is your code for the Zelvora app.' };
    // The code comes first in the text, where the tests read it too.
    sendSms(operator, sent.to, `${sent.code} ${text[language(context)]}`);
    return true;
  };

  main.key(
    '/users/check-by-phone',
    z.object({ mobilePhone: phone, ...device, fcm_token: z.string().nullish() }),
    ({ body, context }) => {
      // A number that nobody has gets an account in registration at once, so the steps after this
      // one needn't tell the two cases apart.
      const account =
        accountByPhone(state, body.mobilePhone) ??
        addAccount(state, clock, { mobilePhone: body.mobilePhone, status: 'registration' });
      // A device without a token gets a new one in the answer, and is recognised later if it sends
      // that along.
      const user_device = { token: body.deviceToken || newToken(), status: 'active' };
      // Thrown before an attempt begins, so a blocked account gets no code. A confirmed recovery
      // is the way past this.
      if (account.status === 'blocked' && !account.isRecovering)
        throw new Refusal(ACCOUNT_BLOCKED, { user_device: { ...user_device, status: 'registration' } });

      const { attempt, unique_token } = beginAttempt(operator, account, user_device.token);
      // The attempt has to exist first, because the code is noted in it.
      if (isRegistering(account) && !sendCode(attempt, account, context)) throw new Refusal(NOT_NOW);
      return {
        data: {
          uuid: account.uuid,
          unique_token,
          status: isRegistering(account) ? 'registration' : account.status,
          second_status: account.secondStatus ?? null,
          user_device,
        },
      };
    },
  );

  main.key('/users/check-code', z.object({ ...login, code: z.string() }), ({ body }) => {
    const { attempt, account } = attemptOf(state, body);
    // An account with a PIN can't be entered by a code unless it is being recovered.
    if (!isRegistering(account)) throw new Refusal(ATTEMPT_UNKNOWN);
    const verdict = judgeCode(operator, attempt.code, body.code);
    if (verdict !== 'right') throw new Refusal(verdict === 'wrong' ? WRONG_CODE : NOT_NOW);
    // Storing the PIN asks for this, so an attempt whose code wasn't typed correctly can't set
    // one.
    attempt.isConfirmed = true;
    return { status: 'ok', data: { token: startSession(operator, account) } };
  });

  main.key('/users/send-new-verification-code', z.object(login), ({ body, context }) => {
    const { attempt, account } = attemptOf(state, body);
    if (!isRegistering(account)) throw new Refusal(ATTEMPT_UNKNOWN);
    // An `smsMessage` tells the app that none has left.
    return { status: 'ok', ...(!sendCode(attempt, account, context) && { smsMessage: 'Try again later' }) };
  });

  // The empty text passes here for social accounts; whether it fits the account is decided further
  // down.
  const newPin = z.object({ ...login, pin: fourDigits.or(z.literal('')) });

  main.user('/wallet/users/pin/store', newPin, ({ body, account }) => {
    const { attempt } = attemptOf(state, body);
    // The attempt must belong to the account of the session, its code must have been right, and an
    // existing PIN can be replaced here during a recovery alone.
    if (attempt.uuid !== account.uuid || !attempt.isConfirmed || (account.pin && !account.isRecovering))
      throw new Refusal(ATTEMPT_UNKNOWN);
    // A social account has the empty PIN, and nobody else.
    if (Boolean(account.provider) !== (body.pin === '')) throw wrongField('pin');
    // No PIN to keep, so the account just becomes active, and its sessions stay.
    if (account.provider) {
      if (account.status === 'registration') account.status = 'active';
      return { status: 'ok' };
    }
    if (isTooSimple(body.pin)) throw new Refusal(PIN_TOO_SIMPLE);

    // Also ends the links that were sent for this account, and leaves this device as the one it
    // knows.
    setPin(operator, account, body.pin, attempt.device);
    account.isRecovering = undefined;
    if (account.status === 'registration') account.status = 'active';
    // The new PIN lifts the block, which a confirmed recovery alone doesn't.
    if (account.status === 'blocked') account.status = 'verified';
    // Whoever knew the old PIN is out.
    for (const [key, session] of Object.entries(state.sessions))
      if (session.uuid === account.uuid) delete state.sessions[key];
    // The session of this very request is gone as well, so the app has to log in with the new PIN
    // next.
    return { status: 'ok' };
  });

  main.key('/users/login', z.object({ ...login, pin: fourDigits }), ({ body }) => {
    const { account, attempt } = attemptOf(state, body);
    // During a recovery even the right old PIN is refused.
    if (account.isRecovering || !isInUse(account)) throw new Refusal(ATTEMPT_UNKNOWN);
    // Throws unless the PIN is right, so the session below is started for nobody else.
    requirePin(clock, account, body.pin, attempt.device);
    return { status: 'ok', data: { token: startSession(operator, account, attempt.device) } };
  });

  service('wallet').user(
    '/wallet/user/fcmtoken/set-if-different',
    z.object({ fcmToken: z.string().nullish() }),
    ({ account, body }) => {
      // A phone has one user: whoever logs in there takes it from the one before.
      for (const other of state.accounts) if (other.pushToken === body.fcmToken) other.pushToken = undefined;
      // Has to follow the loop, which clears this account's token too if it is the same. An empty
      // token or none at all leaves the account without one.
      account.pushToken = body.fcmToken || undefined;
      return { status: 'ok' };
    },
  );
}
