/*
 * Sells gift cards with a limited stock, keeps their orders and lets the operator refill what has
 * sold out. A purchase checks the stock, takes the money, lowers the stock and records an order
 * with a new code. The history and the single view read those orders back, and the state of an
 * unpaid one is worked out from its age on each read. The demo rebuilds orders from the users'
 * past operations, so that their history has codes as well.
 */
import { randomInt } from 'node:crypto';
import { html } from 'hono/html';
import { z } from 'zod';
import type { Demo, Section } from '../../shared/area';
import { DAY, dayText, timeText } from '../../shared/clock';
import { discountId } from '../../shared/discounts';
import { anything, NOT_FOUND, type Operator, Refusal } from '../../shared/http';
import { nextId } from '../../shared/ledger';
import { MAKER } from '../../shared/maker';
import { numberedPage, page } from '../../shared/paging';
import { pay } from '../../shared/payments';
import { type Account, part, type State } from '../../shared/state';
import { cardById, GIFT_CARDS, type GiftCard, offerOf, stocks } from './catalogue';

/**
 * The refusal for a card that doesn't exist and for one that is sold out alike.
 */
const NO_CARDS = 1000;
/**
 * Shared by the purchase and the demo, which finds past purchases by this type.
 */
const TYPE = 'outgoingTransferCardsServices';

/** An order whose money hasn't come by then is given up. */
const WAITS_FOR = 3 * DAY;
/**
 * How many codes one delivery brings.
 */
const DELIVERY = 10;

interface Order {
  id: number;
  owner: string;
  /**
   * The id of the card. It must stay in GIFT_CARDS, since the reads below count on finding it.
   */
  card: number;
  at: number;
  /** Only a paid order has one. */
  code?: { code: string; code_serial_number: string; pin: string; bar_code: string };
}

/** Newest first. */
const orders = (state: State) => part<Order[]>(state, 'giftCardOrders', () => []);

/**
 * Each sign is drawn separately, so signs may repeat.
 */
const drawn = (signs: string, length: number) =>
  Array.from({ length }, () => signs[randomInt(signs.length)]).join('');
/**
 * Text and not a number, so that leading zeros stay.
 */
const digits = (length: number) => drawn('0123456789', length);

/**
 * An online code has three groups of four signs, as in ABCD-EFGH-2345, and needs no PIN. A till
 * card has 16 digits, which also serve as its barcode, with a serial number and a PIN of six
 * digits.
 */
function newCode({ use }: GiftCard): Order['code'] {
  if (use === 'online') {
    // Without the signs that are read for one another.
    const code = [4, 4, 4].map((length) => drawn('ABCDEFGHJKLMNPQRSTUVWXYZ23456789', length)).join('-');
    return { code, code_serial_number: '', pin: '', bar_code: '' };
  }
  const code = digits(16);
  return { code, code_serial_number: `GC${digits(8)}`, pin: digits(6), bar_code: code };
}

/**
 * Leaving out the code records an order that is still unpaid. Each order goes to the front, so
 * calls must come oldest first to keep the list in order.
 */
function addOrder(state: State, { uuid }: Account, card: GiftCard, at: number, code?: Order['code']): number {
  const id = nextId(state);
  orders(state).unshift({ id, owner: uuid, card: card.id, at, code });
  return id;
}

