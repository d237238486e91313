/*
 * Serves the motorway tickets of the e-toll service: a signed-in wallet user fetches a bearer
 * token, registers vehicles, has a trip priced, pays for it and may give the ticket back before it
 * starts. Vehicles and tickets are kept per user in the state, and the handlers reach both through
 * the account of the request, so one user's ids lead nowhere for another. A ticket is stored as
 * computed when it is priced, turns paid once the payment has gone through, and can then become
 * refunded. Money is held in cents and distances in metres; they are converted only in the
 * answers.
 */
import { randomBytes } from 'node:crypto';
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { DAY, readTimeText, timeText } from '../shared/clock';
import { anything, language, NOT_FOUND, type Operator, Refusal, wrongField } from '../shared/http';
import { type Cents, nextId } from '../shared/ledger';
import { grantBearer, loginOf } from '../shared/logins';
import { MAKER } from '../shared/maker';
import { PAID_ALREADY, receive } from '../shared/operations';
import { numberedPage } from '../shared/paging';
import { pay } from '../shared/payments';
import { type Account, part, type State } from '../shared/state';
import { isPlate, isSamePlate } from './plates';

/**
 * The order matters: tokens are granted for the first name, while the bearer routes below are
 * registered with both.
 */
const SERVICES = ['etoll-prod', 'etoll-dev'];

const PLATE_EXISTS = 1201;
const OUT_OF_TIME = 1202;
const NO_REFUND = 1203;

const BIKE = 1;
const CAR = 2;
/**
 * In cents for a kilometre, so a car's 10 means 0.10 in the account's currency.
 */
const PER_KILOMETRE: Record<Vehicle['type'], Cents> = { [BIKE]: 5, [CAR]: 10 };

/**
 * Counted from the chosen start. Together with LATEST it lets a ticket be bought for a start up to
 * five days back.
 */
const VALIDITY = 2 * DAY;
/** A ticket can still be bought so long after its validity has ended, and so long before it begins. */
const LATEST = 3 * DAY;
const EARLIEST = 61 * DAY;

/** Junctions in their order, with the metres from the motorway's start. */
const ROADS: Record<string, Record<string, number>> = {
  'A1 Północ': { Rusocin: 0, Stanisławie: 15_830, Swarożyn: 24_410, Pelplin: 36_920, Grudziądz: 95_270 },
  A2: { Konin: 0, Koło: 23_640, Dąbie: 41_205, Wartkowice: 58_310, Emilia: 82_470, Stryków: 99_015 },
  A4: {
    Wrocław: 0,
    Brzeg: 38_540,
    'Opole Zachód': 69_125,
    Krapkowice: 93_860,
    'Strzelce Opolskie': 123_300,
    Kleszczów: 142_775,
    Sośnica: 162_090,
  },
};

/**
 * Ids come from positions: the third junction of the second road gets (1 + 1) * 100 + 2 = 202.
 * Putting a road or junction in the middle of ROADS therefore shifts the ids after it. Stored
 * tickets keep names and metres instead, so they don't depend on these ids.
 */
const MOTORWAYS = Object.entries(ROADS).map(([name, junctions], road) => ({
  id: road + 1,
  name,
  junctions: Object.entries(junctions).map(([junction, at], place) => ({
    id: (road + 1) * 100 + place,
    name: junction,
    at,
  })),
}));

type Junction = (typeof MOTORWAYS)[number]['junctions'][number];

interface Vehicle {
  id: number;
  plate_number: string;
  country_of_registration: string;
  type: typeof BIKE | typeof CAR;
}

interface Ticket {
  id: number;
  /** A computed one waits for its payment and stands in no list. */
  status: 'computed' | 'paid' | 'refunded';
  vehicle: Vehicle;
  motorway: string;
  entry: string;
  exit: string;
  metres: number;
  price: Cents;
  start: number;
  signature: string;
}

/** One user's vehicles, and tickets from the newest. */
function driverOf(state: State, { uuid }: Account) {
  // The user's entry is made on first access, so callers need no check for a missing one. They
  // push and unshift straight into the arrays they get, which is how changes reach the state.
  const all = part<Record<string, { vehicles: Vehicle[]; tickets: Ticket[] }>>(state, 'tolls', () => ({}));
  all[uuid] ??= { vehicles: [], tickets: [] };
  return all[uuid];
}

/**
 * Turns a failed lookup into a refusal, so the handlers can chain lookups without checking each
 * one.
 */
function found<Thing>(thing: Thing | undefined): Thing {
  if (!thing) throw new Refusal(NOT_FOUND);
  return thing;
}

