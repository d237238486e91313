/*
 * Lets an owner back into an account whose PIN or phone number is lost. A request sends a link by
 * SMS or e-mail, and the link's page asks for a confirmation; for a new number it also sends a
 * code there and moves the account once the code is right. Confirming doesn't set a PIN: it marks
 * the account as recovering, after which signing in asks for a code and accepts a new PIN. The
 * state holds each request under the hash of its token until a new PIN ends all requests of that
 * account.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import { isNumberFree, moveToNumber } from '../shared/accounts';
import { DAY } from '../shared/clock';
import { frame, type Html, notice, phoneText } from '../shared/frame';
import { language, type Operator, ownAddress, phone, Refusal, wrongField } from '../shared/http';
import { sendMail, sendSms } from '../shared/messages';
import { hashToken, newToken } from '../shared/secrets';
import { codeFor, judgeCode, mayWriteTo, NOT_NOW, type SentCode } from '../shared/sentCodes';
import { type Account, accountByPhone, knownDevice, part, type State } from '../shared/state';
import { device } from './attempts';

interface Recovery {
  /**
   * The account, by its uuid and not its number, since the number may change through this very
   * recovery.
   */
  uuid: string;
  /**
   * The link works for a day from here.
   */
  askedAt: number;
  /** The number that the account is to have, and the code that was sent there. */
  newMobilePhone?: string;
  /**
   * Missing until the page has sent a code. A newer code takes the place of the one before.
   */
  sent?: SentCode;
  /** Whoever presses twice reads the same twice, until the new PIN is set. */
  isDone?: boolean;
}

/**
 * Kept by the hash of the token, so the state doesn't hold what it takes to open a link.
 */
const recoveries = (state: State) => part<Record<string, Recovery>>(state, 'recoveries', () => ({}));

/** The account has a new PIN, so no link that was asked for before opens it any more. */
export function endRecoveries(state: State, account: Account): void {
  const all = recoveries(state);
  // `Object.entries` makes a list first, so deleting during the loop skips nothing.
  for (const [key, { uuid }] of Object.entries(all)) if (uuid === account.uuid) delete all[key];
}

/**
 * For each pair of phone number and device, on one day.
 */
const MOST_MISSES = 5;

const NUMBER_TAKEN = 1062;
const DATA_DO_NOT_MATCH = 1065;

const texts = {
  pl: {
    subject: 'Odzyskiwanie konta',
    // With `to` the message speaks of a move, without it of a plain recovery.
    message: (link: string, to?: string) =>
      `${to ? `Przenieś konto w aplikacji Zelvora na numer ${to}` : 'Odzyskaj konto w aplikacji Zelvora'}: ${link} Jeśli to nie Ty o to prosisz, nic nie rób.`,
    code: 'to Twój kod do przeniesienia konta w aplikacji Zelvora na ten numer.',
    gone: notice('Ten link już nie działa', 'Poproś o nowy w aplikacji.'),
    later: notice('Za dużo prób', 'Spróbuj ponownie później.'),
    done: (number: string) =>
      notice('To Ty. Dziękujemy!', `Otwórz aplikację, podaj numer ${number} i ustaw nowy PIN.`),
    recover: (number: string) => `Odzyskać konto z numerem ${number}?`,
    me: 'Tak, to ja',
    move: (number: string) => `Przenieść konto na numer ${number}?`,
    check: 'Sprawdź każdą cyfrę. Wyślemy tam kod.',
    send: 'Wyślij kod',
    typed: 'Kod z SMS-a',
    wrong: 'Kod jest nieprawidłowy.',
    moveNow: 'Przenieś konto',
  },
  en: {
    subject: 'Account recovery',
    message: (link: string, to?: string) =>
      `${to ? `Move your Zelvora account to the number ${to}` : 'Recover your Zelvora account'}: ${link} If you didn't ask for this, do nothing.`,
    code: 'is your code to move your Zelvora account to this number.',
    gone: notice('This link no longer works', 'Ask for a new one in the app.'),
    later: notice('Too many tries', 'Try again later.'),
    done: (number: string) =>
      notice("It's you. Thank you!", `Open the app, enter ${number} and set a new PIN.`),
    recover: (number: string) => `Recover the account of ${number}?`,
    me: "Yes, it's me",
    move: (number: string) => `Move your account to ${number}?`,
    check: "Check every digit. We'll send a code there.",
    send: 'Send the code',
    typed: 'Code from the SMS',
    wrong: 'The code is incorrect.',
    moveNow: 'Move my account',
  },
};

