/*
 * Serves the routes by which a shop's staff manage what they sell as vouchers. The zod schemas
 * check a request's form, factsOf turns a checked body into an offer's fields, and offerForm turns
 * an offer into the answer. Each route goes through ownShop, directly or by way of editing or
 * ownOffer, before it changes anything. Offers, codes and shops all live in the operator's state
 * and are changed in place.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { keepFile, picture } from '../../shared/files';
import { language, money, type Operator, wrongField } from '../../shared/http';
import { nextId, toText } from '../../shared/ledger';
import { page } from '../../shared/paging';
import type { Account } from '../../shared/state';
import { addressOf } from '../../shopping/vouchers/forms';
import {
  addCode,
  addOffer,
  CATEGORIES,
  found,
  type Offer,
  offerById,
  voucherCodes,
  voucherOffers,
} from '../../shopping/vouchers/records';
import { matches, ownShop, type Shop } from './records';

const categoriesFor = (context: Context) =>
  CATEGORIES.map((one) => ({ id: one.id, name: one[language(context)] }));

const picturesOf = (context: Context, shop: Shop) =>
  shop.pictures.map((one) => ({ id: one.id, url: addressOf(context, one.picture) }));

/**
 * The first picture is the leading one and the others go into `images`. An offer without an old
 * price tells 0, and one without days tells null for both ends.
 */
const offerForm = (context: Context, offer: Offer) => ({
  id: offer.id,
  uuid: offer.uuid,
  title: offer.title,
  description: offer.description,
  image: addressOf(context, offer.pictures[0]),
  images: offer.pictures.slice(1).map((one) => ({ url: addressOf(context, one) })),
  status: offer.status,
  price: toText(offer.price),
  value_formatted: `${toText(offer.price)} zł`,
  old_price: toText(offer.oldPrice ?? 0),
  old_value_formatted: `${toText(offer.oldPrice ?? 0)} zł`,
  code_valid_months: offer.months,
  use_date_available: offer.days !== undefined,
  start_available: offer.days?.from ?? null,
  end_available: offer.days?.to ?? null,
  talvek_categories: categoriesFor(context).filter(({ id }) => offer.categories.includes(id)),
  highlighted: Boolean(offer.isHighlighted),
  address: offer.address ?? null,
});

const inShop = z.object({ clientShopUuid: z.string() });
/**
 * Trimmed before it is measured: a text of spaces becomes empty, which `words` lets through and
 * `filled` refuses.
 */
const words = z.string().trim().max(255);
const filled = words.min(1);

/**
 * ISO dates sort as text, so `from <= to` compares the days rightly; a single day, with both the
 * same, is allowed.
 */
const offerFacts = inShop.extend({
  status: z.enum(['active', 'inactive']),
  title: filled,
  description: z.string().trim().min(1).max(2000),
  price: money.refine((price) => price > 0),
  old_price: money.optional(),
  code_valid_months: z.number().int().min(1).max(60),
  days: z
    .object({ from: z.iso.date(), to: z.iso.date() })
    .refine(({ from, to }) => from <= to)
    .optional(),
  category_ids: z.array(z.literal(CATEGORIES.map(({ id }) => id))).min(1),
  highlighted: z.boolean(),
  address_id: z.number(),
  image_ids: z.array(z.number()).min(1),
});

/**
 * Address and pictures are looked up among this shop's own, so ids from another shop match
 * nothing. The order of image_ids is kept, which makes the first one the leading picture.
 */
function factsOf(shop: Shop, body: z.output<typeof offerFacts>) {
  // An old price has to be higher: 120.00 before and 120.00 now is refused.
  if (body.old_price !== undefined && body.old_price <= body.price) throw wrongField('old_price');
  // Optional facts stay in as undefined on purpose of use: Object.assign in the update then clears
  // an old price or days that the body no longer has.
  return {
    status: body.status,
    title: body.title,
    description: body.description,
    price: body.price,
    oldPrice: body.old_price,
    months: body.code_valid_months,
    days: body.days,
    categories: body.category_ids,
    isHighlighted: body.highlighted,
    address: { ...found(shop.addresses.find(({ id }) => id === body.address_id)) },
    pictures: body.image_ids.map((id) => found(shop.pictures.find((one) => one.id === id)).picture),
  };
}

const addressFacts = inShop.extend({
  id: z.number().optional(),
  name: filled,
  address: filled,
  house_number: filled,
  apartment_number: words,
  zip_code: filled,
  city: filled,
  mobile_phone: words,
  email: words,
  country: words,
});

