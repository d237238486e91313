/*
 * Answers the app's parcel requests: the price list, a new order, the lists of current and
 * completed parcels, tracking and the printable label. An order is validated first, then paid, and
 * only then stored, so a refusal at either earlier step leaves no parcel behind. Afterwards the
 * status is never written anywhere; it is derived from the parcel's way and the clock on every
 * request.
 */
import { z } from 'zod';
import { timeText } from '../../shared/clock';
import { discountId } from '../../shared/discounts';
import { anything, NOT_FOUND, type Operator, origin, Refusal, wrongField } from '../../shared/http';
import type { Cents } from '../../shared/ledger';
import { MAKER } from '../../shared/maker';
import { page } from '../../shared/paging';
import { pay } from '../../shared/payments';
import { makePdf, pdfResponse } from '../../shared/pdf';
import { lockerNamed } from './lockers';
import { addParcel, eventsOf, hasArrived, INSURANCES, type Parcel, parcelsOf, SIZES } from './parcel';

/**
 * Turns whole cents into a decimal text, so 1699 becomes "16.99".
 */
const decimal = (amount: Cents) => (amount / 100).toFixed(2);

/** "2026-03-09T14:05:00.000000+01:00": apps show it as it is written, so it is in Poland's time. */
function carrierTime(at: number): string {
  const shown = timeText(at).replace(' ', 'T');
  // Reading Poland's local time as if it were UTC and taking away the real instant leaves the
  // offset: 14:03 less 12:03 gives 2 hours in summer. Rounding absorbs the part of a second that
  // the text has dropped.
  const hours = Math.round((Date.parse(`${shown}Z`) - at) / 3_600_000);
  // The fixed zero before the hours fits Poland's offsets of one and two.
  return `${shown}.000000+0${hours}:00`;
}

/**
 * Object.keys is typed as plain strings; the cast keeps the table's own keys, so a parsed value
 * can index SIZES or INSURANCES directly.
 */
const keyOf = <Table extends object>(table: Table) => z.enum(Object.keys(table) as (keyof Table & string)[]);
const text = z.string().trim().min(1).max(100);
const locker = z.string().refine((name) => lockerNamed(name) !== undefined);
/**
 * A phone is exactly nine digits, without a prefix, spaces or hyphens.
 */
const contact = { email: z.string().regex(/^[^\s@]+@[^\s@]+$/), phone: z.string().regex(/^\d{9}$/) };

/**
 * Insurance must be present, and null is how the app says that there is none; the word "none"
 * fails.
 */
const order = z.object({
  pack: z.object({ template: keyOf(SIZES), start_point: locker, target_point: locker }),
  sender: z.object({
    ...contact,
    first_name: text,
    last_name: text,
    street: text,
    building_number: text,
    city: text,
    post_code: z.string().regex(/^\d\d-\d{3}$/),
  }),
  receiver: z.object(contact),
  insurance: keyOf(INSURANCES).nullable(),
  discount_code_id: discountId,
});

function label({ number, size, insurance, from, to, sender, receiver }: Parcel) {
  // The assertion holds because an order's target has passed the locker check, so removing a
  // locker from the table would break the labels of parcels already sent there.
  const { line1, line2 } = lockerNamed(to)!.address;
  return makePdf({
    title: `Etykieta, rozmiar ${size}`,
    paper: 'A6',
    blocks: [
      { text: to, look: 'big' },
      { text: `${line1}, ${line2}` },
      { barcode: number },
      {
        facts: [
          ['Odbiorca', receiver.phone],
          ['Nadawca', `${sender.first_name} ${sender.last_name}`],
          ['Nadanie', from],
          ['Ochrona', insurance && `do ${INSURANCES[insurance].insured} PLN`],
        ],
      },
    ],
  });
}