/**
 * Prices a trip and files it at once as a computed ticket, before any money moves; the caller
 * decides what becomes of its status. The two junctions must lie on the same road, since their
 * metres are counted from that road's start.
 */
function compute(
  state: State,
  account: Account,
  trip: Pick<Ticket, 'vehicle' | 'motorway' | 'start'>,
  [entry, exit]: Junction[],
): Ticket {
  // The direction doesn't matter: a trip back costs the same as the trip there.
  const metres = Math.abs(exit.at - entry.at);
  // The price is rounded to whole cents: a car going from Wrocław to Sośnica makes 162,090 * 10 /
  // 1000 = 1620.9, so 1621. The signature is six random bytes as twelve hex digits, in three
  // groups of four.
  const ticket: Ticket = {
    ...trip,
    id: nextId(state),
    status: 'computed',
    entry: entry.name,
    exit: exit.name,
    metres,
    price: Math.round((metres * PER_KILOMETRE[trip.vehicle.type]) / 1000),
    signature: randomBytes(6).toString('hex').toUpperCase().match(/.{4}/g)!.join('-'),
  };
  // Put in front, because the list is kept from the newest.
  driverOf(state, account).tickets.unshift(ticket);
  return ticket;
}

const routeOf = ({ motorway, entry, exit }: Ticket) => `${motorway} ${entry} - ${exit}`;

const show = (ticket: Ticket) => ({
  id: ticket.id,
  status: ticket.status,
  motorway: ticket.motorway,
  junction_start: ticket.entry,
  junction_end: ticket.exit,
  ticket_start_at: timeText(ticket.start),
  ticket_end_at: timeText(ticket.start + VALIDITY),
  price: ticket.price / 100,
  length_of_ride: ticket.metres / 1000,
  signature: ticket.signature,
  vehicle: ticket.vehicle,
});

const OUT_OF_TIME_TEXT = {
  pl: 'Na ten termin nie można kupić biletu.',
  en: "A ticket can't be bought for this date.",
};

