/*
 * Plays the payment operators through which a wallet is topped up. A service route checks the
 * amount, files a waiting top-up in state and returns a link with a fresh token. The page behind
 * the link shows the sum, and its form posts the answer, which either books the money or marks the
 * payment rejected. The browser then lands on a result page whose address carries the outcome,
 * while the app can also ask for the status by uuid.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import { rootConfig } from '../home/configs';
import { frame, notice } from '../shared/frame';
import {
  anything,
  language,
  money,
  NOT_FOUND,
  type Operator,
  origin,
  Refusal,
  wrongField,
} from '../shared/http';
import { type Cents, HIGHEST_BALANCE, moneyText, roomOf } from '../shared/ledger';
import { notify } from '../shared/messages';
import { receive } from '../shared/operations';
import { hashToken, newToken } from '../shared/secrets';
import { type Account, isInUse, part } from '../shared/state';

type Payer = 'dotpay' | 'dpay' | 'paymenterio' | 'paypal' | 'paysafecash';

/**
 * A top-up starts as waiting. From there it becomes sent, which is final, or rejected, which the
 * user can turn back into waiting for another attempt.
 */
interface TopUp {
  uuid: string;
  owner: string;
  payer: Payer;
  amount: Cents;
  status: 'waiting' | 'sent' | 'rejected';
}

/**
 * In cents, so 4000.00 PLN: the most that one paysafecash top-up may bring, whatever room the
 * account has.
 */
const HIGHEST_CASH = 4000_00;

const NAMES: Record<Payer, string> = {
  dotpay: 'Dotpay',
  dpay: 'Dpay',
  paymenterio: 'Paymenterio',
  paypal: 'PayPal',
  paysafecash: 'Paysafecash',
};

/** Where each operator sends the payer in the end; the app follows these addresses. */
const RESULTS: Record<Payer, Record<'sent' | 'rejected', string>> = {
  dotpay: { sent: '/t2/result/', rejected: '/t2/result/' },
  dpay: { sent: '/callback/success/', rejected: '/callback/reject/' },
  paymenterio: { sent: '/callback?result=success', rejected: '/callback?result=reject' },
  paypal: { sent: '/orders/callback/success/', rejected: '/orders/callback/reject/' },
  paysafecash: { sent: '/callback/success/', rejected: '/callback/reject/' },
};

const texts = {
  pl: {
    topUp: 'Doładowanie portfela',
    pay: 'Zapłać',
    refuse: 'Zrezygnuj',
    sent: 'Płatność przyjęta',
    rejected: 'Płatność odrzucona',
    back: 'Wróć do portfela',
    again: 'Spróbuj ponownie',
    gone: 'Tej płatności nie ma',
    goneText: 'Zacznij doładowanie od nowa w aplikacji.',
    low: (amount: string) => `Najniższa kwota to ${amount}.`,
    high: (amount: string) => `Możesz teraz doładować najwyżej ${amount}.`,
  },
  en: {
    topUp: 'Wallet top-up',
    pay: 'Pay',
    refuse: 'Cancel payment',
    sent: 'Payment accepted',
    rejected: 'Payment refused',
    back: 'Back to the wallet',
    again: 'Try again',
    gone: 'There is no such payment',
    goneText: 'Start the top-up again in the app.',
    low: (amount: string) => `The lowest amount is ${amount}.`,
    high: (amount: string) => `You can top up by no more than ${amount} now.`,
  },
};

