import type { Cents } from '../shared/ledger';

/** What a passenger has to tell besides the line. */
export interface FormParam {
  name: string;
  label: string;
  maxLength: number;
}

export interface TicketKind {
  id: number;
  description: string;
  price: Cents;
  /** Absent: one ride, however long it takes. */
  minutes?: number;
  line?: boolean;
  params?: FormParam[];
}

export interface Category {
  name: string;
  tickets?: TicketKind[];
  categories?: Category[];
}

export interface Carrier {
  id: number;
  city: string;
  name: string;
  /** Its tickets count from their validation. */
  validates?: boolean;
  /** How long it holds a ticket for a buyer, and how long it refuses one who has let that go. */
  hold?: { seconds: number; lockMinutes: number };
  code: 'svg' | 'png';
  categories: Category[];
}

const DAY = 24 * 60;
const DOCUMENT = { name: 'document', label: 'Numer dokumentu tożsamości', maxLength: 20 };

/** The same tickets at the full fare ("N") and at half of it ("U"). */
function bothFares(firstId: number, kinds: Omit<TicketKind, 'id'>[]): Category[] {
  const fare = (letter: string, from: number, divisor: number) =>
    kinds.map((kind, index) => ({
      ...kind,
      id: from + index,
      description: `${kind.description} ${letter}`,
      price: kind.price / divisor,
    }));
  return [
    { name: 'Normalne', tickets: fare('N', firstId, 1) },
    { name: 'Ulgowe', tickets: fare('U', firstId + kinds.length, 2) },
  ];
}

/** Made-up carriers. No two kinds of ticket share an id: the app tells favourites apart by it alone. */
export const CARRIERS: Carrier[] = [
  {
    id: 1,
    city: 'Gdańsk',
    name: 'Linie Bursztynowe',
    code: 'svg',
    categories: [
      {
        name: 'Czasowe',
        categories: bothFares(101, [
          { description: '20-minutowy', price: 3_40, minutes: 20 },
          { description: '75-minutowy', price: 6_00, minutes: 75 },
        ]),
      },
      {
        name: 'Okresowe',
        categories: bothFares(111, [
          { description: '24-godzinny', price: 22_00, minutes: DAY },
          { description: '30-dniowy', price: 110_00, minutes: 30 * DAY, params: [DOCUMENT] },
        ]),
      },
    ],
  },
  {
    id: 2,
    city: 'Kraków',
    name: 'Smocze Tramwaje',
    validates: true,
    hold: { seconds: 120, lockMinutes: 2 },
    code: 'png',
    categories: bothFares(201, [
      { description: '30-minutowy', price: 4_00, minutes: 30 },
      { description: '90-minutowy', price: 8_00, minutes: 90 },
      { description: 'Jednoprzejazdowy', price: 5_00 },
    ]),
  },
  {
    id: 3,
    city: 'Poznań',
    name: 'Koziołek Bus',
    code: 'png',
    categories: [
      ...bothFares(301, [
        { description: 'Na jedną linię', price: 4_60, minutes: 60, line: true },
        { description: '45-minutowy', price: 6_00, minutes: 45 },
      ]),
      { name: 'Inne', tickets: [{ id: 311, description: 'Rower lub bagaż', price: 2_50, minutes: 90 }] },
    ],
  },
];

export const kindsIn = (categories: Category[]): TicketKind[] =>
  categories.flatMap(({ tickets = [], categories: inner = [] }) => [...tickets, ...kindsIn(inner)]);
