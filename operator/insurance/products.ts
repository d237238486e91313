/*
 * Holds the catalogue of travel and life insurance and works out what a wish costs. A product
 * carries its rate and sums insured, and `coverOf` pairs those sums with the cover names of its
 * kind. `objectionTo` and `premiumOf` read the same `Wish`, counting days and age from the date
 * that leads each moment. Neither calls the other, so a premium comes out even for a wish that
 * would be refused, and the caller has to ask both.
 */
import { DAY } from '../shared/clock';
import type { Cents } from '../shared/ledger';

export type Kind = 'travel' | 'ppi';

export interface Product {
  id: string;
  name: string;
  /** Of travel, for a person and a day; of life, for a month. */
  rate: Cents;
  /** The sums insured, in the order of the kind's `COVER`. */
  sums: number[];
}

/**
 * `at` has to stay one digit: it completes an id of 24 characters, the length of the ids written
 * out for `ppi`.
 */
const travel = (at: number, name: string, rate: Cents, sums: number[]): Product => ({
  id: `5f1a07c48e519c20b14a770${at}`,
  name: `TRAVEL WORLD ${name}`,
  rate,
  sums,
});

export const PRODUCTS: Record<Kind, Product[]> = {
  travel: [
    travel(1, 'STANDARD MINI', 2_50, [10_000, 2_000, 10_000, 200]),
    travel(2, 'STANDARD MAX', 4_20, [30_000, 5_000, 30_000, 400]),
    travel(3, 'STANDARD PLUS', 5_10, [50_000, 7_000, 40_000, 500]),
    travel(4, 'VIP', 7_40, [100_000, 10_000, 60_000, 800]),
    travel(5, 'THE BEST', 11_90, [300_000, 20_000, 100_000, 1_200]),
  ],
  ppi: [
    {
      id: '6091191c8e519c4036462660',
      name: 'Multiochrona Start',
      rate: 9_00,
      sums: [30_000, 60_000, 1_500, 20_000],
    },
    {
      id: '6091191c8e519c4036462661',
      name: 'Multiochrona Plus',
      rate: 17_00,
      sums: [70_000, 140_000, 3_000, 50_000],
    },
    {
      id: '6091191c8e519c4036462662',
      name: 'Multiochrona Premium',
      rate: 29_00,
      sums: [150_000, 300_000, 6_000, 100_000],
    },
  ],
};

const COVER: Record<Kind, { currency: string; names: string[] }> = {
  travel: {
    currency: 'EUR',
    names: [
      'Koszty leczenia i assistance',
      'Następstwa nieszczęśliwych wypadków',
      'Odpowiedzialność cywilna',
      'Bagaż podróżny',
    ],
  },
  ppi: {
    currency: 'PLN',
    names: [
      'Śmierć w wyniku nieszczęśliwego wypadku',
      'Śmierć w wyniku wypadku komunikacyjnego',
      'Pobyt w szpitalu',
      'Całkowita niezdolność do pracy',
    ],
  },
};

/**
 * Names and sums meet by position: for STANDARD MAX the fourth name, luggage, gets 400 EUR. A
 * product with fewer sums than names would show covers without a value.
 */
export const coverOf = (kind: Kind, { sums }: Product) =>
  COVER[kind].names.map((name, at) => ({ name, value: sums[at], currency: COVER[kind].currency }));

/** What was asked for. The two moments stay as they were sent, with their offsets. */
export interface Wish {
  kind: Kind;
  start: string;
  end: string;
  /**
   * One for each insured person. Travel multiplies by their number, while age is taken from the
   * first alone, so the list can't be empty.
   */
  birthDates: string[];
  /**
   * `value` is "T" for an add-on that counts by per cent, and a number in digits for `WALIZKA`.
   */
  addons: { code: string; value: string }[];
  /**
   * Keys of `RISKS`; a code named twice is charged twice.
   */
  risks: string[];
}

/** Add-ons that are answered with "T" change the price by so many per cent. */
export const ADDONS: Record<string, { name: string; percent: number }> = {
  PRACA: { name: 'Niebezpieczna praca fizyczna', percent: 80 },
  SPWYS: { name: 'Sporty wysokiego ryzyka', percent: 50 },
  SPWYC: { name: 'Sporty wyczynowe', percent: 100 },
  SPEKS: { name: 'Sporty ekstremalne', percent: 150 },
  WIEK: { name: 'Zniżka dla młodych', percent: -10 },
  GRUPA: { name: 'Zniżka grupowa', percent: -15 },
};

interface Trip {
  days: number;
  persons: number;
  suitcases: number;
}

