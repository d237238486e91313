import { Refusal } from '../../shared/http';
import type { Cents } from '../../shared/ledger';
import { type Account, part, type State } from '../../shared/state';
import { found, type OfferPicture, type RedeemAddress } from '../../shopping/vouchers/records';

export const PERMISSIONS = [
  'talvek_update',
  'talvek_show',
  'talvek_add',
  'order_show',
  'pay_link_update',
  'pay_link_show',
  'pay_link_add',
  'loan_show',
] as const;
export type Permission = (typeof PERMISSIONS)[number];

export const LINK_STATUSES = ['active', 'inactive', 'archive', 'realized'] as const;
export const ORDER_STATUSES = [
  'new',
  'waiting_for_payment',
  'paid',
  'ready_for_shipment',
  'canceled',
  'sent',
] as const;

export interface Link {
  uuid: string;
  status: (typeof LINK_STATUSES)[number];
  description: string;
  amount: Cents;
  /** Its last day. */
  validTo: string;
}

interface Customer {
  firstName: string;
  lastName: string;
  street: string;
  streetNumber: string;
  city: string;
  zipCode: string;
}

/** What a customer has ordered, perhaps on a loan. */
export interface Order {
  id: number;
  uuid: string;
  at: number;
  number: string;
  status: (typeof ORDER_STATUSES)[number];
  product: string;
  amount: Cents;
  customer: Customer;
  hasInvoice: boolean;
  loan?: { status: string; months: number };
}

/** Its lists begin with the newest. */
export interface Shop {
  uuid: string;
  name: string;
  company: { uuid: string; name: string };
  /** What each of its people may do, by their uuid. */
  staff: Record<string, Permission[]>;
  lowest: Cents;
  highest: Cents;
  links: Link[];
  orders: Order[];
  addresses: RedeemAddress[];
  pictures: { id: number; picture: OfferPicture }[];
}

export const shops = (state: State) => part<Shop[]>(state, 'businessShops', () => []);

export const shopsOf = (state: State, { uuid }: Account) => shops(state).filter(({ staff }) => uuid in staff);

/** A shop of this user, in which they have one of these permissions if any is named. */
export function ownShop(state: State, account: Account, uuid: string, ...anyOf: Permission[]): Shop {
  const shop = found(shopsOf(state, account).find((one) => one.uuid === uuid));
  if (anyOf.length && !anyOf.some((one) => shop.staff[account.uuid].includes(one)))
    throw new Refusal(403, null, 403);
  return shop;
}

export const matches = (search: string, ...texts: (string | number)[]) =>
  texts.join(' ').toLowerCase().includes(search.trim().toLowerCase());