export function shipments(operator: Operator) {
  const { state, clock } = operator;
  const { user, open } = operator.service('inpost');

  function parcelOf(uuid: string, wanted: string): Parcel {
    // The id arrives as text from the path, hence the conversion. Somebody else's parcel gets the
    // same refusal as one that doesn't exist.
    const parcel = parcelsOf(state).find(({ id, owner }) => owner === uuid && String(id) === wanted);
    if (!parcel) throw new Refusal(NOT_FOUND);
    return parcel;
  }

  function show(parcel: Parcel) {
    // The price in cents is taken out of the template; what was really paid appears under payment
    // instead.
    const { price: _, ...template } = SIZES[parcel.size];
    return {
      id: parcel.id,
      created_at: timeText(parcel.way[0].at),
      sender: parcel.sender,
      receiver: { first_name: null, last_name: null, ...parcel.receiver },
      template,
      payment: { amount: decimal(parcel.paid), currency: 'PLN' },
      external_status: eventsOf(parcel, clock.now())[0].status,
      start_point: parcel.from,
      target_point: parcel.to,
      tracking_number: parcel.number,
    };
  }

  // In each template the decimal price has to follow the spread, or the cents from SIZES would
  // replace it. The insured sum is in whole zlotys and goes out as it is.
  user('/wallet/shipments/templates/list', anything, () => ({
    data: {
      templates: Object.entries(SIZES).map(([template, size]) => ({
        ...size,
        template,
        weight: 25,
        weight_unit: 'kg',
        price: decimal(size.price),
      })),
      insurance_templates: Object.entries(INSURANCES).map(([name, { cost, insured }]) => ({
        name,
        cost: decimal(cost),
        service_value: insured,
      })),
    },
  }));

  user('/wallet/shipments/create', order, ({ account, body }) => {
    const { pack, sender, receiver, insurance } = body;
    const { template: size, start_point: from, target_point: to } = pack;
    // The schema checks each locker alone, so the rule that the two differ is kept here, before
    // any money moves.
    if (from === to) throw wrongField('pack.target_point');
    // The amount that comes back is what was charged after the discount. For size B with basic
    // insurance 2009 goes in, and a discount of 500 leaves 1509 to be kept as paid.
    const { amount: paid } = pay(operator, account, {
      type: 'outgoingTransferInpost',
      title: `Paczka, rozmiar ${size}`,
      amount: SIZES[size].price + (insurance ? INSURANCES[insurance].cost : 0),
      receiver: MAKER,
      discount: body.discount_code_id,
      discountType: 'inpost',
      details: { inpostReceiver: receiver },
    });
    const facts = { owner: account.uuid, size, insurance, from, to, sender, receiver, paid };
    return { status: 'ok', data: show(addParcel(state, facts, { start: clock.now() })) };
  });

  for (const list of ['current', 'completed'])
    user(`/wallet/shipments/${list}`, anything, (request) => {
      // The comparison serves both lists: "completed" wants parcels that have arrived, "current"
      // those that have not, so a parcel is in exactly one of them. Returned parcels count as
      // completed.
      const isListed = (parcel: Parcel) =>
        parcel.owner === request.account.uuid && hasArrived(parcel, clock.now()) === (list === 'completed');
      return { data: page(request, parcelsOf(state).filter(isListed), show) };
    });

  user('/wallet/shipments/track/:id', anything, ({ account, params, context }) => {
    const parcel = parcelOf(account.uuid, params.id);
    return {
      data: {
        tracking_details: eventsOf(parcel, clock.now()).map(({ status, at }) => ({
          status,
          datetime: carrierTime(at),
        })),
        tracking_link: `${origin(context)}/operator/parcels/${parcel.number}`,
      },
    };
  });

  // The system's browser opens it, which can't sign: only the owner knows the parcel's id.
  open('GET /wallet/shipments/downloadlabel/:uuid/:id', anything, async ({ params }) => {
    // The label route has no signed account, so the uuid from the path takes its place in the same
    // owner check.
    const parcel = parcelOf(params.uuid, params.id);
    return pdfResponse(await label(parcel), `etykieta-${parcel.number}.pdf`);
  });
}