export function tolls(operator: Operator) {
  const { state, clock, service } = operator;
  const { bearer } = service(SERVICES);

  type Asked = { account: Account; params: Record<string, string> };
  // Searches the caller's own vehicles only, so another user's id is refused as not found. An id
  // that is no number becomes NaN, which equals nothing, and ends the same way.
  const vehicleOf = ({ account, params }: Asked) =>
    found(driverOf(state, account).vehicles.find(({ id }) => id === Number(params.vehicle)));
  const ticketsOf = (asked: Asked) => {
    const { id } = vehicleOf(asked);
    return driverOf(state, asked.account).tickets.filter(({ vehicle }) => vehicle.id === id);
  };
  // The ticket must belong to the vehicle in the path as well as to the caller.
  const ticketOf = (asked: Asked) =>
    found(ticketsOf(asked).find(({ id }) => id === Number(asked.params.ticket)));

  service('laravel-wallet').user('/wallet/etoll/token', anything, ({ context }) => ({
    data: { token: grantBearer(state, SERVICES[0], loginOf(context).token) },
  }));

  bearer('GET /vehicles', anything, ({ account }) => ({ data: driverOf(state, account).vehicles }));

  const newVehicle = z.object({
    plate_number: z.string().refine(isPlate),
    country_of_registration: z.string().regex(/^[A-Z]{2}$/),
    type: z.literal([BIKE, CAR]),
  });
  bearer('/vehicles', newVehicle, ({ account, body }) => {
    const { vehicles } = driverOf(state, account);
    // Plates are compared through isSamePlate and only within this user's vehicles, so two users
    // may register the same one.
    if (vehicles.some(({ plate_number }) => isSamePlate(plate_number, body.plate_number)))
      throw new Refusal(PLATE_EXISTS);
    const vehicle = { id: nextId(state), ...body };
    vehicles.push(vehicle);
    return { data: vehicle };
  });

  bearer('GET /motorways', anything, () => ({
    data: MOTORWAYS.map(({ id, name, junctions }) => ({
      id,
      name,
      section: `${junctions[0].name} - ${junctions.at(-1)!.name}`,
    })),
  }));

  const junctionsOf = (motorway: string) => found(MOTORWAYS.find(({ name }) => name === motorway)).junctions;
  bearer('GET /motorway-junctions', anything, ({ query }) => ({
    data: junctionsOf(query.motorway).map(({ id, name }) => ({ id, junction_name: name })),
  }));

  bearer('GET /vehicles/:vehicle/tickets', anything, (request) => {
    // A paid ticket whose start still lies ahead counts as active too. Any other status in the
    // query asks for the rest, which is refunded tickets and those past their end; computed ones
    // are left out of both lists.
    const isActive = ({ status, start }: Ticket) => status === 'paid' && clock.now() < start + VALIDITY;
    const wanted = ticketsOf(request).filter(
      (ticket) => ticket.status !== 'computed' && isActive(ticket) === (request.query.status === 'active'),
    );
    return { data: numberedPage(request, wanted, show) };
  });

  const trip = z.object({
    ticket_start_at: z.string(),
    motorway: z.string(),
    start_junction_id: z.number(),
    end_junction_id: z.number(),
  });
  bearer('/vehicles/:vehicle/tickets/pre-paid', trip, (request) => {
    const { account, body, context } = request;
    const { motorway } = body;
    const start = readTimeText(body.ticket_start_at);
    if (start === undefined) throw wrongField('ticket_start_at');
    if (start + VALIDITY + LATEST < clock.now() || start > clock.now() + EARLIEST)
      throw new Refusal(OUT_OF_TIME, { message: OUT_OF_TIME_TEXT[language(context)] });
    // Both ids are looked up on the named motorway, so a junction of another road is refused as
    // not found.
    const ends = [body.start_junction_id, body.end_junction_id].map((wanted) =>
      found(junctionsOf(motorway).find(({ id }) => id === wanted)),
    );
    // Comparing the objects is enough, as both come from the same MOTORWAYS list.
    if (ends[0] === ends[1]) throw wrongField('end_junction_id');
    // The vehicle is looked up while the arguments are evaluated, so an unknown one is refused
    // before a ticket is stored.
    const { id, price, metres } = compute(
      state,
      account,
      { vehicle: vehicleOf(request), motorway, start },
      ends,
    );
    return { data: { id, price: price / 100, length_of_route: metres / 1000 } };
  });

  bearer('/vehicles/:vehicle/tickets/:ticket/pre-paid/pay', anything, (request) => {
    const ticket = ticketOf(request);
    // Stops a second payment, and also a payment for a ticket that has been refunded.
    if (ticket.status !== 'computed') throw new Refusal(PAID_ALREADY);
    pay(operator, request.account, {
      type: 'outgoingTransferEtoll',
      title: `Bilet autostradowy ${routeOf(ticket)}`,
      amount: ticket.price,
      receiver: MAKER,
    });
    // Set after the payment, so if pay throws, the ticket stays computed and can be tried again.
    ticket.status = 'paid';
    return { data: show(ticket) };
  });

  bearer('/vehicles/:vehicle/tickets/:ticket/refund', anything, (request) => {
    const ticket = ticketOf(request);
    // Possible only strictly before the start; at the very moment of the start it is refused. A
    // refunded ticket is no longer paid, so it can't be refunded twice.
    if (ticket.status !== 'paid' || ticket.start <= clock.now()) throw new Refusal(NO_REFUND);
    receive(operator, request.account, {
      type: 'incomingTransferEtoll',
      title: `Zwrot biletu ${routeOf(ticket)}`,
      amount: ticket.price,
      from: 'shops',
      sender: { name: MAKER, business: MAKER },
    });
    ticket.status = 'refunded';
    return { data: show(ticket) };
  });
}

/** Anna has been to Silesia, has given one ticket back and holds one for a trip in a month. */
export const tollsDemo: Demo = ({ state, clock }, { anna }) => {
  const car: Vehicle = {
    id: nextId(state),
    plate_number: 'GD 4821K',
    country_of_registration: 'PL',
    type: CAR,
  };
  const bike: Vehicle = {
    id: nextId(state),
    plate_number: 'GD 19M2',
    country_of_registration: 'PL',
    type: BIKE,
  };
  driverOf(state, anna).vehicles.push(car, bike);
  // Road and junctions are positions in MOTORWAYS, not ids: the last row is a trip on the A1 from
  // Rusocin to Grudziądz, 95,270 metres for 953 cents. Rows go from the oldest, because compute
  // puts each ticket in front of the earlier ones.
  const trips: [days: number, road: number, from: number, to: number, status: Ticket['status']][] = [
    [-41, 2, 0, 6, 'paid'],
    [-36, 2, 6, 0, 'paid'],
    [-12, 1, 0, 5, 'refunded'],
    [30, 0, 0, 4, 'paid'],
  ];
  for (const [days, road, from, to, status] of trips) {
    const { name, junctions } = MOTORWAYS[road];
    const trip = { vehicle: car, motorway: name, start: clock.now() + days * DAY };
    // The status is set directly, so these tickets cause no entries through pay or receive.
    compute(state, anna, trip, [junctions[from], junctions[to]]).status = status;
  }
};
