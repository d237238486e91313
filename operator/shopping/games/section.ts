/*
 * Gives the operator's page its games section and handles the buttons in it. Two lists feed the
 * cards: orders that are paid but have no key yet, and alerts whose price lies below the present
 * one. Each card posts to a route with the id of its row, and the route looks that id up in the
 * same list again before it sends a key, refunds or lowers a price. Each route then leads back to
 * the operator's page.
 */
import { html } from 'hono/html';
import type { Section } from '../../shared/area';
import type { Operator } from '../../shared/http';
import { book, moneyText } from '../../shared/ledger';
import { MAKER } from '../../shared/maker';
import { notify } from '../../shared/messages';
import { type Books, receive } from '../../shared/operations';
import type { State } from '../../shared/state';
import { changedPrices, priceOf, productOf } from './catalogue';
import { deliver, type Order, ordersOf, ownerOf } from './orders';
import { type Alert, alertsOf } from './products';

const texts = {
  pl: {
    games: 'Gry',
    preorder: 'Opłacona przedsprzedaż',
    deliver: 'Wyślij klucz',
    refund: 'Zwróć pieniądze',
    alert: 'Alert cenowy',
    lower: 'Obniż cenę do',
  },
  en: {
    games: 'Games',
    preorder: 'Paid pre-order',
    deliver: 'Send the key',
    refund: 'Refund',
    alert: 'Price alert',
    lower: 'Lower the price to',
  },
};

/**
 * Other games pass through paid to completed within markPaid, so what remains in this stage are
 * pre-orders.
 */
const waitingOrders = (books: Books) => ordersOf(books).filter(({ stage }) => stage === 'paid');

/**
 * Strictly below: an alert at 8000 waits while the game costs 8001 and no longer once it costs
 * 8000.
 */
const waitingAlerts = (state: State) =>
  alertsOf(state).filter(({ productId, price }) => price < priceOf(state, productOf(productId)));

/** What the marketplace would do: send the key of a pre-order, or lower a price that somebody waits for. */
export const gamesSection: Section = (operator, reader) => {
  const t = texts[reader];
  const { state } = operator;
  // The path must match a route of gamesButtons. The owner may be missing from the accounts, in
  // which case the card shows no name.
  const card = (kind: string, row: Order | Alert, path: string, buttons: unknown) => html`
    <div class="card">
      <div class="soft">${kind}: ${ownerOf(state, row)?.firstName}</div>
      <p><strong>${productOf(row.productId).name}</strong></p>
      <form method="post" action="/operator/games/${path}/${row.id}" class="row start">${buttons}</form>
    </div>`;
  const cards = [
    ...waitingOrders(operator).map((order) =>
      card(
        t.preorder,
        order,
        'orders',
        html`<button name="answer" value="deliver">${t.deliver}</button>
          <button name="answer" value="refund" class="second">${t.refund}</button>`,
      ),
    ),
    ...waitingAlerts(state).map((alert) =>
      card(
        t.alert,
        alert,
        'alerts',
        html`<button>${t.lower} ${moneyText(alert.price, 'PLN', reader)}</button>`,
      ),
    ),
  ];
  // With nothing waiting, the heading is left out too.
  return cards.length ? html`<h2>${t.games}</h2>${cards}` : '';
};

/** The money goes back the way that it came. */
function refund(books: Books, order: Order): void {
  const { state, clock } = books;
  const account = ownerOf(state, order);
  const amount = order.price;
  // PayPal money never entered the wallet, so it is booked straight back between the outer
  // accounts. A wallet payment returns as an incoming operation that the user can see.
  if (order.paidBy === 'paypal')
    book(state, clock.now(), { from: 'shops', to: 'payments:paypal', amount, reason: 'game' });
  else if (account)
    receive(books, account, {
      type: 'returnMoneyAfterReject',
      title: `Zwrot: ${productOf(order.productId).name}`,
      amount,
      from: 'shops',
      sender: { name: MAKER, business: MAKER },
    });
  // Takes the order out of waitingOrders, so it can't be refunded a second time.
  order.stage = 'refunded';
}

function lowerPrice(books: Books, { productId, price }: Alert): void {
  const { state } = books;
  const { name } = productOf(productId);
  // Collected before the new price is stored, because waitingAlerts compares with the present
  // price and would then miss the very alert that was pressed. When a game at 10000 drops to 7000,
  // alerts at 7000 and 8000 are reached, while one at 6000 goes on waiting.
  const reached = waitingAlerts(state).filter(
    (alert) => alert.productId === productId && alert.price >= price,
  );
  changedPrices(state)[productId] = price;
  // An alert whose owner no longer exists yields an empty list, which flatMap drops.
  for (const account of reached.flatMap((alert) => ownerOf(state, alert) ?? []))
    notify(books, account, {
      pl: [texts.pl.alert, `${name} kosztuje teraz ${moneyText(price, 'PLN', 'pl')}.`],
      en: [texts.en.alert, `${name} now costs ${moneyText(price, 'PLN', 'en')}.`],
    });
}

export function gamesButtons(operator: Operator) {
  const { app, state } = operator;
  app.post('/operator/games/orders/:id', async (context) => {
    const { answer } = await context.req.parseBody();
    // Only waiting orders are searched, so a button on an outdated page finds nothing and changes
    // nothing.
    const order = waitingOrders(operator).find(({ id }) => id === Number(context.req.param('id')));
    // Any answer other than refund sends the key.
    if (order && answer === 'refund') refund(operator, order);
    else if (order) deliver(order);
    return context.redirect('/operator/', 303);
  });

  app.post('/operator/games/alerts/:id', (context) => {
    // An alert that was reached in the meantime is no longer found, so pressing twice notifies
    // nobody twice.
    const alert = waitingAlerts(state).find(({ id }) => id === Number(context.req.param('id')));
    if (alert) lowerPrice(operator, alert);
    return context.redirect('/operator/', 303);
  });
}
