/*
 * Lets the app browse the partner shops, fetch a link to one and read the user's own cashback
 * purchases, and lets the operator settle those still open. Shops come from the fixed list in
 * `shops`; purchases are only read here, and each change to one goes through `decide`. A purchase
 * begins with an order placed behind a link from the clicks route. It then shows in its owner's
 * history and, while open, as a card in the operator's section, whose two buttons post to the last
 * route here.
 */
import { html } from 'hono/html';
import { z } from 'zod';
import type { Section } from '../../shared/area';
import { timeText } from '../../shared/clock';
import { anything, language, type Operator } from '../../shared/http';
import { moneyText, toText } from '../../shared/ledger';
import { numberedPage, page, paged } from '../../shared/paging';
import { fullName } from '../../shared/state';
import { decide, isOpen, purchases } from './purchases';
import { trackingLink } from './shopPages';
import { CATEGORIES, SHOPS, shopByUuid, shopForm } from './shops';

/** The shops on one page of a row. */
const size = 5;

const texts = {
  pl: {
    open: 'Zakupy z cashbackiem',
    confirm: 'Potwierdź zakup',
    refuse: 'Towar zwrócony',
    reason: 'Towar został zwrócony do sklepu.',
  },
  en: {
    open: 'Purchases with cashback',
    confirm: 'Confirm the purchase',
    refuse: 'Goods returned',
    reason: 'The goods were returned to the shop.',
  },
};

/** Who types no Polish letters finds the shop too. */
const plain = (text: string) =>
  text.toLowerCase().replaceAll('ł', 'l').normalize('NFD').replace(/\p{M}/gu, '');

/**
 * Both the name and the search lose case and accents, so "ksiegarnia" finds "Księgarnia Zakładka".
 * An empty search keeps the whole category, and an unknown category gives an empty list. Inactive
 * shops stay in, marked by their status in `shopForm`.
 */
const found = (category: string, search = '') =>
  SHOPS.filter((shop) => shop.category === category && plain(shop.name).includes(plain(search.trim())));

export function cashback(operator: Operator) {
  const { state, app } = operator;
  const main = operator.service('laravel-wallet');
  const search = z.object({ search: z.string().optional() });

  // Each category keeps its row even when the search leaves it without shops. A row is cut to
  // `size`: of the eight sport shops five are sent, and the rest are reached through the next
  // route.
  main.user('/wallet/discounts/categories/index', search, ({ body, context }) => ({
    data: Object.entries(CATEGORIES).map(([category, { name }]) => ({
      category,
      category_name: name[language(context)],
      discounts: found(category, body.search)
        .slice(0, size)
        .map((shop) => shopForm(shop, context)),
    })),
  }));

  main.user(
    '/wallet/discounts/categories/show',
    search.extend({ ...paged, category: z.string() }),
    (request) => {
      const { body, context } = request;
      return {
        data: numberedPage(request, found(body.category, body.search), (shop) => shopForm(shop, context), {
          size,
        }),
      };
    },
  );

  // Seven shops are marked as recommended, so with five on a page this list has two pages.
  main.user('/wallet/discounts/priority-index', anything, (request) => ({
    data: numberedPage(
      request,
      SHOPS.filter(({ mark }) => mark === 'recommended'),
      (shop) => ({ availableDiscountUuid: shop.uuid, available_discount: shopForm(shop, request.context) }),
      { size },
    ),
  }));

  main.user(
    '/wallet/discounts/clicks/store',
    z.object({ discount_uuid: z.string() }),
    ({ account, body, context }) => {
      const shop = shopByUuid(body.discount_uuid);
      // An unknown shop and an inactive one get the same answer, before a token is made for
      // either.
      if (!shop || shop.mark === 'inactive') return { status: 'inactive', data: null };
      return { status: 'ok', data: trackingLink(state, account, shop, context) };
    },
  );

  main.user('/wallet/discounts/histories/index', anything, (request) => {
    const { account, context } = request;
    // Purchases are stored newest first and a filter keeps their order, so the history needs no
    // sorting.
    const own = purchases(state).filter(({ owner }) => owner === account.uuid);
    return {
      data: page(request, own, ({ uuid, at, cashback: back, amount, status, shop }) => ({
        userDiscountUuid: uuid,
        created_at: timeText(at),
        discount: toText(back),
        amount: toText(amount),
        status,
        deny_reason: status === 'rejected' ? texts[language(context)].reason : null,
        available_discount: shopForm(shopByUuid(shop)!, context),
      })),
    };
  });

  app.post('/operator/cashback/:id', async (context) => {
    const { answer } = await context.req.parseBody();
    // The id in the address is text while the stored one is a number, hence the `String`.
    const purchase = purchases(state).find(({ id }) => String(id) === context.req.param('id'));
    if (!purchase) return context.notFound();
    // "confirmed" is the only answer that accepts the purchase; whatever else is sent counts as
    // goods returned. A second press changes nothing, because `decide` passes over a purchase that
    // isn't open any more.
    decide(operator, purchase, answer === 'confirmed');
    return context.redirect('/operator/', 303);
  });
}

/** Purchases that wait for their shop's word, given in its name. */
export const cashbackSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  // Both kinds of waiting are listed, paid in advance or not, since each still needs the shop's
  // word.
  const open = purchases(state).filter(isOpen);
  if (!open.length) return '';
  return html`<h2>${t.open}</h2>
    ${open.map(({ id, owner, shop, amount, cashback: back }) => {
      const buyer = state.accounts.find(({ uuid }) => uuid === owner);
      return html`
        <div class="card">
          <div class="soft">${buyer && fullName(buyer)} · ${shopByUuid(shop)!.name}</div>
          <p>${moneyText(amount, 'PLN', reader)}, cashback <strong>${moneyText(back, 'PLN', reader)}</strong></p>
          <form method="post" action="/operator/cashback/${id}" class="row start">
            <button name="answer" value="confirmed">${t.confirm}</button>
            <button name="answer" value="returned" class="second">${t.refuse}</button>
          </form>
        </div>`;
    })}`;
};
