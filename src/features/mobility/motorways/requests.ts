/*
 * Talks to the toll service: vehicles, motorways, junctions, and the tickets' pricing and refunds.
 * The functions take the client that `useTollClient` gives, so they can run outside React. The
 * lists share `list`, which tells a failed request from an empty answer, while pricing and refunds
 * read the service's refusals themselves.
 */
import { type Form, outcomeOf } from '#/app/services/changes';
import { APINames, type DataClient, DataSource } from '#/app/services/dataSource';
import { type Money, readMoney } from '#/app/services/money';
import { useScreenProps } from '#/app/services/screenProps';
import { t } from '#/i18n';
import type { Quoted } from '../driving/useQuote';
import { isRefunded } from './tickets';

/** The kinds of ticket list, as the service's `status` names them. */
export const SCREEN_TYPE = { ACTIVE: 'active', HISTORY: 'inactive' } as const;
export const VEHICLE_TYPES = { BIKE: 1, CAR: 2 } as const;

export interface Vehicle {
  id: number;
  plate_number: string;
  /** Such as "PL". */
  country_of_registration: string;
  type: number;
}

export interface EtollTicket {
  id: number;
  status: string;
  motorway: string;
  junction_start: string;
  junction_end: string;
  ticket_start_at: string;
  ticket_end_at: string;
  /** In PLN. */
  price: number | string;
  /** In kilometres. */
  length_of_ride: number;
  signature: string;
  vehicle: Vehicle;
}

export interface Motorway {
  id: number;
  name: string;
  /** From where to where tolls are taken. */
  section?: string;
}

export interface Junction {
  id: number;
  name: string;
}

export interface Trip {
  /** "YYYY-MM-DD HH:mm" */
  ticket_start_at: string;
  motorway: string;
  start_junction_id: number;
  end_junction_id: number;
}

/** It waits at the service to be paid. */
export interface ComputedTicket {
  id: number;
  /**
   * Already read from the service's number or text by `readMoney`.
   */
  price: Money;
  routeLength: number;
}

export const PLATE_EXISTS = 1201;

/** The toll service of the user's mode. It fetches its token by itself. */
export function useTollClient(): DataClient {
  // The user's own mode goes before the general one.
  const mode = useScreenProps(({ etollConfig }) => etollConfig?.etollUserMode || etollConfig?.etollMode);
  // A mode becomes part of a key of `APINames`. Without a mode, or with one that has no such key,
  // the production service is used.
  return DataSource.use(APINames[`ETOLL_${mode}` as keyof typeof APINames] ?? APINames.ETOLL_PROD);
}

export const ticketsPath = (vehicleId: number) => `/vehicles/${vehicleId}/tickets`;
/**
 * Vehicle 7 and ticket 31 give "/vehicles/7/tickets/31/pre-paid/pay".
 */
export const paymentPath = (vehicleId: number, ticketId: number) =>
  `${ticketsPath(vehicleId)}/${ticketId}/pre-paid/pay`;

/**
 * Gives `undefined` when the request didn't succeed and an empty array when it did but brought no
 * rows. Callers need the difference to tell a failure from "nothing there". The first `data` is
 * the response's body, the second the list inside it.
 */
async function list<Row>(client: DataClient, path: string, query?: Record<string, string>) {
  const response = await client.get<{ data?: Row[] }>(path, { query });
  return outcomeOf(response).kind === 'done' ? (response?.data?.data ?? []) : undefined;
}

export const fetchVehicles = (client: DataClient) => list<Vehicle>(client, '/vehicles');
export const fetchMotorways = (client: DataClient) => list<Motorway>(client, '/motorways');

/**
 * Renames the service's `junction_name` to `name`; a failed load stays `undefined`.
 */
export async function fetchJunctions(client: DataClient, motorway: string): Promise<Junction[] | undefined> {
  const rows = await list<{ id: number; junction_name: string }>(client, '/motorway-junctions', { motorway });
  return rows?.map(({ id, junction_name }) => ({ id, name: junction_name }));
}

export const addVehicle = (form: Form, client: DataClient, vehicle: Omit<Vehicle, 'id'>) =>
  client.save<{ data: Vehicle }>(form, '/vehicles', { name: vehicle.plate_number, body: vehicle });

/**
 * Everything is optional, as a priced ticket and a refusal come in the same shape.
 */
interface Computed {
  data?: { id?: number; price?: number | string; length_of_route?: number; message?: unknown };
}

/**
 * Has three results: a ticket, a refusal with a text to show, or `undefined` for the rest, such as
 * no response or a server error.
 */
export async function computeTicket(
  client: DataClient,
  vehicleId: number,
  trip: Trip,
): Promise<Quoted<ComputedTicket>> {
  const { status, data } =
    (await client.read<Computed>(`${ticketsPath(vehicleId)}/pre-paid`, { body: trip })) ?? {};
  const { id, price, length_of_route, message } = data?.data ?? {};
  const amount = readMoney(price);
  // Status 200 alone isn't enough: an answer without an id or a readable price, or with a route
  // length of 0, ends as `undefined`.
  if (status === 200 && id && amount && length_of_route)
    return { ticket: { id, price: amount, routeLength: length_of_route } };
  // The service's own words go first. A 400 without a text, and a 422 whatever it says, get the
  // general message below.
  if (status === 400 && typeof message === 'string' && message) return { refusal: message };
  if (status === 400 || status === 422) return { refusal: t('something_was_wrong') };
}

export async function refundTicket(form: Form, client: DataClient, vehicleId: number, ticketId: number) {
  const tickets = ticketsPath(vehicleId);
  const outcome = await client.save(form, `${tickets}/${ticketId}/refund`, {
    name: t('etoll__ticket_refund'),
    statusOnly: true,
  });
  // Only a refusal is worth a second look; success and other failures go back as they are.
  if (outcome.kind !== 'refused') return outcome;
  // Another phone, or an earlier press, may have got the money back.
  const query = { status: SCREEN_TYPE.HISTORY };
  const history = await client.get<{ data?: { data?: EtollTicket[] } }>(tickets, { query });
  // The three `data` are the response's body, the page in it and the page's rows.
  const ticket = history?.data?.data?.data?.find(({ id }) => id === ticketId);
  // The refusal turns into success only if this very ticket is found refunded. If the history
  // can't be loaded or lacks the ticket, the refusal stands.
  return ticket && isRefunded(ticket) ? { kind: 'done' as const, body: undefined } : outcome;
}
