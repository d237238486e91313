/*
 * Sells public transport tickets: the app reads a carrier's tariff, reserves one kind of ticket,
 * and buys up to five of it against that reservation. Tickets, reservations and locks share one
 * part of the state, and both tickets and reservations hold only the ids of carrier and kind,
 * which offerOf resolves against CARRIERS whenever they are used. A carrier may limit how long a
 * reservation holds and lock out a user for a while. Tickets of a carrier that validates start
 * without a beginning and get one later, outside these handlers.
 */
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { DAY, MINUTE, timeText } from '../shared/clock';
import { qrModules } from '../shared/codes';
import { discountId } from '../shared/discounts';
import { anything, NOT_FOUND, type Operator, Refusal, wrongField } from '../shared/http';
import { type Cents, nextId } from '../shared/ledger';
import type { Books } from '../shared/operations';
import { page } from '../shared/paging';
import { PRICE_CHANGED, pay } from '../shared/payments';
import { qrPng } from '../shared/pictures';
import { type Account, part, type State } from '../shared/state';
import { CARRIERS, type Carrier, type Category, kindsIn, type TicketKind } from './carriers';
import { ticketService } from './ticketOperator';

const CARRIER_LOCKED = 1201;
const RESERVATION_OVER = 1202;

/** A ticket for one ride has no end, but nobody needs it at hand after this. */
const LONGEST_RIDE = 180 * MINUTE;

interface Ticket {
  id: number;
  owner: string;
  carrierId: number;
  kindId: number;
  /**
   * Copied from the kind when the ticket is issued, so a later change of the tariff leaves old
   * tickets as they were.
   */
  price: Cents;
  boughtAt: number;
  /** Absent until it is validated. */
  validFrom?: number;
  /** What the passenger has told, with its labels. */
  facts: { label: string; description: string }[];
  /** What its QR code says. */
  code: string;
}

interface Reservation {
  id: number;
  carrierId: number;
  kindId: number;
  /**
   * Absent when the carrier sets no hold; such a reservation doesn't run out.
   */
  until?: number;
}

interface Transport {
  tickets: Ticket[];
  /** By the user and their id. */
  reservations: Record<string, Reservation>;
  /** When they end, by the user and the carrier. */
  locks: Record<string, number>;
}

export const transportOf = (state: State) =>
  part<Transport>(state, 'transport', () => ({ tickets: [], reservations: {}, locks: {} }));

/**
 * Used for reservations with their own id and for locks with the carrier's id. The two are kept in
 * separate records, so equal numbers don't clash.
 */
const keyOf = (account: Account, id: number) => `${account.uuid}:${id}`;

function carrierOf(id: number): Carrier {
  const carrier = CARRIERS.find((one) => one.id === id);
  if (!carrier) throw new Refusal(NOT_FOUND);
  return carrier;
}

/**
 * Takes anything that holds both ids, a ticket as well as a reservation. Since showing a ticket
 * goes through here, a kind that has been sold must stay in CARRIERS, or its owner's lists are
 * refused as not found.
 */
export function offerOf({ carrierId, kindId }: { carrierId: number; kindId: number }) {
  const carrier = carrierOf(carrierId);
  const kind = kindsIn(carrier.categories).find(({ id }) => id === kindId);
  if (!kind) throw new Refusal(NOT_FOUND);
  return { carrier, kind };
}

const LINE = 'Numer linii';

const showKind = ({ id, description, price, line = false, params = [] }: TicketKind) => ({
  id,
  description,
  price,
  line,
  lineInputHeader: line ? LINE : null,
  ticketFormParams: params,
});

/**
 * Calls itself for nested categories. The return type is written out because TypeScript can't
 * infer it for a function that refers to itself.
 */
const showCategory = ({ name, tickets, categories }: Category): object => ({
  name,
  tickets: tickets?.map(showKind),
  categories: categories?.map(showCategory),
});

/**
 * Null has two meanings: the ticket isn't validated yet, or its kind has no fixed duration.
 * Callers that must tell them apart look at validFrom.
 */
function endOf(ticket: Ticket): number | null {
  const { minutes } = offerOf(ticket).kind;
  return ticket.validFrom !== undefined && minutes ? ticket.validFrom + minutes * MINUTE : null;
}

function showRow(ticket: Ticket) {
  const { carrier, kind } = offerOf(ticket);
  return {
    id: ticket.id,
    ticket_id: ticket.id,
    ticket_list_id: kind.id,
    provider_id: carrier.id,
    name: carrier.name,
    description: kind.description,
    price: ticket.price,
    timestamp: ticket.boughtAt,
    valid_to_timestamp: endOf(ticket),
    not_validated: ticket.validFrom === undefined ? 1 : 0,
  };
}

