/*
 * Serves a voucher shop as web pages and takes the payment for its orders through the app's API.
 * The shop page posts a basket, which becomes an `Order` with a fixed price, and the browser is
 * sent on to the order's payment page. The app then fetches the amount by the order's uuid and
 * sends the payment, and only that hands out codes. Both halves share the orders kept in the
 * state. An order has no paid flag: the payment page asks `isOrderPaid` under the name that was
 * given to `pay`.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import { rootConfig, rootConfigs } from '../../home/configs';
import type { Section } from '../../shared/area';
import { frame, notice } from '../../shared/frame';
import { language, money, type Operator, wrongField } from '../../shared/http';
import { type Cents, moneyText, nextId, toText } from '../../shared/ledger';
import { isOrderPaid, pay } from '../../shared/payments';
import { part, type State } from '../../shared/state';
import { offerToBuy } from './bought';
import { addressOf } from './forms';
import { canBeBought, found, handOut, offerById, priceOf, voucherOffers } from './records';

const SHOP = '/operator/partners/vouchers';
/**
 * The key in the root configs that the switch route writes and the section reads. "1" means on,
 * and anything else counts as off.
 */
const SWITCH = 'module:talvek_webview';
/**
 * Used by the number field and by the check of the posted form, so both keep to the same limit.
 */
const MOST = 5;

/**
 * `modes` and `switches` are read by index, 0 for off and 1 for on, so the order within each pair
 * matters.
 */
const texts = {
  pl: {
    shop: 'Sklep z bonami',
    count: 'Liczba sztuk',
    buy: 'Kup',
    order: 'Zamówienie',
    waiting: 'Czeka na płatność w aplikacji Zelvora.',
    paid: 'Opłacone. Bony znajdziesz w aplikacji.',
    pay: 'Zapłać w aplikacji',
    back: 'Wróć do sklepu',
    unsold: 'Tego bonu nie można teraz kupić.',
    modes: ['Aplikacja pokazuje własną listę bonów.', 'Aplikacja pokazuje sklep internetowy.'],
    switches: ['Włącz sklep internetowy', 'Wyłącz sklep internetowy'],
    later: 'Zmiana działa od następnego logowania.',
  },
  en: {
    shop: 'Voucher shop',
    count: 'How many',
    buy: 'Buy',
    order: 'Order',
    waiting: 'It waits for the payment in the Zelvora app.',
    paid: 'Paid. The vouchers are in the app.',
    pay: 'Pay in the app',
    back: 'Back to the shop',
    unsold: "This voucher can't be bought now.",
    modes: ['The app shows its own list of vouchers.', 'The app shows the web shop.'],
    switches: ['Switch the web shop on', 'Switch the web shop off'],
    later: 'A change holds from the next login.',
  },
};

/**
 * `uuid` names the order in addresses, `id` and `paymentId` name it in the payment request.
 * `buyer` is compared with the uuid of the account that pays.
 */
interface Order {
  id: number;
  uuid: string;
  paymentId: number;
  buyer: string;
  offer: number;
  count: number;
  /** Of one voucher, when it was ordered. */
  price: Cents;
}

const orders = (state: State) => part<Order[]>(state, 'voucherOrders', () => []);
/**
 * In cents: two vouchers at 4250 make 8500, which is 85.00.
 */
const totalOf = ({ price, count }: Order) => price * count;
const numberOf = ({ id }: Order) => `T-${id}`;
/**
 * `pay` gets this name and `isOrderPaid` is asked with it, so both must build it here. With a
 * different form, orders already paid would show as waiting.
 */
const nameOf = ({ id }: Order) => `voucherOrder:${id}`;

/** Who has come from the app, and in which language: every address of the shop carries both along. */
function visitOf(context: Context) {
  // Any language but "pl" is shown in English, yet `query` keeps the value as it came: with
  // `lang=de` the texts are English and the links still say `de`.
  const { lang = language(context), user_uuid = '' } = context.req.query();
  const reader = lang === 'pl' ? 'pl' : 'en';
  return {
    reader,
    t: texts[reader],
    buyer: user_uuid,
    query: new URLSearchParams({ lang, user_uuid }),
  } as const;
}

