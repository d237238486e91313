import { randomInt } from 'node:crypto';
import type { Demo } from '../../shared/area';
import { DAY, HOUR, MINUTE } from '../../shared/clock';
import { type Cents, nextId } from '../../shared/ledger';
import { newNumber } from '../../shared/secrets';
import { type Account, part, type State } from '../../shared/state';

export const SIZES = {
  A: { name: 'SMALL', length: 640, width: 380, height: 80, price: 16_99 },
  B: { name: 'MEDIUM', length: 640, width: 380, height: 190, price: 18_99 },
  C: { name: 'LARGE', length: 640, width: 380, height: 410, price: 20_99 },
};

export const INSURANCES = {
  basic: { cost: 1_10, insured: 5_000 },
  extended: { cost: 3_30, insured: 10_000 },
  full: { cost: 6_60, insured: 20_000 },
};

const UNTIL_PICKUP = [
  'confirmed',
  'dispatched_by_sender',
  'taken_by_courier',
  'adopted_at_source_branch',
  'sent_from_source_branch',
  'out_for_delivery',
  'ready_to_pickup',
] as const;
const DELIVERED = [...UNTIL_PICKUP, 'delivered'] as const;
const RETURNED = [...UNTIL_PICKUP, 'pickup_time_expired', 'returned_to_sender'] as const;

export type Status = (typeof DELIVERED | typeof RETURNED)[number];

/** Quick enough to be watched. */
const STEP = 3 * MINUTE;

interface Contact {
  first_name?: string;
  last_name?: string;
  email: string;
  phone: string;
}

export interface Parcel {
  id: number;
  owner: string;
  number: string;
  size: keyof typeof SIZES;
  insurance: keyof typeof INSURANCES | null;
  /** The names of the two lockers. */
  from: string;
  to: string;
  sender: Contact;
  receiver: Contact;
  paid: Cents;
  /** Its whole way from the start; what is dated later than now is still to come. */
  way: { status: Status; at: number }[];
}

/** Everybody's, from the newest. */
export const parcelsOf = (state: State) => part<Parcel[]>(state, 'parcels', () => []);

/** What has happened to it, from the latest. */
export const eventsOf = ({ way }: Parcel, now: number) =>
  way.filter(({ at }, place) => place === 0 || at <= now).reverse();

export const hasArrived = ({ way }: Parcel, now: number) => way.at(-1)!.at <= now;

export function addParcel(
  state: State,
  facts: Omit<Parcel, 'id' | 'number' | 'way'>,
  { start, step = STEP, way = DELIVERED }: { start: number; step?: number; way?: readonly Status[] },
): Parcel {
  const parcel = {
    ...facts,
    id: newNumber(),
    number: `62${randomInt(1e13, 1e14)}${String(nextId(state)).padStart(8, '0')}`,
    way: way.map((status, place) => ({ status, at: start + place * step })),
  };
  parcelsOf(state).unshift(parcel);
  return parcel;
}

/** Lets the next thing on its way happen now, and all after it that much sooner. */
export function moveOn({ way }: Parcel, now: number): void {
  const coming = way.filter(({ at }) => at > now);
  const wait = coming.length && coming[0].at - now;
  for (const event of coming) event.at -= wait;
}

const contactOf = ({ firstName, lastName, email, mobilePhone }: Account): Contact => ({
  first_name: firstName,
  last_name: lastName,
  email,
  phone: mobilePhone.slice(2),
});

/** Of Anna's parcels one has arrived, one came back, one is on the road and one waits for its label. They take days. */
export const parcelsDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  const jan = {
    first_name: 'Jan',
    last_name: 'Kowalczyk',
    email: 'jan.kowalczyk@example.com',
    phone: '600200300',
  };
  const sent: [daysAgo: number, size: Parcel['size'], to: string, Contact, readonly Status[]][] = [
    [48, 'C', 'POZ02M', contactOf(piotr), RETURNED],
    [20, 'A', 'KRA01M', jan, DELIVERED],
    [4, 'B', 'WAW03M', contactOf(piotr), DELIVERED],
    [0.1, 'A', 'KRA01M', jan, DELIVERED],
  ];
  for (const [daysAgo, size, to, receiver, way] of sent) {
    const facts = { owner: anna.uuid, sender: contactOf(anna), from: 'GDA02M', insurance: null };
    addParcel(
      state,
      { ...facts, size, to, receiver, paid: SIZES[size].price },
      { start: clock.now() - daysAgo * DAY, step: 22 * HOUR + 17 * MINUTE, way },
    );
  }
};