/** The way back into a lost account: its owner gets a link, and says on its page that it was them. */
export function recovery(operator: Operator) {
  const { state, clock, service, app } = operator;

  /** A changed number can't be reached, so the e-mail address must be the account's. */
  const ownerOf = (account: Account | undefined, mobilePhone: string, email: string, by: string): Account => {
    // Lies in the state beside the recoveries, but apart from them: a new PIN doesn't clear it.
    const misses = part<Record<string, { count: number; day: number }>>(state, 'recoveryMisses', () => ({}));
    // Whole days since 1970 in UTC, so the count starts afresh at midnight UTC and not 24 hours
    // after a miss.
    const day = Math.floor(clock.now() / DAY);
    const asker = `${mobilePhone} ${by}`;
    // A count from another day is worth nothing, and is overwritten with the next miss.
    const missed = misses[asker]?.day === day ? misses[asker].count : 0;
    // After five misses even the right address is refused until the next day. A number without an
    // account fails here like a wrong address, with the same answer.
    if (missed < MOST_MISSES && account?.email && account.email.toLowerCase() === email.toLowerCase())
      return account;
    // The first miss gives 1 and leaves 4, the fifth gives 5 and leaves 0. The limit keeps further
    // misses from making that negative.
    const count = Math.min(missed + 1, MOST_MISSES);
    misses[asker] = { count, day };
    throw new Refusal(DATA_DO_NOT_MATCH, { attempts_left: MOST_MISSES - count });
  };

  const wanted = z.object({
    reason: z.enum(['pin', 'unblock', 'phone']),
    mobilePhone: phone,
    /** For "phone": the new number, and the e-mail address of the account, where the message goes. */
    newMobilePhone: phone.optional(),
    email: z.email().optional(),
    deviceToken: device.deviceToken,
  });

  /** Asking alone changes nothing, and the answer is the same for a number that has no account. */
  service('laravel-wallet').key('/users/recover', wanted, ({ body, context }) => {
    const account = accountByPhone(state, body.mobilePhone);
    // Devices that the account doesn't know share their limits, so they can't use up those of the
    // owner's own phone.
    const by = knownDevice(account, hashToken(body.deviceToken ?? ''));
    const to = body.reason === 'phone' ? body.newMobilePhone : undefined;
    if (body.reason === 'phone') {
      if (!to || !body.email) throw wrongField(to ? 'email' : 'newMobilePhone');
      // The address is checked before the new number, so whether a number is taken is told just to
      // somebody who knows the account's address.
      const owner = ownerOf(account, body.mobilePhone, body.email, by);
      if (!isNumberFree(state, owner, to)) throw new Refusal(NUMBER_TAKEN);
    }
    // Comes before the look at the account: a number without one runs into the same limit, and the
    // refusal gives nothing away.
    if (!mayWriteTo(operator, body.mobilePhone, by)) throw new Refusal(NOT_NOW);
    if (!account || ['registration', 'inactive', 'disabled'].includes(account.status))
      return { status: 'ok' };

    const token = newToken();
    // The token itself goes out in the link and isn't kept.
    recoveries(state)[hashToken(token)] = { uuid: account.uuid, askedAt: clock.now(), newMobilePhone: to };
    const t = texts[language(context)];
    const text = t.message(`${ownAddress(context)}/operator/recover/${token}`, to && phoneText(to));
    // For a move the old number gets no message, as it may be out of reach. The e-mail address is
    // certain to exist then, because `ownerOf` has compared it.
    if (!to) sendSms(operator, account.mobilePhone, text);
    if (account.email) sendMail(operator, account.email, t.subject, text);
    return { status: 'ok' };
  });

  const page = '/operator/recover/:token';

  // Looks the link up anew for each request, since the account may have changed since the last
  // one. Undefined leads to the same page for each reason, whether the link is unknown, old or
  // used up.
  const find = (context: Context) => {
    const asked = recoveries(state)[hashToken(context.req.param('token') ?? '')];
    const account = state.accounts.find(({ uuid }) => uuid === asked?.uuid);
    // `asked` is there whenever an account was found, so it can be read after this first test.
    if (!account || asked.askedAt < clock.now() - DAY) return undefined;
    if (asked.isDone && !account.isRecovering) return undefined;
    // Somebody may have taken the number since the link was sent.
    if (asked.newMobilePhone && !isNumberFree(state, account, asked.newMobilePhone)) return undefined;
    return { asked, account, to: asked.newMobilePhone };
  };

  // Returns words that `judgeCode` doesn't need to know but that the page tells apart in the same
  // way: "notNow" for too many, "sent" for a form that waits for the code.
  const sendCode = (asked: Recovery, to: string, text: string) => {
    const sent = codeFor(operator, to);
    if (!sent) return 'notNow';
    // Kept before the message goes out, so that the next press has something to be judged by.
    asked.sent = sent;
    sendSms(operator, to, `${sent.code} ${text}`);
    return 'sent';
  };

  const question = (title: string, button: string, content: Html | '' = '') =>
    frame(
      title,
      html`<h1>${title}</h1>
        <form method="post" class="card">${content}<p><button>${button}</button></p></form>`,
    );

  // Mail services open links to look at them, so that alone does nothing.
  app.get(page, (context) => {
    const t = texts[language(context)];
    const found = find(context);
    if (!found) return context.html(t.gone, 404);
    const { asked, account, to } = found;
    // Opening a link again after confirming shows the result, and asks nothing more.
    if (asked.isDone) return context.html(t.done(phoneText(account.mobilePhone)));
    return context.html(
      to
        ? question(t.move(phoneText(to)), t.send, html`<p>${t.check}</p>`)
        : question(t.recover(phoneText(account.mobilePhone)), t.me),
    );
  });

  app.post(page, async (context) => {
    const t = texts[language(context)];
    const found = find(context);
    if (!found) return context.html(t.gone, 404);
    const { asked, account, to } = found;
    // Once done, a second press skips the code, which may no longer be valid.
    if (to && !asked.isDone) {
      // The first form has no such field, so undefined means that a code is still to be sent. An
      // empty field is a try.
      const { code } = await context.req.parseBody();
      const verdict =
        code === undefined
          ? sendCode(asked, to, t.code)
          : judgeCode(operator, asked.sent, String(code).trim());
      if (verdict === 'notNow') return context.html(t.later, 429);
      // Both "sent" and "wrong" show the field for the code, but the alert appears for "wrong"
      // alone.
      if (verdict !== 'right') {
        const field = html`${verdict === 'wrong' && html`<p role="alert">${t.wrong}</p>`}
          <label>${t.typed}<input name="code" inputmode="numeric" autocomplete="one-time-code" maxlength="4" required autofocus /></label>`;
        return context.html(question(t.move(phoneText(to)), t.moveNow, field));
      }
      // Has to come before the last page, which names the number that the account has by then.
      moveToNumber(state, account, to);
    }
    // `isRecovering` opens the way to a new PIN when signing in, and `isDone` lets this link show
    // its result until then.
    asked.isDone = account.isRecovering = true;
    return context.html(t.done(phoneText(account.mobilePhone)));
  });
}