function qrSvg(value: string): Buffer {
  const rows = qrModules(value, 4);
  // Joins neighbouring dark modules of a row into one rectangle, which keeps the path short: the
  // row 0111 at height 2 gives M1 2h3v1h-3z. The scale then stretches the modules to the 375 units
  // of the picture.
  const runs = rows.flatMap((row, y) =>
    [...row.matchAll(/1+/g)].map(({ index, 0: { length } }) => `M${index} ${y}h${length}v1h-${length}z`),
  );
  return Buffer.from(
    `<svg width="375" height="375"><path shape-rendering="crispEdges" transform="scale(${375 / rows.length})" d="${runs.join('')}"/></svg>`,
  );
}

function showTicket(ticket: Ticket) {
  const isSvg = offerOf(ticket).carrier.code === 'svg';
  return {
    ...showRow(ticket),
    created_at: timeText(ticket.boughtAt),
    valid_from_timestamp: ticket.validFrom ?? null,
    facts: ticket.facts,
    is_qr_svg: isSvg,
    qr_code: (isSvg ? qrSvg(ticket.code) : qrPng(ticket.code)).toString('base64'),
  };
}

function issue(
  state: State,
  owner: Account,
  bought: Omit<Ticket, 'id' | 'owner' | 'price' | 'code'>,
): Ticket {
  const { carrier, kind } = offerOf(bought);
  const id = nextId(state);
  // For a carrier without validation the ticket is valid from its purchase; otherwise the spread
  // adds nothing and validFrom stays absent. The bought fields come last and win over those above,
  // so they mustn't carry an id of their own.
  const ticket = {
    id,
    owner: owner.uuid,
    price: kind.price,
    code: `BILET:${id}:${randomUUID()}`,
    ...(!carrier.validates && { validFrom: bought.boughtAt }),
    ...bought,
  };
  transportOf(state).tickets.push(ticket);
  return ticket;
}

/**
 * Rounds up, so a lock with a millisecond left still gives 1 and counts as locked. No lock, or one
 * that is over, gives 0, which callers use as false.
 */
const lockSeconds = ({ state, clock }: Books, account: Account, carrierId: number) =>
  Math.max(0, Math.ceil(((transportOf(state).locks[keyOf(account, carrierId)] ?? 0) - clock.now()) / 1000));

const PATH = '/wallet/public-transport';
const provider = z.object({ providerId: z.number() });

/**
 * Texts are trimmed before they are checked further, so a line of spaces arrives as an empty one.
 */
const order = z.object({
  reservationId: z.number(),
  quantity: z.number().int().min(1).max(5),
  /** Of one ticket, as the buyer has seen it. */
  price: z.number().int(),
  line: z.string().trim().max(6).optional(),
  params: z.record(z.string(), z.string().trim()).default({}),
  discount_code_id: discountId,
});

/**
 * Collects what the kind asks for and refuses a purchase that lacks some of it or exceeds a
 * length. Fields that the kind doesn't ask for are dropped, a line included.
 */
function factsOf(kind: TicketKind, { line, params }: z.output<typeof order>): Ticket['facts'] {
  if (kind.line && !line) throw wrongField('line');
  const told = (kind.params ?? []).map(({ name, label, maxLength }) => {
    if (!params[name] || params[name].length > maxLength) throw wrongField(`params.${name}`);
    return { label, description: params[name] };
  });
  return kind.line && line ? [{ label: LINE, description: line }, ...told] : told;
}

