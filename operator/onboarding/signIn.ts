import type { Context } from 'hono';
import { z } from 'zod';
import { startSession } from '../profile/user';
import { addAccount } from '../shared/accounts';
import { DAY } from '../shared/clock';
import { notice } from '../shared/frame';
import { language, type Operator, ownAddress, phone, Refusal, wrongField } from '../shared/http';
import { sendMail, sendSms } from '../shared/messages';
import { hashPin, hashToken, newToken } from '../shared/secrets';
import { codeFor, judgeCode, mayWriteTo, NOT_NOW } from '../shared/sentCodes';
import { type Account, accountByPhone, isInUse, part } from '../shared/state';
import {
  ACCOUNT_BLOCKED,
  ATTEMPT_UNKNOWN,
  type Attempt,
  attemptOf,
  beginAttempt,
  device,
  login,
} from './attempts';
import { fourDigits, isTooSimple, PIN_TOO_SIMPLE, requirePin } from './pinCheck';

interface Recovery {
  uuid: string;
  askedAt: number;
  newMobilePhone?: string;
}

const MOST_MISSES = 5;

const WRONG_CODE = 1203;
const DATA_DO_NOT_MATCH = 1065;

/** Only they show by a code that the number is theirs; everybody else has a PIN. */
const isRegistering = (account: Account) =>
  account.status === 'registration' || Boolean(account.isRecovering);

