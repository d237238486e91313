/*
 * Talks to the parking endpoints of the wallet: the user's plates, the cities with tariffs, the
 * price calculation and the purchase. Plates and cities supply the ids of a `TicketChoice`,
 * `calculateTicket` turns that into a `CalculatedTicket`, and `buyTicket` sends the ticket back.
 * Most calls pass through `returnOf`, which unwraps the answer and tells a refusal from silence,
 * while adding a plate and paying use the shared form and payment services.
 */
import { type Form, outcomeOf } from '#/app/services/changes';
import type { DataClient, Response } from '#/app/services/dataSource';
import { type Money, readOptional, sumOf } from '#/app/services/money';
import { isNo, isYes } from '#/app/services/rows';
import { anyAnswer, type Confirmation, sendPayment } from '#/features/transfers';
import type { Quoted } from '../driving/useQuote';
import { readHundredths } from '../price';
import { ALREADY_PARKING } from './activeTicket';

type Id = string | number;

export interface LicensePlate {
  id: Id;
  value: string;
  carColor?: string;
  carType?: string;
}

export interface ParkingSubarea {
  id: Id;
  name: string;
  /** The zone is offered only while this is its tariff's current mode. */
  pricingMode: string;
  /**
   * A choice goes to the operator only when this has at least one entry; `hasPrices` checks it.
   */
  priceList: { minutes: number; price: Money }[];
  /**
   * When set, the summary shows this in place of the opening and closing times.
   */
  allDay?: boolean;
  minimumPrice?: Money;
  maximumPrice?: Money;
  /** In minutes. */
  minimumDuration?: number;
  maximumDuration?: number;
  startTime?: string;
  endTime?: string;
}

export interface ParkingLocationWithTariff {
  city: { locations: { id: Id; name: string } };
  parkingTariff: { id: Id; currentPricingMode: string; parkingSubareas: ParkingSubarea[] };
}

/** Minutes; the ticket without a limit goes as the text "1440". */
export type Duration = number | '1440';

/**
 * Ids and a duration only, with no price: the operator works that out. `choiceOf` builds it once
 * all the steps are done.
 */
export interface TicketChoice {
  tariffId: Id;
  subareaId: Id;
  duration: Duration;
  licensePlateId: Id;
}

/** It holds more, which only the ticket operator reads: the purchase sends it back whole. */
export interface CalculatedTicket {
  /** Without the fee. */
  price: Money;
  fee?: Money;
  /**
   * In minutes, as the summary prints it.
   */
  duration: number;
  validFrom?: string;
  validTo?: string;
}

export interface ParkingHistoryTicket {
  id: Id;
  description: string;
  created_at: string;
  /** A `LicensePlate` as JSON text. */
  license_plate?: string | null;
  subarea_id: Id;
  tariff_id: Id;
  /**
   * Without it, or without its `valid_to`, `isActive` counts the ticket as not active.
   */
  last_mobilet_parking_ticket_operation?: { valid_from?: string; valid_to?: string; price: Money } | null;
}

export const HISTORY_PATH = '/wallet/parking/tickets-history';

/** With the fee. */
export const totalOf = ({ price, fee }: CalculatedTicket): Money | null =>
  sumOf(readHundredths(price), readHundredths(fee, readOptional));

const PLATE_IN_USE = 112;

/**
 * One shape for several endpoints, so each field is optional and each caller reads just its own.
 */
interface Returned {
  licensePlates?: LicensePlate[];
  parkingLocationWithTariffs?: ParkingLocationWithTariff[];
  parkingTicket?: CalculatedTicket;
  positive?: boolean;
  errorCode?: number;
}

/** The `return` of an answer with status 200. */
async function returnOf(asked: Promise<Response<{ return?: Returned }> | undefined>) {
  const response = await asked;
  // A 200 without a `return` becomes an empty object, not undefined, so callers can tell an empty
  // answer from a failed request.
  const returned = response?.status === 200 ? (response.data?.return ?? {}) : undefined;
  // A 400 counts as answered too: the request arrived and was turned down. With another status, or
  // no response, the outcome stays unknown.
  return { returned, isAnswered: response?.status === 200 || response?.status === 400 };
}

const ask = (client: DataClient, path: string, body?: object) =>
  returnOf(client.read(`/wallet/parking/${path}`, { body }));

