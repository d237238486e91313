import type { DataClient } from '#/app/services/dataSource';
import type { Money } from '#/app/services/money';
import { readHundredths } from '../price';

const PATH = '/wallet/public-transport';

export const HISTORY_PATH = `${PATH}/tickets-history`;
export const BUY_PATH = `${PATH}/buy-ticket`;

/** The code with which a purchase is refused that came too late. */
export const RESERVATION_OVER = 1202;

/** Compared strictly, so it keeps the type in which the ticket operator gives it. */
export type Id = number | string;

/** Milliseconds, as a number or as text. */
export type Timestamp = number | string;

export interface Provider {
  id: Id;
  name: string;
  city: string;
}

/** What a passenger has to tell besides the line. */
export interface FormParam {
  name: string;
  label: string;
  maxLength?: number;
}

export interface TariffTicket {
  id: Id;
  description: string;
  price: Money;
  ticketFormParams?: FormParam[] | null;
  lineInputHeader?: string | null;
  line?: boolean;
}

export interface TransportCategory {
  name: string;
  tickets?: TariffTicket[];
  categories?: TransportCategory[];
}

/** One comes without a list around it. */
export type ProviderProperties = { key: string } | { key: string }[];

export interface TransportTariff {
  additionalProperties?: { entry?: ProviderProperties };
  transportCategories?: TransportCategory[];
}

export interface TransportTicketHistoryItem {
  id: Id;
  ticket_id: Id;
  /** Its kind in the provider's tariff. */
  ticket_list_id: Id;
  provider_id: Id;
  /** The provider's. */
  name: string;
  description: string;
  price: Money;
  timestamp: Timestamp;
  valid_to_timestamp: Timestamp | null;
  not_validated: number;
}

/** What `TicketCard` shows. */
export interface BoughtTicket {
  name?: string;
  description?: string;
  created_at?: string;
  /** Base64 of SVG markup or of a PNG. */
  qr_code?: string;
  is_qr_svg?: boolean;
  not_validated?: number;
  /** Null: it has no end. */
  valid_to_timestamp?: Timestamp | null;
}

export type TransportTicket = TransportTicketHistoryItem &
  BoughtTicket & {
    valid_from_timestamp: Timestamp | null;
    /** What the passenger has told. */
    facts?: { label: string; description: string }[];
  };

/** A ticket that is held for the buyer, at the price of now. It can be paid once. */
export interface Reservation {
  id: Id;
  ticket: TariffTicket;
  /** Where the provider limits the time to pay; who lets that go is locked for `lockTime` minutes. */
  seconds?: number;
  lockTime?: number;
}

/** The payload of an answer; nothing when there was none, or a refusal. */
async function ask<Payload>(
  client: DataClient,
  name: string,
  body?: object,
  way: 'read' | 'post' = 'read',
): Promise<Payload | undefined> {
  const response = await client[way]<{ return?: Payload }>(`${PATH}/${name}`, { body });
  return response?.status === 200 ? (response.data?.return ?? undefined) : undefined;
}

export const fetchProviders = async (client: DataClient) =>
  (await ask<{ providers?: Provider[] }>(client, 'fetch-providers'))?.providers;

/** Null: the ticket operator knows no such offer. */
export async function fetchTariff(
  client: DataClient,
  providerId: Id,
): Promise<TransportTariff | null | undefined> {
  const response = await client.read<{ return?: TransportTariff }>(`${PATH}/fetch-transport-tariff`, {
    body: { providerId },
  });
  if (response?.status === 400) return null;
  return response?.status === 200 ? (response.data?.return ?? undefined) : undefined;
}

/** For how long the provider refuses the user; 0 when it doesn't, nothing when it hasn't answered. */
export async function fetchLockSeconds(client: DataClient, providerId: Id): Promise<number | undefined> {
  const lock = await ask<{ secondsLeft?: unknown }>(client, 'providers-locks/check', { providerId });
  return lock && Math.max(0, Number(lock.secondsLeft) || 0);
}

/** Tells that a reservation was let go. The provider then refuses the user for some minutes. */
export const onQRCodeTimeEnd = ({ dataSource, carrierId }: { dataSource: DataClient; carrierId: Id }): void =>
  void ask(
    dataSource,
    'providers-locks/register-exceeded-input-time',
    { providerId: carrierId, lockType: 'qrscan' },
    'post',
  );

export async function reserveTicket(client: DataClient, providerId: Id, ticketId: Id) {
  const asked = { providerId, ticketId };
  const answer = await ask<{ reservation?: Reservation }>(client, 'reserve-ticket', asked, 'post');
  const { reservation } = answer ?? {};
  // Nobody pays for a ticket without a price.
  return readHundredths(reservation?.ticket?.price) === null ? undefined : reservation;
}

export type PurchaseAnswer = { return?: { ticketIds?: Id[] } } | null;

/** The first of the tickets that an answer to a purchase names. */
export const boughtTicketId = (body: PurchaseAnswer): Id | undefined => body?.return?.ticketIds?.[0];

export const fetchTicket = async (client: DataClient, ticketId: Id) =>
  (await ask<{ ticket?: TransportTicket }>(client, 'fetch-ticket', { ticketId }))?.ticket;

/** Those that are valid, or wait to be validated. */
export async function fetchActiveTickets(client: DataClient): Promise<TransportTicket[] | undefined> {
  const active = await ask<{ tickets?: TransportTicket[] | null }>(client, 'fetch-active-tickets');
  return active?.tickets === null ? [] : active?.tickets;
}