export function giftCards(operator: Operator) {
  const { state, clock, app } = operator;
  const main = operator.service('laravel-wallet');
  const ordersOf = (account: Account) => orders(state).filter(({ owner }) => owner === account.uuid);

  main.user('/wallet/cards-services/index', anything, (request) =>
    numberedPage(request, GIFT_CARDS, (card) => offerOf(state, card, request.context), { size: 10 }),
  );

  const wanted = z.object({ cardServiceId: z.coerce.number(), discount_code_id: discountId });
  main.user('/wallet/user-operations/send-transfer-to-cards-services', wanted, ({ account, body }) => {
    const card = cardById(body.cardServiceId);
    // Checked before paying, so that nobody is charged for a card without codes. A stock of 0
    // counts as missing.
    if (!card || !stocks(state)[card.id]) throw new Refusal(NO_CARDS);
    pay(operator, account, {
      type: TYPE,
      title: `Karta podarunkowa: ${card.name}`,
      amount: card.price,
      discount: body.discount_code_id,
      discountType: 'card_services',
      receiver: MAKER,
      details: { cardService: { id: card.id } },
    });
    // Lowered only after pay has returned, so a payment that throws costs no code. Nothing waits
    // between the check and this line, so the last code can't be sold twice.
    stocks(state)[card.id]--;
    return { sent: true, cardServiceStockId: addOrder(state, account, card, clock.now(), newCode(card)) };
  });

  // The offer is built afresh for each order, so available tells of the stock now and not on the
  // day of purchase.
  main.user('/wallet/cards-services-stocks/history', anything, (request) => ({
    data: page(request, ordersOf(request.account), ({ id, card, at }) => ({
      id,
      card_service: {
        ...offerOf(state, cardById(card)!, request.context),
        created_at: timeText(at).slice(0, 16),
      },
    })),
  }));

  // Despite its name, the id is that of the order.
  const one = z.object({ cardServiceId: z.coerce.number() });
  main.user('/wallet/cards-services-stocks/show', one, ({ account, body, context }) => {
    const order = ordersOf(account).find(({ id }) => id === body.cardServiceId);
    if (!order) throw new Refusal(NOT_FOUND);
    const { card, at, code } = order;
    // A code means that the order is paid, and it is valid for 365 days from the order. Without
    // one, age decides: half a day gives inProcessing, nine days give rejected. Nothing is stored,
    // so the status changes by itself after three days.
    const outcome = code
      ? { status: 'sent', ...code, code_valid_to: dayText(at + 365 * DAY) }
      : { status: clock.now() < at + WAITS_FOR ? 'inProcessing' : 'rejected' };
    return { data: { ...outcome, card_service: offerOf(state, cardById(card)!, context) } };
  });

  app.post('/operator/gift-cards/:id/deliver', (context) => {
    const card = cardById(context.req.param('id'));
    if (!card) return context.notFound();
    // Fills only an empty stock: 0 becomes 10, while 7 stays 7, so a second press adds nothing.
    stocks(state)[card.id] ||= DELIVERY;
    return context.redirect('/operator/', 303);
  });
}

const texts = {
  pl: { soldOut: 'Wyprzedane karty podarunkowe', deliver: 'Dostarcz kody' },
  en: { soldOut: 'Sold-out gift cards', deliver: 'Deliver codes' },
};

export const giftCardSection: Section = ({ state }, reader) => {
  // Stocks are read on each call, so a card leaves the section as soon as it has been refilled.
  const soldOut = GIFT_CARDS.filter(({ id }) => !stocks(state)[id]);
  if (!soldOut.length) return '';
  return html`<h2>${texts[reader].soldOut}</h2>
    ${soldOut.map(
      ({ id, name }) => html`
        <form method="post" action="/operator/gift-cards/${id}/deliver" class="card row">
          <strong>${name}</strong><button class="second">${texts[reader].deliver}</button>
        </form>`,
    )}`;
};

/** The codes of the cards in the demo users' histories, and two orders of Piotr's that were never paid. */
export const giftCardDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  // Each past purchase becomes a paid order at its own time. The stocks aren't lowered for these.
  const past = [anna, piotr].flatMap((account) =>
    state.operations
      .filter(({ owner, type }) => owner === account.uuid && type === TYPE)
      .map(({ at, details }) => ({
        account,
        at,
        card: cardById((details!.cardService as GiftCard).id)!,
        isPaid: true,
      })),
  );
  // With three days to pay, the first order shows as rejected and the second as still in process.
  const unpaid = [
    { account: piotr, at: clock.now() - 9 * DAY, card: GIFT_CARDS[3], isPaid: false },
    { account: piotr, at: clock.now() - DAY / 2, card: GIFT_CARDS[1], isPaid: false },
  ];
  // Sorted from oldest to newest, because addOrder puts each one at the front and the list must
  // end up newest first.
  for (const { account, at, card, isPaid } of [...past, ...unpaid].sort((one, other) => one.at - other.at))
    addOrder(state, account, card, at, isPaid ? newCode(card) : undefined);
};