/** Money comes in through payment operators, each with a page of its own where the user pays or refuses. */
export function topUps(operator: Operator) {
  const { state, service, app } = operator;
  const all = () => part<Record<string, TopUp>>(state, 'topUps', () => ({}));

  /** The text that refuses the amount, if any. */
  const complaint = (account: Account, payer: Payer, amount: Cents, context: Context) => {
    const t = texts[language(context)];
    const text = (sum: Cents) => moneyText(sum, 'PLN', language(context));
    // The configured minimum is in whole units and becomes cents here; with no setting it is 1,
    // which gives 100 cents.
    const lowest = Number(rootConfig(state, `module:${payer}_min_amount`) ?? 1) * 100;
    // PayPal's service can't tell who asks: its answer says nothing of the balance, and the payment finds out.
    const room = payer === 'paypal' ? HIGHEST_BALANCE : roomOf(state, account);
    // With room for 6000.00, paysafecash still stops at 4000.00 while dotpay allows the full
    // 6000.00. Negative room becomes 0, and then any amount is refused, since the lowest one is at
    // least a cent.
    const highest = Math.max(0, payer === 'paysafecash' ? Math.min(room, HIGHEST_CASH) : room);
    // A configured minimum of 0 still leaves one cent as the least, so a top-up of nothing is
    // refused. This check comes first: an amount that is both below the minimum and above the room
    // hears about the minimum.
    if (amount < Math.max(lowest, 1)) return t.low(text(Math.max(lowest, 1)));
    return amount > highest ? t.high(text(highest)) : undefined;
  };

  const begin = (account: Account, payer: Payer, amount: Cents, context: Context) => {
    const token = newToken();
    const topUp: TopUp = { uuid: crypto.randomUUID(), owner: account.uuid, payer, amount, status: 'waiting' };
    // Filed under the token's hash. The plain token leaves only in the link, and the pages find
    // the payment by hashing what stands in their address.
    all()[hashToken(token)] = topUp;
    return {
      payment_link: `${origin(context)}/operator/payments/${payer}/${token}`,
      user_operation_uuid: topUp.uuid,
    };
  };

  const wanted = z.object({ user_uuid: z.string().optional(), amount: money });

  // Adds a link route for the operators that share one answer shape. A complaint is not thrown but
  // returned as an ordinary answer, its text under a key equal to the status: for dpay both are
  // dpayError.
  const offer = (name: string, path: string, payer: Payer) =>
    service(name).user(path, wanted, ({ account, body, context }) => {
      const text = complaint(account, payer, body.amount, context);
      return text
        ? { status: `${payer}Error`, [`${payer}Error`]: text }
        : { status: 'ok', ...begin(account, payer, body.amount, context) };
    });
  offer('dotpay', '/create-payment-link', 'dotpay');
  offer('dpay', '/wallet/dpay/create-payment-link', 'dpay');
  offer('paymenterio', '/wallet/paymenterio/create-payment-link', 'paymenterio');

  // PayPal knows the app by a key pair of its own, and the user by the body.
  service('paypal').key('/paypal/orders/create-payment-link-load-up', wanted, ({ body, context }) => {
    const account = state.accounts.find(({ uuid }) => uuid === body.user_uuid);
    // The schema lets user_uuid be left out because the other routes know the user already; here a
    // missing one finds no account and is refused like an unknown one.
    if (!account || !isInUse(account)) throw wrongField('user_uuid');
    const text = complaint(account, 'paypal', body.amount, context);
    if (text) return { status: 'paypalError', paypalError: text };
    const { payment_link, user_operation_uuid } = begin(account, 'paypal', body.amount, context);
    // Here the link sits inside data while the uuid stays beside it, unlike the flat answer of the
    // routes above.
    return { status: 'ok', data: { payment_link }, user_operation_uuid };
  });

  // The literal with a list accepts either 0 or 1, as numbers.
  const cash = z.object({ amount: money, send_personal_data: z.literal([0, 1]) });
  service('laravel-wallet').user(
    '/wallet/paysafecash/create-payment-link',
    cash,
    ({ account, body, context }) => {
      // The complaint's text is dropped here; the app learns only that the amount is wrong.
      if (complaint(account, 'paysafecash', body.amount, context)) throw wrongField('amount');
      return { data: begin(account, 'paysafecash', body.amount, context) };
    },
  );

  service('dotpay').user('/operations/get-status/:uuid', anything, ({ account, params }) => {
    // Looks by uuid and owner and not by payer, so it answers for top-ups of the other operators
    // too. Somebody else's uuid gets the same refusal as an unknown one.
    const topUp = Object.values(all()).find(
      ({ uuid, owner }) => uuid === params.uuid && owner === account.uuid,
    );
    if (!topUp) throw new Refusal(NOT_FOUND);
    return { status: 'ok', user_operation_status: topUp.status };
  });

  const found = (context: Context) => all()[hashToken(context.req.param('token') ?? '')];
  /** The payment's own page, or its last one, which offers another attempt after a refusal. */
  const addressOf = ({ payer, status }: TopUp, token: string) => {
    if (status === 'waiting') return `/operator/payments/${payer}/${token}`;
    const end = `/operator/payments/${payer}${RESULTS[payer][status]}`;
    // The token is joined on with whichever sign fits: callback?result=reject gets &again=, while
    // callback/reject/ gets ?again=.
    return status === 'sent' ? end : `${end}${end.includes('?') ? '&' : '?'}again=${token}`;
  };

  // The pattern takes only hex digits, so a result address such as callback?result=success does
  // not match and falls through to the last route.
  app.get('/operator/payments/:payer/:token{[0-9a-f]+}', (context) => {
    const t = texts[language(context)];
    const topUp = found(context);
    if (!topUp) return context.html(notice(t.gone, t.goneText), 404);
    // An answered payment shows no buttons again; reopening its link leads to the result.
    if (topUp.status !== 'waiting') return context.redirect(addressOf(topUp, context.req.param('token')));
    return context.html(
      frame(
        NAMES[topUp.payer],
        html`<p class="soft">${NAMES[topUp.payer]}</p>
          <h1>${t.topUp}</h1>
          <p class="big">${moneyText(topUp.amount, 'PLN', language(context))}</p>
          <form method="post" class="row start">
            <button name="answer" value="sent">${t.pay}</button>
            <button name="answer" value="rejected" class="second">${t.refuse}</button>
          </form>`,
      ),
    );
  });

  app.post('/operator/payments/:payer/:token{[0-9a-f]+}', async (context) => {
    // The body is read before the payment is looked up. Nothing below awaits, so of two presses at
    // once the second runs after the first is done and finds the status already changed.
    const { answer } = await context.req.parseBody();
    const topUp = found(context);
    const account = state.accounts.find(({ uuid }) => uuid === topUp?.owner);
    if (!topUp || !account) return context.notFound();
    if (answer === 'again') {
      // Only a rejected payment reopens; asking again for one already sent changes nothing and
      // leads back to its result.
      if (topUp.status === 'rejected') topUp.status = 'waiting';
      // Only the first answer counts, however often the button is pressed.
    } else if (topUp.status === 'waiting') {
      // Other money may have come in since the payment began.
      topUp.status = answer === 'sent' && topUp.amount <= roomOf(state, account) ? 'sent' : 'rejected';
      // Reached only when this very request moved the payment out of waiting, so the money is
      // booked once.
      if (topUp.status === 'sent') {
        const { payer, amount } = topUp;
        const operation = receive(operator, account, {
          type: payer === 'paysafecash' ? 'paysafecashLoadUp' : 'loadUp',
          title: 'Doładowanie konta',
          amount,
          sender: { name: NAMES[payer], business: NAMES[payer] },
          from: `payments:${payer}`,
        });
        // The operation takes over the uuid that the app was given as user_operation_uuid, so both
        // sides name the same thing. It is set before notify, which is handed this operation.
        operation.uuid = topUp.uuid;
        notify(
          operator,
          account,
          {
            pl: ['Konto doładowane', `Masz o ${moneyText(amount, 'PLN', 'pl')} więcej.`],
            en: ['Account topped up', `${moneyText(amount, 'PLN', 'en')} has been added.`],
          },
          operation,
        );
      }
    }
    // The address follows the new status: after a reopening it is the payment page again,
    // otherwise the result.
    return context.redirect(addressOf(topUp, context.req.param('token')), 303);
  });

  /** The last page, whose address tells the app how it went. */
  app.get('/operator/payments/:payer/*', (context) => {
    const t = texts[language(context)];
    // No payment is looked up here; the outcome is read from the whole URL, because paymenterio
    // has it in the query and others in the path.
    const isRejected = context.req.url.includes('reject');
    // The token goes into the form's action only if it consists of hex digits from start to end.
    const token = isRejected && /^[0-9a-f]+$/.exec(context.req.query('again') ?? '')?.[0];
    // Dotpay's result address is the same for both outcomes, so its title names only the top-up.
    const title = context.req.path.includes('/t2/result/') ? t.topUp : isRejected ? t.rejected : t.sent;
    return context.html(
      token
        ? frame(
            title,
            html`<h1>${title}</h1>
              <form method="post" action="/operator/payments/${context.req.param('payer')}/${token}">
                <p><button name="answer" value="again">${t.again}</button></p>
              </form>`,
          )
        : frame(title, html`<h1>${title}</h1><p>${t.back}.</p>`),
    );
  });
}
