/*
 * Serves the market to the app: cities, shelves by category, search, single offers, shops and
 * favourites. Shelves and search both start from onSale, which fixes what is visible and in what
 * order, and then narrow it. Single offers and favourites read the records directly, so an offer
 * that is no longer on sale can still be opened from there.
 */
import { z } from 'zod';
import { anything, language, type Operator } from '../../shared/http';
import { numberedPage, paged } from '../../shared/paging';
import { addressOf, hitForm, offerForm } from './forms';
import {
  CATEGORIES,
  favoritesOf,
  found,
  isOnSale,
  type Offer,
  offerById,
  priceOf,
  shopOf,
  voucherOffers,
  voucherShops,
} from './records';

const CITIES = [
  { name: 'Gdańsk', lat: 54.352, lng: 18.647 },
  { name: 'Gdynia', lat: 54.519, lng: 18.531 },
  { name: 'Katowice', lat: 50.265, lng: 19.024 },
  { name: 'Kraków', lat: 50.065, lng: 19.945 },
  { name: 'Poznań', lat: 52.406, lng: 16.925 },
  { name: 'Sopot', lat: 54.442, lng: 18.56 },
  { name: 'Warszawa', lat: 52.23, lng: 21.012 },
  { name: 'Wrocław', lat: 51.108, lng: 17.039 },
  { name: 'Zakopane', lat: 49.299, lng: 19.95 },
];

/** In kilometres, as on a flat map of Poland. */
function distance(from: string, to: string): number {
  // Comes before the lookup, so a city missing from the list is still at no distance from itself.
  if (from === to) return 0;
  const [one, other] = [from, to].map((name) => CITIES.find((city) => city.name === name));
  // A degree is about 111 km north to south, and about 68 km east to west at Poland's latitude.
  // Gdańsk to Sopot gives some 11.6 km, so a radius of 12 finds it and 10 doesn't. An unknown city
  // is out of reach of every radius.
  return one && other ? Math.hypot(111 * (one.lat - other.lat), 68 * (one.lng - other.lng)) : Infinity;
}

/** People type "lodz" for "Łódź". */
const plain = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').replace(/ł/g, 'l');

const IN_A_ROW = 5;

/**
 * Takes "12" as well as 12, but not 1.5.
 */
export const offerId = z.coerce.number().int();

const search = z.object({
  ...paged,
  search: z.string().default(''),
  city: z.string().nullish(),
  radius: z.number().min(0).default(0),
  sort: z.enum(['price_asc', 'price_desc']).nullish(),
  categoryId: z.number().optional(),
  clientShopUuid: z.string().optional(),
});

/** What the voucher shop has to offer, and the hearts that users give. */
export function offers(operator: Operator) {
  const { state, service } = operator;
  const services = service('talvek-services');
  const favorites = service('talvek-services-favorites');

  const rank = ({ isHighlighted }: Offer) => (isHighlighted ? 1 : 0);
  // Highlighted offers first, then the newest. The filter makes a new array, so sorting here or in
  // a search never reorders the state.
  const onSale = () =>
    voucherOffers(state)
      .filter((offer) => isOnSale(operator, offer))
      .sort((one, other) => rank(other) - rank(one) || other.createdAt - one.createdAt);

  services.user('/cities', anything, () => ({ data: CITIES }));

  services.user('/categories', anything, (request) => {
    const all = onSale();
    const shelves = CATEGORIES.map((category) => ({
      id: category.id,
      name: category[language(request.context)],
      offers: all
        .filter(({ categories }) => categories.includes(category.id))
        .slice(0, IN_A_ROW)
        .map((offer) => hitForm(operator, request, offer)),
    }));
    // Shelves with nothing on sale are left out.
    return { data: shelves.filter((shelf) => shelf.offers.length).map((_source) => ({ _source })) };
  });

  services.user('/search', search, (request) => {
    const { city, radius, sort, categoryId, clientShopUuid } = request.body;
    // Each word has to occur somewhere in the title, heading or shop name, in whatever order and
    // even inside a longer word. A search of spaces alone gives empty words, which every text
    // contains.
    const words = plain(request.body.search).split(/\s+/);
    const textOf = (offer: Offer) =>
      plain([offer.title, offer.heading, shopOf(state, offer)?.name].join(' '));
    const rows = onSale().filter(
      (offer) =>
        words.every((word) => textOf(offer).includes(word)) &&
        (!city || !offer.address || distance(city, offer.address.city) <= radius) &&
        (!categoryId || offer.categories.includes(categoryId)) &&
        (!clientShopUuid || offer.shop === clientShopUuid),
    );
    // Turning the sign reverses the order by price, while offers of equal price keep their order
    // from onSale both ways.
    const cost = (offer: Offer) => priceOf(operator, offer).price * (sort === 'price_desc' ? -1 : 1);
    if (sort) rows.sort((one, other) => cost(one) - cost(other));
    return { data: numberedPage(request, rows, (offer) => hitForm(operator, request, offer)) };
  });

  services.user('/show', z.object({ talvekServiceUuid: z.string() }), (request) => {
    const offer = voucherOffers(state).find(({ uuid }) => uuid === request.body.talvekServiceUuid);
    return { data: offerForm(operator, request, found(offer)) };
  });

  services.user('/company', z.object({ clientShopUuid: z.string() }), ({ body, context }) => {
    const shop = found(voucherShops(state).find(({ uuid }) => uuid === body.clientShopUuid));
    // Null keeps a missing field in the answer, where undefined would drop it from the JSON.
    const { name, description, url = null, address = null } = shop;
    return { data: { name, description, url, address, logo: addressOf(context, shop.logo) } };
  });

  favorites.user('/index', z.object(paged), (request) => {
    const rows = favoritesOf(state, request.account.uuid).map((id) => offerById(state, id));
    return { data: numberedPage(request, rows, (offer) => offerForm(operator, request, offer)) };
  });

  for (const path of ['/store', '/destroy'])
    favorites.user(path, z.object({ talvekServiceId: offerId }), ({ account, body }) => {
      const { id } = offerById(state, body.talvekServiceId);
      const liked = favoritesOf(state, account.uuid);
      // Both paths remove the id first, so storing twice never doubles it but moves it to the
      // front: 9 added to [3, 7, 9] gives [9, 3, 7]. Removing an offer that isn't liked changes
      // nothing.
      if (liked.includes(id)) liked.splice(liked.indexOf(id), 1);
      if (path === '/store') liked.unshift(id);
      return { status: 'ok' };
    });
}
