/*
 * Sells foreign cash on a page of its own and lets the wallet pay for it. The wallet first grants
 * a token for the page, and a form posted there becomes an order with a fixed price. The buyer is
 * then sent to a checkout whose address carries the payment's details. When the wallet route is
 * told "sent", it books the payment, and the checkout finds it in the books. Orders hold no paid
 * mark: the key "exchange:" with the order's uuid links the two sides, so it must be the same
 * where it is booked and where it is looked up.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import type { Language } from '../../shared/area';
import { frame, notice } from '../../shared/frame';
import {
  language,
  NOT_FOUND,
  type Operator,
  Refusal,
  Reply,
  refusalBody,
  wrongField,
} from '../../shared/http';
import { balance, type Cents, holder, moneyText, nextId, toCents, toText } from '../../shared/ledger';
import { grantBearer, grantedUser, loginOf } from '../../shared/logins';
import { isOrderPaid, pay } from '../../shared/payments';
import { type Account, fullName, part } from '../../shared/state';
import { RATES } from './rates';

const PAGE = '/operator/partners/exchange-office';
const SERVICE = 'exchange-office';
const COMPANY = 'Orvane Sp. z o.o.';
const SOLD = ['EUR', 'USD', 'GBP', 'CHF'] as const;
/**
 * The office sells at 1.5% above the listed rate: 4.2871 for a euro becomes 4.3514.
 */
const MARGIN = 1.015;
/**
 * In hundredths of the currency that is bought, not of the złoty. Both ends are allowed.
 */
const [LEAST, MOST] = [1_00, 10000_00];

/** Foreign cash that a user has ordered. */
interface Order {
  /**
   * Names the order in addresses and in the key of its payment; the number below is the one shown
   * to the user for collection.
   */
  uuid: string;
  number: string;
  owner: string;
  /**
   * Written in the language of the order and kept so, whatever language the checkout is read in
   * later.
   */
  title: string;
  /**
   * In hundredths of a złoty, fixed when the order is placed, so later rates don't change it.
   */
  price: Cents;
}

const texts = {
  pl: {
    title: 'Kantor',
    standIn: 'To strona zastępcza. Kursy są zmyślone, a gotówki nikt nie wyda.',
    expired: 'Sesja wygasła. Otwórz kantor w aplikacji jeszcze raz.',
    amount: 'Ile waluty kupujesz?',
    wrong: 'Podaj kwotę od 1 do 10 000.',
    buy: 'Kup',
    purchase: 'Zakup',
    waiting: 'Zamówienie czeka na zapłatę',
    pay: 'Zapłać z portfela',
    paid: 'Zamówienie opłacone',
    collect: 'Przy odbiorze podaj numer',
  },
  en: {
    title: 'Exchange office',
    standIn: 'This page is a stand-in. Its rates are made up, and nobody hands out cash.',
    expired: 'This visit has ended. Open the exchange office in the app again.',
    amount: 'How much do you want to buy?',
    wrong: 'Enter an amount from 1 to 10,000.',
    buy: 'Buy',
    purchase: 'Purchase of',
    waiting: 'Your order waits for its payment',
    pay: 'Pay from the wallet',
    paid: 'Your order is paid',
    collect: 'To collect it, name the number',
  },
};

/** In ten-thousandths of a złoty. */
const sellingRate = (currency: (typeof SOLD)[number]) => Math.round(Number(RATES[currency]) * MARGIN * 1e4);

function checkoutAddress({ uuid, number, title, price }: Order): string {
  const told = {
    transactionUuid: uuid,
    amount: toText(price),
    currency: 'PLN',
    operationName: title,
    recipientsName: COMPANY,
    externalId: number,
  };
  // Encoded twice, so that after one decoding the "+", "/" and "=" of base64 are still %2B, %2F
  // and %3D. Decoded only once in all, a "+" could be read as a space.
  const data = encodeURIComponent(encodeURIComponent(Buffer.from(JSON.stringify(told)).toString('base64')));
  return `${PAGE}/checkout/${uuid}?result=waiting&data=${data}`;
}

/**
 * A wrong amount is passed only after a failed order. An empty one still counts, since only
 * undefined means a first visit, which starts at 100 without a warning.
 */
function counter(account: Account, funds: Cents, reader: Language, wrongAmount?: string) {
  const t = texts[reader];
  const offers = SOLD.map((currency) => {
    const rate = (sellingRate(currency) / 1e4).toFixed(4).replace('.', reader === 'pl' ? ',' : '.');
    return html`<div class="card row">
      <span>${rate} PLN</span><button name="currency" value="${currency}">${t.buy} ${currency}</button>
    </div>`;
  });
  // The form names no action, so it posts to the address it was opened at, with the token still in
  // it. The button that is pressed sends the currency.
  const page = html`<h1>${t.title}</h1>
    <p class="soft">${t.standIn}</p>
    <p>${fullName(account)}: ${moneyText(funds, 'PLN', reader)}</p>
    <form method="post">
      <label>${t.amount} <input name="amount" inputmode="decimal" value="${wrongAmount ?? '100'}" required /></label>
      ${wrongAmount !== undefined && html`<p role="alert"><b>${t.wrong}</b></p>`} ${offers}
    </form>`;
  return frame(t.title, page);
}