/**
 * `uuid` is the order's and `user_uuid`, which comes with `query`, is the buyer's. The redirect
 * after ordering and the pay link both use this address.
 */
const waitingAddress = (order: Order, query: URLSearchParams) =>
  `${SHOP}/platnosc?gateway_payment_type=zelvoraApp&status=waitingForPayment&uuid=${order.uuid}&${query}`;

/** The voucher service's own site, which the app can show in place of its list. */
export function webShopPages(operator: Operator) {
  const { state, app } = operator;

  app.get(SHOP, (context) => {
    const { reader, t, query } = visitOf(context);
    // Asks for a single voucher, so an offer with one code left is still listed. A larger count is
    // checked when the order is posted. The clicked button carries the offer's id, the field
    // beside it the count.
    const cards = voucherOffers(state)
      .filter((offer) => canBeBought(operator, offer))
      .map(
        (offer) => html`
          <form class="card" method="post" action="${SHOP}/orders?${query}" aria-label="${offer.title}">
            ${offer.pictures.slice(0, 1).map(
              (picture) => html`<img src="${addressOf(context, picture)}" alt="" loading="lazy"
                style="width: 100%; height: 110px; object-fit: cover; border-radius: 8px" />`,
            )}
            <p><strong>${offer.title}</strong></p>
            <p class="soft">${offer.heading}</p>
            <div class="row">
              <strong style="flex: 1">${moneyText(priceOf(operator, offer).price, 'PLN', reader)}</strong>
              <input name="count" type="number" value="1" min="1" max="${MOST}" required aria-label="${t.count}"
                style="width: 64px" />
              <button name="offer" value="${offer.id}">${t.buy}</button>
            </div>
          </form>`,
      );
    return context.html(frame(t.shop, html`<h1>${t.shop}</h1>${cards}`));
  });

  // Form fields arrive as text, so "2" becomes 2. Counts such as 0, 1.5 and 6 fail, and so does a
  // missing offer, which turns into NaN.
  const basket = z.object({ offer: z.coerce.number(), count: z.coerce.number().int().min(1).max(MOST) });
  app.post(`${SHOP}/orders`, async (context) => {
    const { t, buyer, query } = visitOf(context);
    // `data` is undefined when the form fails the check. The lookup below then finds no offer, and
    // all refusals end in the same answer.
    const { data: wanted } = basket.safeParse(await context.req.parseBody());
    const offer = voucherOffers(state).find(({ id }) => id === wanted?.offer);
    if (!wanted || !offer || !canBeBought(operator, offer, wanted.count))
      return context.html(notice(t.shop, t.unsold), 400);
    // Nothing is taken from stock here. The codes are picked only after the payment, so an unpaid
    // order holds none back.
    const ids = { id: nextId(state), uuid: randomUUID(), paymentId: nextId(state) };
    // Fixes the price of one voucher at this moment: a discount that ends before the payment still
    // counts for this order.
    const order = { ...ids, ...wanted, buyer, price: priceOf(operator, offer).price };
    orders(state).push(order);
    // With 303 the browser fetches the next page by GET, so reloading it doesn't order again.
    return context.redirect(waitingAddress(order, query), 303);
  });

  app.get(`${SHOP}/platnosc`, (context) => {
    const { reader, t, query } = visitOf(context);
    const order = orders(state).find(({ uuid }) => uuid === context.req.query('uuid'));
    if (!order) return context.notFound();
    const title = `${t.order} ${numberOf(order)}`;
    const next = isOrderPaid(state, nameOf(order))
      ? html`<p>${t.paid}</p>`
      : html`<p>${t.waiting}</p><p><a href="${waitingAddress(order, query)}">${t.pay}</a></p>`;
    return context.html(
      frame(
        title,
        html`<h1>${title}</h1>
          <p>${order.count} × ${offerById(state, order.offer).title}</p>
          <p class="big">${moneyText(totalOf(order), 'PLN', reader)}</p>
          <div class="links">${next}<p><a href="${SHOP}?${query}">${t.back}</a></p></div>`,
      ),
    );
  });

  app.post(`${SHOP}/switch`, async (context) => {
    rootConfigs(state)[SWITCH] = (await context.req.parseBody()).on === '1' ? '1' : '0';
    return context.redirect('/operator/', 303);
  });
}

