/*
 * Sells parking time to a user and keeps their plates and tickets in the state, under the user's
 * uuid. A purchase takes two requests: the first quotes a price and issues nothing, the second
 * gets that quote back, checks the choice and the sum anew, takes the payment and issues the
 * ticket. Both resolve the choice through `stayOf`, so what can't be sold can't be quoted either.
 * Buying is refused while a ticket runs, and so is deleting its plate. Refusals with an error code
 * are ordinary answers; a changed price is thrown instead.
 */
import { z } from 'zod';
import { bowlsFilledBy } from '../giving/feeders';
import type { Demo } from '../shared/area';
import { DAY, MINUTE, timeText } from '../shared/clock';
import { discountId } from '../shared/discounts';
import { anything, type Operator, Refusal } from '../shared/http';
import { type Cents, nextId } from '../shared/ledger';
import { MAKER } from '../shared/maker';
import type { Books } from '../shared/operations';
import { page } from '../shared/paging';
import { PRICE_CHANGED, pay } from '../shared/payments';
import { type Account, part, type State } from '../shared/state';
import { CITIES, type City, isSold, priceOf, showCity, type Zone } from './parkingCities';
import { isPlate, isSamePlate } from './plates';
import { ticketService } from './ticketOperator';

/** The ticket operator says these within an answer of status 200. */
const ALREADY_PARKING = 101;
const NO_ACTIVE_TICKET = 102;
const NOT_SOLD = 103;
const WRONG_PLATE = 110;
const PLATE_IN_USE = 112;

interface Plate {
  id: number;
  value: string;
  carType: string;
  carColor: string;
}

/** What a user chooses. */
interface Stay {
  city: City;
  zone: Zone;
  plate: Plate;
  minutes: number;
}

interface Ticket {
  id: number;
  tariffId: number;
  subareaId: number;
  cityName: string;
  zoneName: string;
  plate: Plate;
  from: number;
  to: number;
  /** All that was paid for it. */
  price: Cents;
}

/** One user's plates, and tickets from the newest. */
function driverOf(state: State, { uuid }: Account) {
  const all = part<Record<string, { plates: Plate[]; tickets: Ticket[] }>>(state, 'parking', () => ({}));
  all[uuid] ??= { plates: [], tickets: [] };
  // The stored entry itself, made when first asked for: callers add and remove plates and tickets
  // in place.
  return all[uuid];
}

/**
 * A ticket is over at the very moment of `to`: one bought at 14:00 for 30 minutes is gone at
 * 14:30:00.
 */
const activeTicket = ({ state, clock }: Books, account: Account) =>
  driverOf(state, account).tickets.find(({ to }) => clock.now() < to);

/**
 * For 90 minutes in Kraków's Podstrefa B: 1200 + 50 = 1250. A city without a fee adds nothing.
 */
const totalOf = ({ city, zone, minutes }: Stay): Cents => priceOf(zone, minutes) + (city.fee ?? 0);

/**
 * `price` is given apart from the stay because a discount code can bring it below `totalOf`. The
 * ticket holds the names and the plate itself, so the history still shows them once the plate is
 * deleted.
 */
function issue({ state, clock }: Books, account: Account, stay: Stay, price: Cents): Ticket {
  const { city, zone, plate, minutes } = stay;
  const ticket = {
    id: nextId(state),
    tariffId: city.tariffId,
    subareaId: zone.id,
    cityName: city.name,
    zoneName: zone.name,
    plate,
    from: clock.now(),
    to: clock.now() + minutes * MINUTE,
    price,
  };
  // At the front, since the history and `activeTicket` read from the newest.
  driverOf(state, account).tickets.unshift(ticket);
  return ticket;
}

const nameOf = ({ cityName, zoneName }: Ticket) => `${cityName}, ${zoneName}`;

const showActive = (ticket: Ticket) => ({
  id: ticket.id,
  description: nameOf(ticket),
  cityName: ticket.cityName,
  licensePlate: ticket.plate.value,
  validFrom: timeText(ticket.from),
  validTo: timeText(ticket.to),
  price: ticket.price,
});

