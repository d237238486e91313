/*
 * Gives the two demo accounts their insurance policies. Contracts are put together here and handed
 * straight to the same issue function that a sale ends with, so no quote or consent is involved.
 * The insurance payments must already stand in the state's operations when this runs, because the
 * trips are derived from them.
 */
import { peselBirthDay } from '../profile/documentNumbers';
import type { Demo } from '../shared/area';
import { DAY, dayText, readTimeText } from '../shared/clock';
import type { Account } from '../shared/state';
import type { PersonData, Persons } from './persons';
import { type Contract, issue } from './policies';
import { type Kind, PRODUCTS, premiumOf } from './products';

/**
 * The birth date is read from the PESEL, so the two cannot disagree.
 */
const person = (first_name: string, last_name: string, pesel: string): PersonData => ({
  first_name,
  last_name,
  pesel,
  birth_date: peselBirthDay(pesel),
  type: 'private',
});

function holderOf({
  firstName,
  lastName,
  email,
  mobilePhone,
  personalData,
}: Account): Persons['insurancePolicyHolder'] {
  const {
    pesel,
    identityCard,
    zipCode,
    city,
    address,
    houseNumber,
    apartmentNumber = '',
  } = personalData as Record<string, string>;
  return {
    data: {
      ...person(firstName, lastName, pesel),
      nationality: 'PL',
      document_no: identityCard,
      document_type: 'DO',
    },
    address: {
      country: 'PL',
      post_code: zipCode,
      city,
      street: address,
      house_no: houseNumber,
      flat_no: apartmentNumber,
    },
    email,
    telephone: `+${mobilePhone}`,
    agreements: [],
  };
}

/** The second product of its kind, from the day after it was bought. */
function contractOf(kind: Kind, boughtAt: number, days: number, persons: Persons): Contract {
  // Takes the calendar day that lies so many days after the purchase and sets the time on it. With
  // 6 days, cover starts at 00:00 on the day after buying and ends at 23:59 on the sixth day after
  // it.
  const momentOf = (day: number, time: string) =>
    new Date(readTimeText(`${dayText(boughtAt + day * DAY)} ${time}`)!).toISOString();
  const birthDates = persons.insuranceInsureds.map(({ data }) => data.birth_date);
  const wish = {
    kind,
    start: momentOf(1, '00:00'),
    end: momentOf(days, '23:59'),
    birthDates,
    addons: [],
    risks: [],
  };
  const product = PRODUCTS[kind][1];
  return { wish, product, persons, premium: premiumOf(product, wish) };
}

/** The trips that the histories tell of are over; Anna's life policy runs. */
export const policiesDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  const child = {
    first_name: 'Zuzanna',
    last_name: anna.lastName,
    birth_date: '2016-09-03',
    type: 'private',
  } as const;
  for (const owner of [anna, piotr]) {
    const holder = holderOf(owner);
    // Only Anna's trips insure the child too, with a birth date but no PESEL.
    const insuranceInsureds = [{ data: holder.data }, ...(owner === anna ? [{ data: child }] : [])];
    const persons = { insurancePolicyHolder: holder, insuranceInsureds };
    // The payment is passed along, so the policy takes its time and amount from there, and the
    // premium worked out for the contract is replaced.
    for (const payment of state.operations)
      if (payment.owner === owner.uuid && payment.type === 'outgoingTransferInsurance')
        issue({ state, clock }, owner, contractOf('travel', payment.at, 6, persons), payment);
  }

  const holder = holderOf(anna);
  const { data, address } = holder;
  const boughtAt = clock.now() - 40 * DAY;
  const life = contractOf('ppi', boughtAt, 365, {
    insurancePolicyHolder: holder,
    insuranceInsureds: [{ data, address }],
    insuranceSalarieds: [
      { data: person('Marek', anna.lastName, '88020345671'), address, percent: 60 },
      { data: person('Halina', 'Zawadzka', '62071823467'), address, percent: 40 },
    ],
  });
  // No payment goes with this one, so the time of issue comes from the clock. A clock that stands
  // 40 days back makes the policy begin in the past, with about 325 of its 365 days left.
  issue({ state, clock: { now: () => boughtAt } }, anna, life);
};
