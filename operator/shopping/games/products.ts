/*
 * Answers the app's requests about the catalogue of games and keeps the users' price alerts.
 * Product lists run through filtered, which reads the query, and are then narrowed by group or by
 * name before pageOf cuts out a page. Alerts live in one list in the shared state for all users,
 * so each lookup goes by owner and product together. An account has at most one alert per product
 * through these routes, as storing a new one removes the old one first.
 */
import { z } from 'zod';
import { dayText, timeText } from '../../shared/clock';
import { anything, language, money, type Operator, type Request, wrongField } from '../../shared/http';
import { type Cents, nextId, toCents, toText } from '../../shared/ledger';
import { numberedPage, page, paged } from '../../shared/paging';
import { type Account, part, type State } from '../../shared/state';
import { GROUPS, PRODUCTS, type Product, priceHistory, priceOf, productOf } from './catalogue';
import { detailForm, listForm } from './forms';

export const SERVICE = 'games-and-software';

export interface Alert {
  id: number;
  owner: string;
  productId: number;
  /**
   * The price that the user waits for, below the product's price when the alert is set.
   */
  price: Cents;
}

/** Newest first. */
export const alertsOf = (state: State) => part<Alert[]>(state, 'gameAlerts', () => []);

/**
 * Lower case comes first so that Ł becomes ł, which NFD can't split into a letter and a mark and
 * so is replaced by hand. The other accents come off as marks: "Żółw" becomes "zolw".
 */
const plain = (text: string) =>
  text.toLowerCase().replaceAll('ł', 'l').normalize('NFD').replace(/\p{M}/gu, '');

/** Every word of the phrase stands in the name, with or without its accents. */
export const isNamed = (name: string, phrase = '') =>
  plain(phrase)
    .split(/\s+/)
    .every((word) => plain(name).includes(word));

/** The products that pass every filter of a query; within one filter, any of its values will do. */
function filtered(state: State, query: Record<string, string>): Product[] {
  // A missing or empty filter lets everything through. With genre=a,b a product needs only one of
  // the two.
  const has = (filter: string, values: (string | number)[]) =>
    !query[filter] || values.some((value) => query[filter].split(',').includes(String(value)));
  const bound = (filter: string) => {
    // A trailing dot, as left by somebody still typing, is dropped: "12." is read as "12". Null
    // means that no bound was given, while undefined means text that is no amount, which is
    // refused.
    const cents = query[filter] ? toCents(query[filter].replace(/\.$/, '')) : null;
    if (cents === undefined) throw wrongField(filter);
    return cents;
  };
  // Without bounds the range runs from 0 to infinity; both ends belong to it.
  const [lowest, highest] = [bound('priceFrom') ?? 0, bound('priceTo') ?? Number.POSITIVE_INFINITY];
  return PRODUCTS.filter(
    (product) =>
      has('genre', product.genres) &&
      has('tags', product.tags) &&
      has('platform', [product.platform || 'Other']) &&
      has('regionId', [product.regionId]) &&
      priceOf(state, product) >= lowest &&
      priceOf(state, product) <= highest,
  );
}

/** The catalogue, and the price alerts that users have set on it. */
export function products(operator: Operator) {
  const { state, clock } = operator;
  const shop = operator.service(SERVICE);
  const ofProduct = z.object({ productId: z.coerce.number() });

  const pageOf = (request: Request<unknown>, rows: Product[]) =>
    numberedPage(request, rows, (product) => listForm(state, request.context, product));

  /** Also one that the filters leave empty. */
  const groupForm = (request: Request<unknown>, id: number) => {
    // Ids count from 1 and the array from 0, so the caller must pass an id between 1 and
    // GROUPS.length.
    const [pl, en, holds] = GROUPS[id - 1];
    const rows = filtered(state, request.query).filter((product) => holds(product, priceOf(state, product)));
    const { data, total } = pageOf(request, rows);
    return { id, name: { pl, en }[language(request.context)], data: { data, total } };
  };

  // Two pagings are nested here: groupPage turns the groups, while pageOf turns the products
  // inside each. A groupLimit that is missing, 0 or not a number falls back to 4.
  shop.user('/wallet/products/groups-with-pagination', anything, (request) => ({
    data: numberedPage(request, [...GROUPS.keys()], (index) => groupForm(request, index + 1), {
      name: 'groupPage',
      size: Number(request.query.groupLimit) || 4,
    }),
  }));

  // The limits on id keep the lookup in GROUPS from missing.
  const ofGroup = z.object({ ...paged, id: z.number().int().min(1).max(GROUPS.length) });
  shop.user('/wallet/products/groups', ofGroup, (request) => ({
    data: [groupForm(request, request.body.id)],
  }));

  shop.user('/wallet/products/get', z.object({ name: z.string() }), (request) => {
    // An empty name matches every product, so the filters alone then decide.
    const found = filtered(state, request.query).filter(({ name }) => isNamed(name, request.body.name));
    return { data: pageOf(request, found) };
  });

  // Gives the place in the list of all users' alerts, or -1 when the account has none for the
  // product.
  const placeOfAlert = ({ uuid }: Account, id: number) =>
    alertsOf(state).findIndex(({ owner, productId }) => owner === uuid && productId === id);
  const removeAlert = (account: Account, id: number) => {
    const place = placeOfAlert(account, id);
    // Without this check, -1 would make splice remove the last alert in the list, which may be
    // somebody else's.
    if (place >= 0) alertsOf(state).splice(place, 1);
  };

  shop.user('/wallet/products/show', ofProduct, ({ account, body: { productId }, context }) => ({
    data: {
      ...detailForm(operator, context, productOf(productId)),
      watched: placeOfAlert(account, productId) >= 0,
    },
  }));

  const period = ofProduct.extend({ from: z.iso.date(), to: z.iso.date() });
  // Days are compared as text, which for ISO dates is also their order in time. Both from and to
  // belong to the period.
  shop.user('/wallet/products/get-prices', period, ({ body }) => ({
    data: priceHistory(state, productOf(body.productId), clock.now())
      // The present price belongs to the user's today, in whichever time zone they are.
      .filter(({ at }, index) => index === 0 || (dayText(at) >= body.from && dayText(at) <= body.to))
      .map(({ price, at }) => ({
        final_price: toText(price),
        final_currency: 'PLN',
        created_at: timeText(at),
      })),
  }));

  shop.user('/wallet/watched-products/index', anything, (request) => {
    const own = alertsOf(state).filter(({ owner }) => owner === request.account.uuid);
    return {
      data: page(request, own, ({ productId, price }) => ({
        product: listForm(state, request.context, productOf(productId)),
        notification_price: toText(price),
      })),
    };
  });

  shop.user(
    '/wallet/watched-products/store',
    ofProduct.extend({ notificationPrice: money }),
    ({ account, body: { productId, notificationPrice: price } }) => {
      // An alert must wait for a drop: at a present price of 10000 it may stand anywhere from 1 to
      // 9999.
      if (price <= 0 || price >= priceOf(state, productOf(productId))) throw wrongField('notificationPrice');
      // Comes after the check, so a refused price leaves the earlier alert in place.
      removeAlert(account, productId);
      alertsOf(state).unshift({ id: nextId(state), owner: account.uuid, productId, price });
      return { status: 'ok' };
    },
  );

  shop.user('/wallet/watched-products/destroy', ofProduct, ({ account, body }) => {
    // Removing an alert that isn't there changes nothing and still answers ok.
    removeAlert(account, body.productId);
    return { status: 'ok' };
  });
}
