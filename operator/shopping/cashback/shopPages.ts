/*
 * Serves the partner shops' pages and turns an order placed there into a reported purchase.
 * `trackingLink` stores who was sent to which shop under the hash of a new token and puts the
 * token itself in the address. The pages hand that token on as `click`, from the shop's front to
 * the order form and its thanks. When the form is posted, the token leads back to the user, and
 * `report` works out the cashback. Without a token that fits, the shop works just the same, but
 * nobody earns.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import { frame, type Html } from '../../shared/frame';
import { language, type Operator, origin } from '../../shared/http';
import { moneyText } from '../../shared/ledger';
import { hashToken, newToken } from '../../shared/secrets';
import { type Account, isInUse, part, type State } from '../../shared/state';
import { report } from './purchases';
import { CATEGORIES, logoOf, type Shop, shopByUuid } from './shops';

/** Who has sent a customer to which shop, by the hash of the link's token. */
const clicks = (state: State) =>
  part<Record<string, { owner: string; shop: string }>>(state, 'cashbackClicks', () => ({}));

/** Whatever is bought through it earns this user the cashback. It tells nothing of them, so they may pass it on. */
export function trackingLink(state: State, account: Account, shop: Shop, context: Context): string {
  // Only the hash goes into the state, so a link can't be rebuilt from there later. Each call adds
  // an entry and none is removed on use: several orders through one link each count, and older
  // links go on working.
  const token = newToken();
  clicks(state)[hashToken(token)] = { owner: account.uuid, shop: shop.uuid };
  return `${origin(context)}/operator/shops/${shop.uuid}?click=${token}`;
}

const texts = {
  pl: {
    choose: 'Wybierz',
    order: 'Zamawiam',
    payment: 'Płatność przy odbiorze.',
    thanks: 'Dziękujemy za zamówienie',
    more: 'Wróć do sklepu',
    fields: {
      email: 'E-mail',
      tel: 'Telefon',
      'given-name': 'Imię',
      'family-name': 'Nazwisko',
      city: 'Miasto',
      street: 'Ulica',
      house: 'Numer domu',
      flat: 'Numer mieszkania',
    },
  },
  en: {
    choose: 'Choose',
    order: 'Place the order',
    payment: 'You pay on delivery.',
    thanks: 'Thank you for your order',
    more: 'Back to the shop',
    fields: {
      email: 'E-mail',
      tel: 'Phone',
      'given-name': 'First name',
      'family-name': 'Last name',
      city: 'City',
      street: 'Street',
      house: 'House number',
      flat: 'Flat number',
    },
  },
};

/**
 * Trimming comes before the length check, so a field with nothing but spaces counts as empty.
 */
const filled = z.string().trim().min(1);
/**
 * Also decides which inputs of the order form are marked as required. The phone, both names and
 * the flat number aren't listed, so they may stay empty and are dropped when the form is parsed.
 */
const orderForm = z.object({ order: z.uuid(), email: filled, city: filled, street: filled, house: filled });

/** The partner shops' own sites: their goods, a form for the address, and their thanks. */
export function shopPages(operator: Operator) {
  const { state, app } = operator;

  /** What a request to a shop is about; nothing for a shop that isn't there. */
  const visit = (context: Context) => {
    const shop = shopByUuid(context.req.param('shop'));
    if (!shop) return undefined;
    const reader = language(context);
    const click = context.req.query('click') ?? '';
    // An item's place in its category's goods is its number in the address. Changing the order of
    // the goods changes what an address already handed out offers.
    const goods = CATEGORIES[shop.category].goods.map(([pl, en, price]) => ({
      name: { pl, en }[reader],
      price,
      priceText: moneyText(price, 'PLN', reader),
    }));
    // On addresses without an item the number is NaN and `chosen` is undefined, as it is for a
    // number past the end, such as 5 in a shop with five goods.
    return {
      shop,
      click,
      goods,
      chosen: goods[Number(context.req.param('item'))],
      t: texts[reader],
      // Carries the click along on every link; one written without this helper would lose the user
      // their cashback. For item 2 of "zakladka" it gives `/operator/shops/zakladka/2?click=…`,
      // and without a path the shop's front.
      link: (path = '') => `/operator/shops/${shop.uuid}${path}?${new URLSearchParams({ click })}`,
      show: (content: Html) =>
        context.html(frame(shop.name, html`<p class="soft">${shop.name}</p>${content}`)),
    };
  };

  app.get('/operator/shops/:shop', (context) => {
    const here = visit(context);
    if (!here) return context.notFound();
    const { shop, goods, t, link, show } = here;
    return show(html`
      <img src="${logoOf(shop, context)}" alt="" style="width: 100%; aspect-ratio: 16 / 9; border-radius: 12px" />
      <h1>${CATEGORIES[shop.category].description[language(context)]}</h1>
      ${goods.map(
        ({ name, priceText }, item) => html`
          <div class="card links">
            <p><strong>${name}</strong></p>
            <p>${priceText}</p>
            <a href="${link(`/${item}`)}" aria-label="${t.choose}: ${name}">${t.choose}</a>
          </div>`,
      )}`);
  });

  app.get('/operator/shops/:shop/thanks', (context) => {
    const here = visit(context);
    if (!here) return context.notFound();
    const { t, link, show } = here;
    return show(
      html`<h1>${t.thanks}</h1><p>${t.payment}</p><div class="links"><a href="${link()}">${t.more}</a></div>`,
    );
  });

  // Only digits match here, so "thanks" can't be taken for an item. The form has no action and
  // posts to its own address, click included. Its hidden order id is made anew each time the page
  // is shown: sending one form twice repeats the id, which `report` ignores, while a freshly
  // opened form is a new order.
  app.get('/operator/shops/:shop/:item{\\d+}', (context) => {
    const here = visit(context);
    if (!here?.chosen) return context.notFound();
    const { chosen, t, show } = here;
    return show(html`
      <h1>${chosen.name}</h1>
      <p class="big">${chosen.priceText}</p>
      <form method="post">
        <input type="hidden" name="order" value="${randomUUID()}" />
        ${Object.entries(t.fields).map(
          ([name, label]) =>
            html`<p><label>${label}<input name="${name}" ${name in orderForm.shape ? 'required' : ''} /></label></p>`,
        )}
        <p class="soft">${t.payment}</p>
        <button>${t.order}</button>
      </form>`);
  });

  app.post('/operator/shops/:shop/:item{\\d+}', async (context) => {
    const here = visit(context);
    if (!here?.chosen) return context.notFound();
    const { shop, click, chosen, link } = here;
    const { data: form } = orderForm.safeParse(await context.req.parseBody());
    // A form that doesn't pass leads back to the item's page, which comes up empty and with a new
    // order id.
    if (!form) return context.redirect(link(`/${context.req.param('item')}`), 303);
    const sentBy = clicks(state)[hashToken(click)];
    // The click must have been made for this very shop: a token carried over to another shop's
    // address earns nothing. An unknown token finds no entry, and the order is still thanked for.
    const account = sentBy?.shop === shop.uuid && state.accounts.find(({ uuid }) => uuid === sentBy.owner);
    // The price is the one from the catalogue, not from the form, so what the browser sends can't
    // change the cashback.
    if (account && isInUse(account)) report(operator, account, shop, chosen.price, form.order);
    return context.redirect(link('/thanks'), 303);
  });
}