export function transport(operator: Operator) {
  const { state, clock } = operator;
  const { user } = ticketService(operator);
  // The filter makes a new array, so reversing it leaves the stored order alone. Tickets are
  // stored as they are issued, so this gives the newest first.
  const ticketsOf = ({ uuid }: Account) =>
    transportOf(state)
      .tickets.filter(({ owner }) => owner === uuid)
      .reverse();

  user(`${PATH}/fetch-providers`, anything, () => ({
    return: { providers: CARRIERS.map(({ id, name, city }) => ({ id, name, city })) },
  }));

  user(`${PATH}/fetch-transport-tariff`, provider, ({ body }) => {
    const { validates, categories } = carrierOf(body.providerId);
    return {
      return: {
        // One property comes without a list around it.
        additionalProperties: { entry: validates ? { key: 'REQUIRE_QR_VALIDATE' } : [] },
        transportCategories: categories.map(showCategory),
      },
    };
  });

  user(`${PATH}/providers-locks/check`, provider, ({ account, body }) => ({
    return: { secondsLeft: lockSeconds(operator, account, body.providerId) },
  }));

  user(
    `${PATH}/providers-locks/register-exceeded-input-time`,
    provider.extend({ lockType: z.literal('qrscan') }),
    ({ account, body }) => {
      const { id, hold } = carrierOf(body.providerId);
      // Registering again replaces the end, so the lock is counted anew from now. A carrier
      // without a hold locks for one minute.
      transportOf(state).locks[keyOf(account, id)] = clock.now() + (hold?.lockMinutes ?? 1) * MINUTE;
      return { return: { positive: true } };
    },
  );

  user(`${PATH}/reserve-ticket`, provider.extend({ ticketId: z.number() }), ({ account, body }) => {
    const wanted = { carrierId: body.providerId, kindId: body.ticketId };
    const { carrier, kind } = offerOf(wanted);
    if (lockSeconds(operator, account, carrier.id)) throw new Refusal(CARRIER_LOCKED);
    const { hold } = carrier;
    const id = nextId(state);
    // Undefined for a carrier without a hold, which the purchase reads as no limit.
    const until = hold && clock.now() + hold.seconds * 1000;
    transportOf(state).reservations[keyOf(account, id)] = { id, ...wanted, until };
    return {
      return: {
        reservation: { id, ticket: showKind(kind), seconds: hold?.seconds, lockTime: hold?.lockMinutes },
      },
    };
  });

  user(`${PATH}/buy-ticket`, order, ({ account, body }) => {
    const reservation = transportOf(state).reservations[keyOf(account, body.reservationId)];
    if (!reservation) throw new Refusal(NOT_FOUND);
    // The id is taken out on purpose: the rest is passed to issue, where it would overwrite the
    // new ticket's id.
    const { id, until = Number.POSITIVE_INFINITY, ...wanted } = reservation;
    const { carrier, kind } = offerOf(wanted);
    if (lockSeconds(operator, account, carrier.id)) throw new Refusal(CARRIER_LOCKED);
    if (clock.now() > until) throw new Refusal(RESERVATION_OVER);
    // The buyer has to name the present price of one ticket, so nobody is charged an amount other
    // than the one they have seen.
    if (body.price !== kind.price) throw new Refusal(PRICE_CHANGED);
    const facts = factsOf(kind, body);
    // Comes after all the checks and before any ticket is issued, so a refused payment leaves no
    // tickets. The order is named after the reservation, so a repeated purchase comes with the
    // same name.
    pay(operator, account, {
      type: 'outgoingTransferMobilet',
      title: `Bilet ${kind.description}${body.quantity > 1 ? ` × ${body.quantity}` : ''}`,
      amount: kind.price * body.quantity,
      receiver: carrier.name,
      discount: body.discount_code_id,
      discountType: 'public_transport',
      order: `transport:${id}`,
    });
    // Each piece is a ticket of its own, with its own id and code, while the payment covers them
    // together.
    const ticketIds = Array.from(
      { length: body.quantity },
      () => issue(state, account, { ...wanted, facts, boughtAt: clock.now() }).id,
    );
    return { return: { ticketIds } };
  });

  user(`${PATH}/tickets-history`, anything, (request) => ({
    data: page(request, ticketsOf(request.account), showRow),
  }));

  user(`${PATH}/fetch-ticket`, z.object({ ticketId: z.number() }), ({ account, body }) => {
    const ticket = ticketsOf(account).find(({ id }) => id === body.ticketId);
    if (!ticket) throw new Refusal(NOT_FOUND);
    return { return: { ticket: showTicket(ticket) } };
  });

  user(`${PATH}/fetch-active-tickets`, anything, ({ account }) => {
    // Tickets waiting for validation stay at hand without limit, timed ones until their end, and a
    // validated ticket without a duration for LONGEST_RIDE: from 12:00 it stays until 15:00.
    const isOfUse = (ticket: Ticket) =>
      ticket.validFrom === undefined || clock.now() < (endOf(ticket) ?? ticket.validFrom + LONGEST_RIDE);
    return { return: { tickets: ticketsOf(account).filter(isOfUse).map(showTicket) } };
  });
}

/** Anna has more rides behind her than fit on a page, a monthly ticket, and one that waits to be validated. */
export const transportDemo: Demo = ({ state, clock }, { anna }) => {
  const bought = (carrierId: number, kindId: number, daysAgo: number, facts: Ticket['facts'] = []) =>
    issue(state, anna, { carrierId, kindId, facts, boughtAt: clock.now() - daysAgo * DAY });
  // Runs from the oldest, as the lists rely on the order of issue. It makes 23 tickets: day 26
  // gives kind 101, day 25 kind 102, and every fourth day, such as day 24, kind 302.
  for (let daysAgo = 26; daysAgo > 3; daysAgo--) {
    if (daysAgo % 4) bought(1, 101 + (daysAgo % 2), daysAgo);
    else bought(3, 302, daysAgo);
  }
  bought(2, 201, 3);
  // issue doesn't check facts, so they are given here with their label.
  bought(1, 112, 2, [{ label: 'Numer dokumentu tożsamości', description: 'ABA300000' }]);
};
