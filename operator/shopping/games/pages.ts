import type { Context } from 'hono';
import { html } from 'hono/html';
import { frame, notice } from '../../shared/frame';
import { language, type Operator } from '../../shared/http';
import { book, moneyText } from '../../shared/ledger';
import { productOf } from './catalogue';
import { markPaid, type Order, ordersOf, PAYPAL } from './orders';

const texts = {
  pl: {
    pay: 'Zapłać',
    refuse: 'Zrezygnuj',
    success: 'Płatność przyjęta',
    reject: 'Płatność odrzucona',
    back: 'Wróć do portfela.',
    sites: { videos: 'Serwis z filmami', search: 'Wyszukiwarka', streams: 'Transmisje na żywo' },
    standsIn: 'Ta strona zastępuje cudzy serwis. Zapytano go o:',
  },
  en: {
    pay: 'Pay',
    refuse: 'Cancel payment',
    success: 'Payment accepted',
    reject: 'Payment refused',
    back: 'Back to the wallet.',
    sites: { videos: 'Video site', search: 'Search engine', streams: 'Live streams' },
    standsIn: "This page stands in for somebody else's site. It was asked for:",
  },
};

/**
 * Judged by paidBy and not by the stage: a paid order may be paid, completed or refunded, while a
 * canceled one has no payer and lands on reject.
 */
const resultOf = ({ paidBy }: Order) => `${PAYPAL}/callback/${paidBy ? 'success' : 'reject'}`;

/** Other people's pages: where an order is paid without the wallet, and the sites that tell more of a game. */
export function pages(operator: Operator) {
  const { app, state, clock } = operator;
  // Since ordersOf cancels overdue orders as it reads, a page left open for over three hours can
  // no longer be paid.
  const found = (context: Context) =>
    ordersOf(operator).find(({ uuid }) => uuid === context.req.param('uuid'));

  app.get(`${PAYPAL}/orders/:uuid`, (context) => {
    const t = texts[language(context)];
    const order = found(context);
    if (!order) return context.notFound();
    if (order.stage !== 'unpaid') return context.redirect(resultOf(order));
    return context.html(
      frame(
        'PayPal',
        html`<p class="soft">PayPal</p>
          <h1>${productOf(order.productId).name}</h1>
          <p class="big">${moneyText(order.price, 'PLN', language(context))}</p>
          <form method="post" class="row start">
            <button name="answer" value="pay">${t.pay}</button>
            <button name="answer" value="refuse" class="second">${t.refuse}</button>
          </form>`,
      ),
    );
  });

  app.post(`${PAYPAL}/orders/:uuid`, async (context) => {
    // The body is awaited before the order is looked up. From there to the change of stage nothing
    // waits, so two presses at once can't both find it unpaid.
    const { answer } = await context.req.parseBody();
    const order = found(context);
    if (!order) return context.notFound();
    // Only the first answer counts, however often the button is pressed.
    if (order.stage === 'unpaid' && answer === 'pay') {
      // The refund of a PayPal order books the same sum the other way round.
      book(state, clock.now(), { from: 'payments:paypal', to: 'shops', amount: order.price, reason: 'game' });
      markPaid(order, 'paypal');
    } else if (order.stage === 'unpaid') order.stage = 'canceled';
    // 303 makes the browser fetch the result with GET, so reloading it doesn't send the answer
    // again.
    return context.redirect(resultOf(order), 303);
  });

  for (const result of ['success', 'reject'] as const)
    app.get(`${PAYPAL}/callback/${result}`, (context) => {
      const t = texts[language(context)];
      return context.html(notice(t[result], t.back));
    });

  for (const site of ['videos', 'search', 'streams'] as const)
    app.get(`/operator/games/${site}/:rest{.+}`, (context) => {
      const t = texts[language(context)];
      // The first query value wins; without a query the rest of the path is shown, so
      // streams/directory/game/Chess gives Chess.
      const [asked = context.req.param('rest').replace('directory/game/', '')] = Object.values(
        context.req.query(),
      );
      return context.html(notice(t.sites[site], `${t.standsIn} ${asked}`));
    });
}