/** An order of the web shop is paid from the wallet of the user for whom it was made. */
export function webShopPayments(operator: Operator) {
  const { state, service } = operator;
  // Looking only among the user's own orders makes somebody else's order answer like one that
  // doesn't exist.
  const ordersOf = (buyer: string) => orders(state).filter((order) => order.buyer === buyer);

  service('talvek').user(
    '/wallet/talvek-payments/store',
    z.object({ control: z.string() }),
    ({ account, body }) => {
      const order = found(ordersOf(account.uuid).find(({ uuid }) => uuid === body.control));
      const { title, shop } = offerById(state, order.offer);
      // One text serves as the amount to pay, the amount before discount and the shop's share,
      // since an order holds vouchers of a single offer.
      const amount = toText(totalOf(order));
      return {
        status: 'ok',
        data: {
          payment_amount: amount,
          amount_before_discount: amount,
          currency: 'PLN',
          order: { id: order.id, number: numberOf(order), items: Array(order.count).fill({ title }) },
          commercial_users: [{ uuid: shop, amount }],
          paymentOperation: { id: order.paymentId },
        },
      };
    },
  );

  // `discount_code_id` must be null, so a payment that names a discount code is refused.
  // `commercial_users` must be a list, but its content isn't used.
  const payment = z.object({
    amount: money,
    amount_before_discount: money,
    order_id: z.number(),
    order_number: z.string(),
    commercial_users: z.array(z.unknown()),
    title: z.string(),
    discount_code_id: z.null(),
    payment_operation_id: z.number(),
  });
  service('laravel-wallet').user(
    '/wallet/user-operations/send-transfer-grouped-orders',
    payment,
    ({ account, body }) => {
      const order = found(ordersOf(account.uuid).find(({ id }) => id === body.order_id));
      if (body.payment_operation_id !== order.paymentId) throw wrongField('payment_operation_id');
      // The amount charged below is the one from the request, so it has to equal the order's total
      // before `pay` is called.
      if (body.amount !== totalOf(order)) throw wrongField('amount');
      // Comes before `pay`, so a refusal here leaves the wallet untouched. Nothing is awaited from
      // here to the hand-out, so no other request can take the codes in between.
      const offer = offerToBuy(operator, order.offer, order.count);
      pay(operator, account, {
        type: 'outgoingTransferTalvekGroupedOrders',
        title: body.title,
        amount: body.amount,
        receiver: 'Brellum S.A.',
        order: nameOf(order),
      });
      // Each call gives its code a purchase, which takes it out of stock, so the next call gets
      // another one. Passing the price keeps the one from the order instead of today's.
      for (let count = 0; count < order.count; count++)
        handOut(operator, account.uuid, offer, { price: order.price });
      return { status: 'ok' };
    },
  );
}

export const webShopSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  // The button sends the opposite of the present mode: when the shop is on, `mode` is 1, the label
  // offers to switch it off and the value is 0.
  const mode = Number(rootConfig(state, SWITCH) === '1');
  return html`
    <h2>${t.shop}</h2>
    <form class="card" method="post" action="${SHOP}/switch">
      <p>${t.modes[mode]}</p>
      <p class="soft">${t.later}</p>
      <button name="on" value="${1 - mode}" class="second">${t.switches[mode]}</button>
    </form>`;
};