/** What a shop sells in the voucher shop: offers, their codes, addresses and pictures. */
export function shopOffers(operator: Operator) {
  const { state } = operator;
  const { user } = operator.service('talvek');
  const ok = { status: 'ok' };
  const editing = (account: Account, uuid: string) =>
    ownShop(state, account, uuid, 'talvek_add', 'talvek_update');
  const offersOf = (shop: Shop) => voucherOffers(state).filter((offer) => offer.shop === shop.uuid);
  function ownOffer(account: Account, id: number): Offer {
    const offer = offerById(state, id);
    // The result isn't needed; the call is there to refuse users who may not update offers in this
    // shop.
    ownShop(state, account, offer.shop, 'talvek_update');
    return offer;
  }

  user('/wallet/lbl/talvek-services/index', inShop.extend({ search: z.string() }), (request) => {
    const { account, body, context } = request;
    const offers = offersOf(ownShop(state, account, body.clientShopUuid)).filter(({ title }) =>
      matches(body.search, title),
    );
    // filter has made a new array, so reversing it leaves the order in the state alone.
    return { data: page(request, offers.reverse(), (offer) => offerForm(context, offer)) };
  });

  user('/wallet/lbl/talvek-services/choices', inShop, ({ account, body, context }) => {
    const shop = editing(account, body.clientShopUuid);
    return {
      data: {
        categories: categoriesFor(context),
        addresses: shop.addresses,
        images: picturesOf(context, shop),
      },
    };
  });

  user('/wallet/lbl/talvek-services/store', offerFacts, ({ account, body, context }) => {
    const shop = ownShop(state, account, body.clientShopUuid, 'talvek_add');
    return {
      data: offerForm(
        context,
        addOffer(operator, { shop: shop.uuid, type: 'default', ...factsOf(shop, body) }),
      ),
    };
  });

  const ofOffer = z.object({ talvekServiceId: z.number() });

  user(
    '/wallet/lbl/talvek-services/update',
    offerFacts.extend(ofOffer.shape),
    ({ account, body, context }) => {
      // The offer's own shop decides, not the clientShopUuid of the body, so naming one's own shop
      // opens nobody else's offer.
      const offer = ownOffer(account, body.talvekServiceId);
      // factsOf runs before Object.assign, so a refused price leaves the offer untouched. Id,
      // uuid, shop and type stay, as the facts don't have them.
      return { data: offerForm(context, Object.assign(offer, factsOf(editing(account, offer.shop), body))) };
    },
  );

  user('/wallet/lbl/images/store', inShop.extend({ image: picture }), ({ account, body, context }) => {
    const shop = editing(account, body.clientShopUuid);
    // Put in front, because the answer below takes the first picture as the new one.
    shop.pictures.unshift({ id: nextId(state), picture: keepFile(state, body.image) });
    return { data: picturesOf(context, shop)[0] };
  });

  // The firm's own address is left out, so it can be neither changed nor deleted here.
  const ownAddress = (shop: Shop, id: number) =>
    found(shop.addresses.find((one) => one.id === id && one.type !== 'firm'));

  user('/wallet/lbl/addresses/save', addressFacts, ({ account, body: { clientShopUuid, id, ...facts } }) => {
    const shop = editing(account, clientShopUuid);
    // Without an id the address is new; with one it must already be in this shop.
    if (id === undefined) {
      shop.addresses.push({ id: nextId(state), type: 'point', ...facts });
      return { data: shop.addresses.at(-1) };
    }
    const address = Object.assign(ownAddress(shop, id), facts);
    // Offers hold copies, so a change has to be carried into each offer with this address, again
    // as a copy of its own.
    for (const offer of offersOf(shop)) if (offer.address?.id === id) offer.address = { ...address };
    return { data: address };
  });

  // Offers keep their copy: who has bought a voucher still learns where to go.
  user('/wallet/lbl/addresses/delete', inShop.extend({ id: z.number() }), ({ account, body }) => {
    const shop = editing(account, body.clientShopUuid);
    // ownAddress has to give an entry of this very list: for anything else indexOf gives -1, and
    // splice would remove the last address.
    shop.addresses.splice(shop.addresses.indexOf(ownAddress(shop, body.id)), 1);
    return ok;
  });

  user('/wallet/lbl/talvek-services-stocks/index', ofOffer, (request) => {
    const offer = ownOffer(request.account, request.body.talvekServiceId);
    const codes = voucherCodes(state).filter((code) => code.offer === offer.id);
    return { data: page(request, codes.reverse(), ({ id, status }) => ({ id, status })) };
  });

  user(
    '/wallet/lbl/talvek-services-stocks/update',
    z.object({ talvekServiceStockId: z.number(), status: z.enum(['used', 'unused']) }),
    ({ account, body }) => {
      const code = found(voucherCodes(state).find(({ id }) => id === body.talvekServiceStockId));
      // The code was found by its id among those of all shops, so this check must come before the
      // status is written.
      ownOffer(account, code.offer);
      code.status = body.status;
      return ok;
    },
  );

  user(
    '/wallet/lbl/talvek-services-stocks/generate-stocks',
    ofOffer.extend({ quantity: z.number().int().min(1).max(10) }),
    ({ account, body }) => {
      // The limit of 10 holds for one request; several requests add up.
      const offer = ownOffer(account, body.talvekServiceId);
      for (let made = 0; made < body.quantity; made++) addCode(state, offer);
      return ok;
    },
  );
}