export const RISKS: Record<string, { name: string; price: (trip: Trip) => Cents }> = {
  CAR: { name: 'Car Assistance', price: ({ days }) => days * 3_00 },
  L_WD: { name: 'Leczenie po powrocie: wizyty i diagnostyka', price: ({ persons }) => persons * 4_00 },
  L_PS: { name: 'Leczenie po powrocie: pobyt w szpitalu', price: ({ persons }) => persons * 3_00 },
  WALIZKA: { name: 'Bezpieczna walizka', price: ({ suitcases }) => suitcases * 6_00 },
};

/** Days of the calendar, the first and the last among them: a night when the clocks change makes no difference. */
const daysOf = ({ start, end }: Wish) =>
  (Date.parse(end.slice(0, 10)) - Date.parse(start.slice(0, 10))) / DAY + 1;

/** On the first day of cover. */
function ageOf(birthDate: string, { start }: Wish): number {
  const years = Number(start.slice(0, 4)) - Number(birthDate.slice(0, 4));
  // Month and day compare as text, which works because both have two digits. Born 1990-03-10 and
  // covered from 2026-03-09: 36 by the years, but "03-09" < "03-10", so 35. The birth date must be
  // a bare date, or the birthday itself would count as too early.
  return start.slice(5, 10) < birthDate.slice(5) ? years - 1 : years;
}

function travelPremium({ rate }: Product, wish: Wish): Cents {
  const { addons, risks, birthDates } = wish;
  const suitcases = Number(addons.find(({ code }) => code === 'WALIZKA')?.value ?? 0);
  const trip = { days: daysOf(wish), persons: birthDates.length, suitcases };
  const percent = addons.reduce(
    (sum, { code, value }) => sum + (value === 'T' ? (ADDONS[code]?.percent ?? 0) : 0),
    100,
  );
  // Percentages are added up before they multiply. With SPWYS and GRUPA it is 100 + 50 - 15 = 135,
  // so STANDARD MINI for 7 days and 2 persons costs 250 * 7 * 2 * 135 / 100 = 4725.
  const base = Math.round((rate * trip.days * trip.persons * percent) / 100);
  // Risks come on top of the rounded base, so add-ons neither raise nor lower them. A code that
  // `RISKS` lacks throws here, whereas an unknown add-on counts as 0 per cent.
  return risks.reduce((sum, code) => sum + RISKS[code].price(trip), base);
}

/** Every year above 35 adds two per cent. */
function lifePremium({ rate }: Product, wish: Wish): Cents {
  // A few days still pay for one month; 365 days give 12.006, so 12.
  const months = Math.max(1, Math.round(daysOf(wish) / 30.4));
  // Multiochrona Plus for 12 months at the age of 40 costs 1700 * 12 * 110 / 100 = 22440. Nothing
  // rounds here: the result is in whole cents because the `ppi` rates are multiples of 100.
  return (rate * months * (100 + 2 * Math.max(0, ageOf(wish.birthDates[0], wish) - 35))) / 100;
}

export const premiumOf = (product: Product, wish: Wish): Cents =>
  (wish.kind === 'travel' ? travelPremium : lifePremium)(product, wish);

/** Why the insurer won't take it, if so. */
export function objectionTo(wish: Wish): string | undefined {
  // Both ends count, so 2026-03-01 to 2027-03-01 makes 366 days and passes.
  if (daysOf(wish) > 366) return 'Okres ubezpieczenia nie może być dłuższy niż rok.';
  const age = ageOf(wish.birthDates[0], wish);
  // 18 and 65 themselves pass.
  if (wish.kind === 'ppi' && (age < 18 || age > 65)) return 'Ubezpieczony musi mieć od 18 do 65 lat.';
  return undefined;
}

const consent = (code: string, template_required: boolean, description: string) => ({
  code,
  description,
  template_required,
});

const OFFERS = consent('MARKETING', false, 'Chcę otrzymywać oferty ubezpieczyciela pocztą elektroniczną.');
const DATA_CARD = consent(
  'RODO',
  true,
  'Znam treść Karty Informacyjnej RODO i przekażę ją osobom wskazanym w polisie.',
);

/**
 * Both lists hold the same `OFFERS` and `DATA_CARD` objects, so changing one in place would change
 * it for both kinds.
 */
export const CONSENTS: Record<Kind, ReturnType<typeof consent>[]> = {
  travel: [
    OFFERS,
    consent(
      'OWU',
      true,
      'Znam Ogólne Warunki Ubezpieczenia Travel World i wyłączenia opisane w Dokumencie zawierającym informacje o produkcie.',
    ),
    DATA_CARD,
  ],
  ppi: [
    consent(
      'OWU',
      true,
      'Akceptuję treść Ogólnych Warunków Ubezpieczenia Multiochrona Harvix (OWU) i znam wyłączenia opisane w Dokumencie zawierającym informacje o produkcie.',
    ),
    DATA_CARD,
    OFFERS,
  ],
};