/** The exchange office's site, and the wallet's part in its orders. */
export function exchangeOffice(operator: Operator) {
  const { app, state, service } = operator;
  const orders = () => part<Order[]>(state, 'exchangeOrders', () => []);
  const orderOf = (id: string) => orders().find(({ uuid }) => uuid === id);
  const isPaid = ({ uuid }: Order) => isOrderPaid(state, `exchange:${uuid}`);
  // Refusals from these wallet routes carry their message beside the usual body.
  const wallet = service('laravel-wallet', {
    refuse: ({ status, code, data, message }) => new Reply(status, { ...refusalBody(code, data), message }),
  });

  const visitor = z.object({ data: z.object({ user_uuid: z.string(), currency: z.literal('PLN') }) });
  wallet.user('/wallet/jwt/encode', visitor, ({ account, body, context }) => {
    // The user named in the body must be the one who signed the request, so nobody gets a token
    // for somebody else.
    if (body.data.user_uuid !== account.uuid) throw wrongField('data.user_uuid');
    // The grant is tied to the login that asked for it, and ends with that login.
    return { data: grantBearer(state, SERVICE, loginOf(context).token) };
  });

  wallet.user(
    '/wallet/user-operations/orvane/:uuid/update',
    z.object({ status: z.literal('sent') }),
    ({ account, params }) => {
      const order = orderOf(params.uuid);
      // An unknown order has no owner, so it is refused just like an order of another user.
      if (order?.owner !== account.uuid) throw new Refusal(NOT_FOUND);
      // A repeated "sent" skips the payment and still gets "ok", so the app can safely send it
      // again.
      if (!isPaid(order))
        pay(operator, account, {
          type: 'outgoingTransferWithPayPlugin',
          category: ['payments', 'Payments other'],
          title: order.title,
          amount: order.price,
          receiver: COMPANY,
          to: 'partner:exchange-office',
          order: `exchange:${order.uuid}`,
        });
      return { status: 'ok' };
    },
  );

  const placeOrder = (account: Account, form: URLSearchParams, reader: Language): Order | undefined => {
    // Finding the code in the list, instead of taking the form's word, limits the currency to
    // those sold and gives it their type.
    const currency = SOLD.find((code) => code === form.get('currency'));
    // Takes both ways of writing: "10,5" becomes "10.5", and "1 000,50" becomes "1000.50".
    const amount = toCents((form.get('amount') ?? '').replace(',', '.').replace(/\s/g, ''));
    // Zero and what can't be read stop here too. 10001 gives 1000100 hundredths, above the 1000000
    // allowed.
    if (!currency || !amount || amount < LEAST || amount > MOST) return undefined;
    // The rate is in ten-thousandths, so the product is divided by 1e4: 10.50 EUR is 1050 * 43514
    // / 10000 = 4568.97, rounded to 4569, or 45.69 PLN.
    const order = {
      uuid: randomUUID(),
      number: `K-${nextId(state)}`,
      owner: account.uuid,
      title: `${texts[reader].purchase} ${moneyText(amount, currency, reader)}`,
      price: Math.round((amount * sellingRate(currency)) / 1e4),
    };
    orders().push(order);
    return order;
  };

  app.on(['GET', 'POST'], PAGE, async (context: Context) => {
    const reader = language(context);
    // A missing token is treated as an empty one, and a visit without a valid grant for this
    // service gets the notice that it has ended.
    const account = grantedUser(state, context.req.query('token') ?? '', [SERVICE]);
    if (!account) return context.html(notice(texts[reader].title, texts[reader].expired), 401);
    const funds = balance(state, holder(account), 'PLN');
    if (context.req.method !== 'POST') return context.html(counter(account, funds, reader));
    const form = new URLSearchParams(await context.req.text());
    const order = placeOrder(account, form, reader);
    // A placed order moves on by 303, so a reload doesn't order twice. Otherwise the counter is
    // shown again with the amount as it was typed.
    return order
      ? context.redirect(checkoutAddress(order), 303)
      : context.html(counter(account, funds, reader, form.get('amount') ?? ''));
  });

  app.get(`${PAGE}/checkout/:uuid`, (context) => {
    const order = orderOf(context.req.param('uuid'));
    if (!order) return context.notFound();
    // The app would ask for the money again at an address that says "waiting".
    if (isPaid(order) && context.req.query('result') !== 'paid')
      return context.redirect(`${PAGE}/checkout/${order.uuid}?result=paid`);
    const reader = language(context);
    const t = texts[reader];
    // The books decide, not the address: an unpaid order opened with result=paid still waits and
    // offers its payment. The number for collection appears only once it is paid.
    const next = isPaid(order)
      ? html`<p>${t.collect} <b>${order.number}</b>.</p>`
      : html`<div class="links"><a href="${checkoutAddress(order)}">${t.pay}</a></div>`;
    const page = html`<h1>${isPaid(order) ? t.paid : t.waiting}</h1>
      <p class="soft">${t.standIn}</p>
      <div class="card">
        <p>${order.title}</p>
        <p class="big">${moneyText(order.price, 'PLN', reader)}</p>
        ${next}
      </div>`;
    return context.html(frame(t.title, page));
  });
}