/** Null when the answer holds no list at all, nothing when the request has failed. */
export async function fetchPlates(client: DataClient): Promise<LicensePlate[] | null | undefined> {
  const { returned } = await ask(client, 'license-plates');
  return returned && (returned.licensePlates ?? null);
}

export const addPlate = (
  form: Form,
  client: DataClient,
  car: { licensePlateValue: string; carType: string; carColor: string },
) =>
  client.save<{ return?: { positive?: unknown } }>(form, '/wallet/parking/license-plates/store', {
    name: car.licensePlateValue,
    body: car,
    read: (answer) => {
      // The server may decline a plate with status 200 and no positive mark. Such an answer is
      // passed on as a 400, so that `outcomeOf` does not take it for a success.
      const isRefused = answer?.status === 200 && !isYes(answer.data?.return?.positive);
      return outcomeOf(isRefused ? { ...answer, status: 400 } : answer);
    },
  });

export async function deletePlate(
  client: DataClient,
  id: Id,
): Promise<'deleted' | 'inUse' | 'refused' | 'unknown'> {
  const { returned, isAnswered } = await returnOf(
    client.post('/wallet/parking/license-plates/destroy', { body: { licensePlateId: id } }),
  );
  // The order matters, from the most certain to the least. A positive mark wins, then the known
  // error code, and only then the status: a plain 400 ends as "refused", and no response as
  // "unknown", since the plate may or may not be gone.
  if (isYes(returned?.positive)) return 'deleted';
  // `Number` lets the code match as 112 or as "112"; a missing code becomes NaN and matches
  // nothing.
  if (Number(returned?.errorCode) === PLATE_IN_USE) return 'inUse';
  return isAnswered ? 'refused' : 'unknown';
}

export async function fetchCities(client: DataClient): Promise<ParkingLocationWithTariff[] | undefined> {
  const { returned } = await ask(client, 'fetch-parking-cities-with-tariffs');
  const cities: ParkingLocationWithTariff[] | undefined = returned?.parkingLocationWithTariffs;
  // The city step spreads `locations` and reads its name, so entries without it are dropped here.
  // A failed request stays undefined and does not become an empty list.
  return cities?.filter(({ city }) => city?.locations);
}

export async function calculateTicket(
  client: DataClient,
  choice: TicketChoice,
): Promise<Quoted<CalculatedTicket>> {
  const { returned, isAnswered } = await returnOf(
    client.read('/wallet/parking/test-buy-parking-ticket', { body: choice, asSent: true }),
  );
  // A ticket whose total cannot be read is not accepted as a quote, because there would be no
  // price to show or pay.
  if (returned?.parkingTicket && totalOf(returned.parkingTicket) !== null)
    return { ticket: returned.parkingTicket };
  // Covers a 400 as well as a 200 without a usable ticket. With no answer the function returns
  // undefined, which keeps a lost connection apart from a refusal.
  if (isAnswered) return { refusal: 'Nie udało się obliczyć biletu, zmień czas trwania i spróbuj ponownie' };
}

type PurchaseAnswer = { return?: { errorCode?: number; parkingTicket?: { animalBowls?: number } } } | null;

export const buyTicket = (
  confirmation: Confirmation,
  client: DataClient,
  choice: TicketChoice | undefined,
  ticket: CalculatedTicket,
  onBought: (filledBowls?: number) => void,
) =>
  sendPayment(confirmation, {
    client: client.name,
    path: '/wallet/parking/buy-parking-ticket',
    once: true,
    choice,
    body: { parkingTicket: { ...ticket, fee: ticket.fee || 0 } },
    isPaid: anyAnswer,
    refusals: { [ALREADY_PARKING.code]: ALREADY_PARKING.text },
    // An error code alone is not enough: an answer that also holds a ticket is no refusal. A code
    // of 112 without a ticket is refused, the same code with one is not, and an empty body is not
    // refused either.
    isRefused: (body: PurchaseAnswer) => {
      const { errorCode, parkingTicket } = body?.return ?? {};
      return Boolean(errorCode) && !isNo(errorCode) && !parkingTicket;
    },
    // The count of bowls may be missing from the answer, so `onBought` has to cope with undefined.
    onPaid: (body: PurchaseAnswer) => onBought(body?.return?.parkingTicket?.animalBowls),
  });