const showBought = (ticket: Ticket) => ({
  id: ticket.id,
  description: nameOf(ticket),
  created_at: timeText(ticket.from),
  license_plate: JSON.stringify(ticket.plate),
  subarea_id: ticket.subareaId,
  tariff_id: ticket.tariffId,
  last_mobilet_parking_ticket_operation: {
    valid_from: timeText(ticket.from),
    valid_to: timeText(ticket.to),
    price: ticket.price,
  },
});

const failure = (errorCode: number) => ({ return: { positive: false, errorCode } });
const DONE = { return: { positive: true } };

/**
 * `duration` may come as text and is turned into a number; the ids have to be numbers already.
 */
const choice = z.object({
  tariffId: z.number(),
  subareaId: z.number(),
  duration: z.coerce.number().int(),
  licensePlateId: z.number(),
});

/** Nothing when such a ticket isn't sold, or not to this user. */
function stayOf(state: State, account: Account, chosen: z.output<typeof choice>): Stay | undefined {
  const city = CITIES.find(({ tariffId }) => tariffId === chosen.tariffId);
  const zone = city?.zones.find(({ id }) => id === chosen.subareaId);
  const plate = driverOf(state, account).plates.find(({ id }) => id === chosen.licensePlateId);
  // The zone is looked for within the tariff's city and the plate among the user's own, so ids
  // that don't belong together end here. So does Gdańsk's 1003: its mode is SUMMER while the city
  // charges by STANDARD.
  if (!city || !zone || !plate || zone.pricingMode !== city.pricingMode) return undefined;
  return isSold(zone, chosen.duration) ? { city, zone, plate, minutes: chosen.duration } : undefined;
}

export function licensePlates(operator: Operator) {
  const { state } = operator;
  const { user } = ticketService(operator);

  user('/wallet/parking/license-plates', anything, ({ account }) => ({
    return: { licensePlates: driverOf(state, account).plates },
  }));

  const car = z.object({
    licensePlateValue: z.string(),
    carType: z.string().max(20),
    carColor: z.string().max(20),
  });
  user('/wallet/parking/license-plates/store', car, ({ account, body }) => {
    const { licensePlateValue: value, ...look } = body;
    const { plates } = driverOf(state, account);
    // "GD-4821K" is refused when "GD 4821K" is there, with the same code as a malformed plate.
    // What gets stored is the text as it was typed.
    if (!isPlate(value) || plates.some((plate) => isSamePlate(plate.value, value)))
      return failure(WRONG_PLATE);
    plates.push({ id: nextId(state), value, ...look });
    return DONE;
  });

  const named = z.object({ licensePlateId: z.number() });
  user('/wallet/parking/license-plates/destroy', named, ({ account, body }) => {
    const { plates } = driverOf(state, account);
    const place = plates.findIndex(({ id }) => id === body.licensePlateId);
    // Without this, the -1 of an unknown id would make `splice` below delete the last plate.
    if (place < 0) return failure(WRONG_PLATE);
    if (activeTicket(operator, account)?.plate.id === body.licensePlateId) return failure(PLATE_IN_USE);
    plates.splice(place, 1);
    return DONE;
  });
}

