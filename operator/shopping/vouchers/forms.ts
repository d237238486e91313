/*
 * Turns stored offers and vouchers into the answers that the app reads, with amounts in cents
 * written out as text only here. Lists use hitForm, a single offer uses offerForm, and boughtForm
 * wraps offerForm, giving it the purchase in place of today's price. The reader matters
 * throughout: hearts, and whether a voucher's code is shown, depend on who asks.
 */
import type { Context } from 'hono';
import { timeText } from '../../shared/clock';
import { fileAddress } from '../../shared/files';
import { type Cents, toText } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import { pictureUrl } from '../../shared/pictures';
import type { Account } from '../../shared/state';
import {
  type Bought,
  canBeBought,
  favoritesOf,
  holderOf,
  isValid,
  type Offer,
  type OfferPicture,
  offerById,
  type Priced,
  priceOf,
  shopOf,
} from './records';

/** Who is answered. */
interface Reader {
  account: Account;
  context: Context;
}

/**
 * A picture with a motif is drawn, and one without it is an uploaded file; no picture at all gives
 * null.
 */
export const addressOf = (context: Context, picture: OfferPicture | undefined): string | null =>
  picture ? ('motif' in picture ? pictureUrl(context, picture) : fileAddress(context, picture)) : null;

const formatted = (amount: Cents) => `${toText(amount)} zł`;

/**
 * Without a discount the discounted price repeats the full one, so both fields are always filled,
 * and only a discount with an end has an end date.
 */
const pricesForm = ({ price, discount }: Priced) => ({
  price: toText(price),
  price_formatted: formatted(price),
  discounted_price: toText(discount?.price ?? price),
  discounted_price_formatted: formatted(discount?.price ?? price),
  discounted_price_ended_at: discount?.endsAt ? timeText(discount.endsAt) : null,
});

const commonForm = (context: Context, offer: Offer) => ({
  id: offer.id,
  uuid: offer.uuid,
  title: offer.title,
  description: offer.description,
  image: addressOf(context, offer.pictures[0]),
  currency: 'PLN',
  code_valid_months: offer.months,
});

/** An offer in the shop's lists. Of those who like it, readers learn only of themselves. */
export const hitForm = ({ state }: Books, { account, context }: Reader, offer: Offer) => ({
  _source: {
    ...commonForm(context, offer),
    ...pricesForm(offer),
    heading: offer.heading ?? '',
    highlighted: Boolean(offer.isHighlighted),
    favorites_users: favoritesOf(state, account.uuid).includes(offer.id) ? [account.uuid] : [],
    variants: (offer.variants ?? []).map((variant) => ({
      elastic_status: variant.isActive ? 'active' : 'inactive',
      ...pricesForm(variant),
    })),
    price_low_last_30_days_formated: formatted(offer.price),
    variants_price_low_last_30_days_formated: '',
    is_nationwide: !offer.address,
    addresses: offer.address ? [{ city: offer.address.city }] : [],
  },
});

/**
 * Prices are today's unless the caller passes others, as boughtForm does, so that a voucher keeps
 * showing what was paid for it after the offer's price has changed.
 */
export function offerForm(
  books: Books,
  { account, context }: Reader,
  offer: Offer,
  { price, oldPrice } = priceOf(books, offer),
) {
  return {
    ...commonForm(context, offer),
    images: offer.pictures.length ? offer.pictures.map((one) => ({ url: addressOf(context, one) })) : null,
    price: toText(price),
    old_price: oldPrice ? toText(oldPrice) : null,
    client_shop_uuid: offer.shop,
    show_our_company: shopOf(books.state, offer) !== undefined,
    is_favorite: favoritesOf(books.state, account.uuid).includes(offer.id),
    available_for_buy: canBeBought(books, offer),
  };
}

/** What is left to who has given a voucher away. */
const WITHHELD = { code: '****', pin: '', barcode: '****' };

/**
 * Id 42 becomes TV00000042; an id longer than eight digits is kept whole.
 */
export const serialNumber = ({ id }: Bought) => `TV${String(id).padStart(8, '0')}`;

export function boughtForm(books: Books, reader: Reader, voucher: Bought) {
  const { purchase } = voucher;
  const { gift } = purchase;
  const offer = offerById(books.state, voucher.offer);
  const service = offerForm(books, reader, offer, purchase);
  const received = gift?.to === reader.account.uuid;
  // The code is shown only to the present holder, and only once the purchase is sent. A buyer
  // whose purchase was rejected gets the same asterisks as one who gave the voucher away.
  const isHeld = holderOf(voucher) === reader.account.uuid && purchase.status === 'sent';
  const { code, pin, barcode } = isHeld ? voucher : WITHHELD;
  // Gives only the first and last name. Without a gift the uuid is undefined, which matches no
  // account, and the answer is null.
  const person = (uuid?: string) => {
    const account = books.state.accounts.find((one) => one.uuid === uuid);
    return account ? { first_name: account.firstName, last_name: account.lastName } : null;
  };
  return {
    id: voucher.id,
    talvek_service: service,
    old_price: service.old_price,
    operation_at: timeText(purchase.at),
    received,
    received_at: received ? timeText(gift.at) : null,
    code_valid_to: purchase.status === 'sent' ? timeText(purchase.validTo) : null,
    is_valid: isValid(books, voucher),
    status: purchase.status,
    code_status: voucher.status,
    type: offer.type,
    code,
    pin,
    barcode,
    serial_number: serialNumber(voucher),
    receiver_user_uuid: gift?.to ?? null,
    receiver_user: person(gift?.to),
    user_private: person(purchase.buyer),
    receiver_user_message: gift?.message || null,
    available_for_buy: service.available_for_buy,
    show_our_company: service.show_our_company,
    client_shop_uuid: offer.shop,
    is_favorite: service.is_favorite,
  };
}