/** From the phone number to the session: registration, login and the way back into a lost account. */
export function signIn(operator: Operator) {
  const { state, clock, service, app } = operator;
  const main = service('laravel-wallet');
  const recoveries = () => part<Record<string, Recovery>>(state, 'recoveries', () => ({}));

  const sendCode = (attempt: Attempt, account: Account, context: Context) => {
    const sent = codeFor(operator, account.mobilePhone);
    if (!sent) return false;
    attempt.code = sent;
    const text = { pl: 'to Twój kod do aplikacji Zelvora.', en: 'is your code for the Zelvora app.' };
    sendSms(operator, sent.to, `${sent.code} ${text[language(context)]}`);
    return true;
  };

  main.key(
    '/users/check-by-phone',
    z.object({ mobilePhone: phone, ...device, fcm_token: z.string().nullish() }),
    ({ body, context }) => {
      const account =
        accountByPhone(state, body.mobilePhone) ??
        addAccount(state, clock, { mobilePhone: body.mobilePhone, status: 'registration' });
      const user_device = { token: body.deviceToken || newToken(), status: 'active' };
      if (account.status === 'blocked' && !account.isRecovering)
        throw new Refusal(ACCOUNT_BLOCKED, { user_device: { ...user_device, status: 'registration' } });

      const { attempt, unique_token } = beginAttempt(operator, account);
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
    if (!isRegistering(account)) throw new Refusal(ATTEMPT_UNKNOWN);
    const verdict = judgeCode(operator, attempt.code, body.code);
    if (verdict !== 'right') throw new Refusal(verdict === 'wrong' ? WRONG_CODE : NOT_NOW);
    attempt.isConfirmed = true;
    return { status: 'ok', data: { token: startSession(operator, account) } };
  });

  main.key('/users/send-new-verification-code', z.object(login), ({ body, context }) => {
    const { attempt, account } = attemptOf(state, body);
    if (!isRegistering(account)) throw new Refusal(ATTEMPT_UNKNOWN);
    // An `smsMessage` tells the app that none has left.
    return { status: 'ok', ...(!sendCode(attempt, account, context) && { smsMessage: 'Try again later' }) };
  });

  const newPin = z.object({ ...login, pin: fourDigits.or(z.literal('')) });

  main.user('/wallet/users/pin/store', newPin, ({ body, account }) => {
    const { attempt } = attemptOf(state, body);
    if (attempt.uuid !== account.uuid || !attempt.isConfirmed || (account.pin && !account.isRecovering))
      throw new Refusal(ATTEMPT_UNKNOWN);
    // A social account has the empty PIN, and nobody else.
    if (Boolean(account.provider) !== (body.pin === '')) throw wrongField('pin');
    if (account.provider) {
      if (account.status === 'registration') account.status = 'active';
      return { status: 'ok' };
    }
    if (isTooSimple(body.pin)) throw new Refusal(PIN_TOO_SIMPLE);

    account.pin = hashPin(body.pin);
    account.wrongPins = 0;
    account.lockedUntil = account.isRecovering = undefined;
    if (account.status === 'registration') account.status = 'active';
    if (account.status === 'blocked') account.status = 'verified';
    // Whoever knew the old PIN is out.
    for (const [key, session] of Object.entries(state.sessions))
      if (session.uuid === account.uuid) delete state.sessions[key];
    return { status: 'ok' };
  });

  main.key('/users/login', z.object({ ...login, pin: fourDigits }), ({ body }) => {
    const { account } = attemptOf(state, body);
    if (account.isRecovering || !isInUse(account)) throw new Refusal(ATTEMPT_UNKNOWN);
    requirePin(clock, account, body.pin);
    return { status: 'ok', data: { token: startSession(operator, account) } };
  });

  service('wallet').user(
    '/wallet/user/fcmtoken/set-if-different',
    z.object({ fcmToken: z.string().nullish() }),
    ({ account, body }) => {
      // A phone has one user: whoever logs in there takes it from the one before.
      for (const other of state.accounts) if (other.pushToken === body.fcmToken) other.pushToken = undefined;
      account.pushToken = body.fcmToken || undefined;
      return { status: 'ok' };
    },
  );

  const recover = z.object({
    reason: z.enum(['pin', 'unblock', 'phone']),
    mobilePhone: phone,
    /** For "phone": the new number, and the e-mail address of the account, where the message goes. */
    newMobilePhone: phone.optional(),
    email: z.email().optional(),
  });

  /**
   * Sends the owner a link; asking alone changes nothing, and the answer is the same for a number that has no
   * account. A changed number can't be reached, so there the e-mail address must be the account's.
   */
  main.key('/users/recover', recover, ({ body, context }) => {
    const account = accountByPhone(state, body.mobilePhone);
    const isMove = body.reason === 'phone';
    if (isMove) {
      if (!body.newMobilePhone || !body.email) throw wrongField(body.email ? 'newMobilePhone' : 'email');
      const misses = part<Record<string, { count: number; day: number }>>(
        state,
        'recoveryMisses',
        () => ({}),
      );
      const day = Math.floor(clock.now() / DAY);
      const missed = misses[body.mobilePhone]?.day === day ? misses[body.mobilePhone].count : 0;
      const isRight = account?.email && account.email.toLowerCase() === body.email.toLowerCase();
      if (missed >= MOST_MISSES || !isRight) {
        const count = Math.min(missed + 1, MOST_MISSES);
        misses[body.mobilePhone] = { count, day };
        throw new Refusal(DATA_DO_NOT_MATCH, { attempts_left: MOST_MISSES - count });
      }
    }
    const isOpen = account && !['registration', 'inactive', 'disabled'].includes(account.status);
    if (isOpen && mayWriteTo(operator, account.mobilePhone)) {
      const token = newToken();
      recoveries()[hashToken(token)] = {
        uuid: account.uuid,
        askedAt: clock.now(),
        ...(isMove && { newMobilePhone: body.newMobilePhone }),
      };
      const link = `${ownAddress(context)}/operator/recover/${token}`;
      const text = {
        pl: `Odzyskaj konto w aplikacji Zelvora: ${link} Jeśli to nie Ty o to prosisz, nic nie rób.`,
        en: `Recover your Zelvora account: ${link} If you didn't ask for this, do nothing.`,
      }[language(context)];
      const subject = { pl: 'Odzyskiwanie konta', en: 'Account recovery' }[language(context)];
      if (!isMove) sendSms(operator, account.mobilePhone, text);
      if (account.email) sendMail(operator, account.email, subject, text);
    }
    return { status: 'ok' };
  });

  app.get('/operator/recover/:token', (context) => {
    const key = hashToken(context.req.param('token'));
    const recovery = recoveries()[key];
    const account = state.accounts.find((one) => one.uuid === recovery?.uuid);
    const isPolish = language(context) === 'pl';
    const taken = recovery?.newMobilePhone && accountByPhone(state, recovery.newMobilePhone);
    if (!account || recovery.askedAt < clock.now() - DAY || (taken && taken !== account && taken.pin))
      return context.html(
        isPolish
          ? notice('Ten link już nie działa', 'Poproś o nowy w aplikacji.')
          : notice('This link no longer works', 'Ask for a new one in the app.'),
        404,
      );
    delete recoveries()[key];
    if (recovery.newMobilePhone) {
      // An unfinished registration of the new number gives way.
      if (taken) state.accounts = state.accounts.filter((one) => one !== taken || one === account);
      account.mobilePhone = recovery.newMobilePhone;
    }
    account.isRecovering = true;
    return context.html(
      isPolish
        ? notice('To Ty. Dziękujemy!', 'Otwórz aplikację, podaj swój numer i ustaw nowy PIN.')
        : notice("It's you. Thank you!", 'Open the app, enter your number and set a new PIN.'),
    );
  });
}