export function parkingTickets(operator: Operator) {
  const { state, clock } = operator;
  const { user } = ticketService(operator);

  user('/wallet/parking/fetch-parking-cities-with-tariffs', anything, () => ({
    return: { parkingLocationWithTariffs: CITIES.map(showCity) },
  }));

  user('/wallet/parking/fetch-parking-ticket-active', anything, ({ account }) => {
    const ticket = activeTicket(operator, account);
    return ticket ? { return: { parkingTicket: showActive(ticket) } } : failure(NO_ACTIVE_TICKET);
  });

  user('/wallet/parking/tickets-history', anything, (request) => ({
    data: page(request, driverOf(state, request.account).tickets, showBought),
  }));

  // `price` leaves the fee out and `fee` stands beside it. The choice goes back with them, so the
  // whole quote can be returned with the order.
  user('/wallet/parking/test-buy-parking-ticket', choice, ({ account, body }) => {
    const stay = stayOf(state, account, body);
    if (!stay) return failure(NOT_SOLD);
    const parkingTicket = {
      ...body,
      price: priceOf(stay.zone, stay.minutes),
      fee: stay.city.fee,
      validFrom: timeText(clock.now()),
      validTo: timeText(clock.now() + stay.minutes * MINUTE),
    };
    return { return: { parkingTicket } };
  });

  const order = z.object({
    parkingTicket: choice.extend({ price: z.number(), fee: z.number() }),
    discount_code_id: discountId,
  });
  user('/wallet/parking/buy-parking-ticket', order, ({ account, body }) => {
    const stay = stayOf(state, account, body.parkingTicket);
    if (!stay) return failure(NOT_SOLD);
    if (activeTicket(operator, account)) return failure(ALREADY_PARKING);
    // Compared as one sum: Kraków's 450 + 50 has to make 500, however the two parts are split. It
    // comes before the payment, so an outdated quote costs the user nothing.
    if (totalOf(stay) !== body.parkingTicket.price + body.parkingTicket.fee) throw new Refusal(PRICE_CHANGED);
    // Payment goes first: if it throws, for instance over a code bound to another kind, no ticket
    // is issued. The ticket site finds purchases by this `type`, so the two have to match.
    const { amount } = pay(operator, account, {
      type: 'outgoingTransferMobilet',
      title: `Parking ${stay.city.name}, ${stay.zone.name}, ${stay.plate.value}`,
      // The app shows one sum, and a code lowers all of it.
      amount: totalOf(stay),
      discount: body.discount_code_id,
      discountType: 'parking',
      receiver: MAKER,
      category: ['car_and_transport', 'Parking and fees'],
    });
    // `amount` is what was left to pay after a discount, so the ticket and the bowls go by the
    // money really spent.
    const ticket = issue(operator, account, stay, amount);
    const animalBowls = bowlsFilledBy(state, account, amount);
    return { return: { parkingTicket: { ...showActive(ticket), animalBowls } } };
  });
}

/** Anna parks now and then and may buy at once; Piotr's car stands in town all day. */
export const parkingDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  const addPlate = (owner: Account, value: string, carType: string, carColor: string) => {
    const plate = { id: nextId(state), value, carType, carColor };
    driverOf(state, owner).plates.push(plate);
    return plate;
  };
  // `zone` is a place in `city.zones`, not an id. This issues a ticket without a payment.
  const park = (owner: Account, plate: Plate, ago: number, city: City, zone: number, minutes: number) => {
    const stay = { city, zone: city.zones[zone], plate, minutes };
    // `issue` reads the time from the clock it is given, so one set back by `ago` puts the ticket
    // in the past.
    issue({ state, clock: { now: () => clock.now() - ago } }, owner, stay, totalOf(stay));
  };
  // Taken by their place in `CITIES`: first, third and sixth. A city put in between would move
  // these tickets elsewhere.
  const [gdansk, , krakow, , , warsaw] = CITIES;
  const own = addPlate(anna, 'GD 4821K', 'suv', '#0047CC');
  const second = addPlate(anna, 'GA 77310', 'sport', '#FF647C');
  // Under the summer's prices, so it can't be renewed.
  park(anna, own, 120 * DAY, gdansk, 2, 180);
  // The calls go from the oldest ticket to the newest, as `issue` puts each at the front of the
  // list.
  park(anna, second, 23 * DAY + 95 * MINUTE, krakow, 0, 120);
  park(anna, own, 9 * DAY + 230 * MINUTE, gdansk, 1, 30);
  park(anna, own, 2 * DAY + 41 * MINUTE, gdansk, 0, 60);
  // Begun 25 minutes ago for 24 hours, the longest stay sold, so it is still running. It costs 8
  // hours at 4_80, which is 38_40.
  park(piotr, addPlate(piotr, 'WA 3057P', 'sedan', '#00D793'), 25 * MINUTE, warsaw, 0, 24 * 60);
};
