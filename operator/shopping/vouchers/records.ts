import { randomInt, randomUUID } from 'node:crypto';
import { dayText } from '../../shared/clock';
import type { KeptFile } from '../../shared/files';
import { NOT_FOUND, Refusal } from '../../shared/http';
import { type Cents, nextId } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import type { Picture } from '../../shared/pictures';
import { newCode } from '../../shared/secrets';
import { part, type State } from '../../shared/state';

/** In place of a number of months. */
export const NEVER_EXPIRES = 1000;

export const CATEGORIES = [
  { id: 1, pl: 'Jedzenie i kawa', en: 'Food and coffee' },
  { id: 2, pl: 'Rozrywka', en: 'Entertainment' },
  { id: 3, pl: 'Uroda i relaks', en: 'Beauty and rest' },
  { id: 4, pl: 'Sport', en: 'Sport' },
  { id: 5, pl: 'Podróże', en: 'Travel' },
  { id: 6, pl: 'Zakupy', en: 'Shopping' },
];

/** Where a voucher is redeemed, in the words that the service tells it in. */
export interface RedeemAddress {
  id: number;
  /** "firm" for the company's own. */
  type: string;
  name: string;
  address: string;
  house_number: string;
  apartment_number: string;
  zip_code: string;
  city: string;
  mobile_phone: string;
  email: string;
  country: string;
}

/** Drawn, or uploaded by the shop. */
export type OfferPicture = Picture | KeptFile;

export interface VoucherShop {
  uuid: string;
  name: string;
  description: string;
  url?: string;
  logo?: OfferPicture;
  address?: RedeemAddress;
}

export interface Priced {
  price: Cents;
  /** A lower price, for good unless it has an end. */
  discount?: { price: Cents; endsAt?: number };
}

export interface Offer extends Priced {
  id: number;
  uuid: string;
  /** The uuid of its shop. */
  shop: string;
  createdAt: number;
  status: 'active' | 'inactive';
  /** A reservation is activated by its owner; the others are shown at the till. */
  type: 'default' | 'reservation';
  title: string;
  heading?: string;
  /** HTML or plain text. */
  description: string;
  /** The main one first. */
  pictures: OfferPicture[];
  oldPrice?: Cents;
  /** Of those that are active, the cheapest is sold. */
  variants?: (Priced & { isActive: boolean })[];
  /** How long a bought code holds. */
  months: number;
  categories: number[];
  isHighlighted?: boolean;
  /** Without one it holds in the whole country. */
  address?: RedeemAddress;
  /** The first and the last day of its sale, as "2026-03-09". */
  days?: { from: string; to: string };
  /** A code is made for every buyer. Other offers sell the codes that their shop has made. */
  isEndless?: boolean;
}

export interface Purchase {
  buyer: string;
  at: number;
  price: Cents;
  oldPrice?: Cents;
  validTo: number;
  status: 'sent' | 'inProcessing' | 'rejected';
  gift?: { to: string; at: number; message: string };
}

/** One voucher of an offer: in stock until it has a purchase. */
export interface Code {
  id: number;
  /** The id of its offer. */
  offer: number;
  status: 'unused' | 'used';
  code: string;
  pin: string;
  barcode: string;
  purchase?: Purchase;
}

export type Bought = Code & { purchase: Purchase };

export const voucherShops = (state: State) => part<VoucherShop[]>(state, 'voucherShops', () => []);
export const voucherOffers = (state: State) => part<Offer[]>(state, 'voucherOffers', () => []);
export const voucherCodes = (state: State) => part<Code[]>(state, 'voucherCodes', () => []);

/** The ids of the offers that a user has given a heart, the latest first. */
export const favoritesOf = (state: State, uuid: string) =>
  (part<Record<string, number[]>>(state, 'voucherFavorites', () => ({}))[uuid] ??= []);

export function found<Thing>(thing: Thing | undefined): Thing {
  if (thing === undefined) throw new Refusal(NOT_FOUND);
  return thing;
}

export const offerById = (state: State, id: number) =>
  found(voucherOffers(state).find((one) => one.id === id));
export const shopOf = (state: State, { shop }: Offer) =>
  voucherShops(state).find(({ uuid }) => uuid === shop);

export function addOffer({ state, clock }: Books, facts: Omit<Offer, 'id' | 'uuid' | 'createdAt'>): Offer {
  const offer = { id: nextId(state), uuid: randomUUID(), createdAt: clock.now(), ...facts };
  voucherOffers(state).push(offer);
  return offer;
}

/** None of these is taken for another when it is read out. */
const SIGNS = 'ACDEFHJKLMNPRTUWXY34679';

const drawn = (signs: string, length: number) =>
  Array.from({ length }, () => signs[randomInt(signs.length)]).join('');

export const newSecrets = () => ({
  code: [4, 4, 4].map((length) => drawn(SIGNS, length)).join('-'),
  pin: newCode(),
  barcode: drawn('0123456789', 16),
});

export function addCode(state: State, offer: Offer): Code {
  const code: Code = { id: nextId(state), offer: offer.id, status: 'unused', ...newSecrets() };
  voucherCodes(state).push(code);
  return code;
}

const inStock = (state: State, offer: Offer) =>
  voucherCodes(state).filter((code) => code.offer === offer.id && code.status === 'unused' && !code.purchase);

export function isOnSale({ clock }: Books, { status, days }: Offer): boolean {
  const today = dayText(clock.now());
  return status === 'active' && (!days || (days.from <= today && today <= days.to));
}

export const canBeBought = (books: Books, offer: Offer, count = 1): boolean =>
  isOnSale(books, offer) && (offer.isEndless || inStock(books.state, offer).length >= count);

/** What an offer costs now, and what it has cost before. */
export function priceOf({ clock }: Books, offer: Offer): Pick<Purchase, 'price' | 'oldPrice'> {
  const now = ({ price, discount }: Priced) =>
    discount && (discount.endsAt ?? Infinity) > clock.now()
      ? { price: discount.price, oldPrice: price }
      : { price, oldPrice: offer.oldPrice };
  const active = offer.variants?.filter(({ isActive }) => isActive) ?? [];
  return active.map(now).sort((one, other) => one.price - other.price)[0] ?? now(offer);
}

/** Gives the buyer a code. Ask `canBeBought` and take the money first. */
export function handOut(books: Books, buyer: string, offer: Offer, prices = priceOf(books, offer)): Bought {
  const at = books.clock.now();
  const end = new Date(at);
  end.setUTCMonth(end.getUTCMonth() + offer.months);
  const purchase: Purchase = { buyer, at, ...prices, validTo: end.getTime(), status: 'sent' };
  return Object.assign(inStock(books.state, offer)[0] ?? addCode(books.state, offer), { purchase });
}

/** Who may use it. */
export const holderOf = ({ purchase }: Bought) => purchase.gift?.to ?? purchase.buyer;

/** An activated reservation is still to be shown at the door. */
export const isValid = ({ state, clock }: Books, { purchase, status, offer }: Bought): boolean =>
  purchase.status === 'sent' &&
  purchase.validTo > clock.now() &&
  (status === 'unused' || offerById(state, offer).type === 'reservation');
