/*
 * Makes up the games shop's products once, when the module is loaded, and answers what they cost
 * and which groups they belong to. Products are constant; the only thing the state adds is a price
 * changed by the operator, kept by product id. `priceOf` puts that over the first price, so
 * current prices have to be read through it. Groups are tests on a product and its current price
 * rather than stored lists, so a changed price can move a product into a group or out of it.
 */
import { DAY } from '../../shared/clock';
import { dice } from '../../shared/dice';
import { Refusal } from '../../shared/http';
import type { Cents } from '../../shared/ledger';
import type { Motif } from '../../shared/pictures';
import { part, type State } from '../../shared/state';
import { GAMES, OTHERS } from './titles';

export interface Product {
  /**
   * Given before the products are sorted, so it says nothing of the place in `PRODUCTS`.
   */
  id: number;
  name: string;
  motif: Motif;
  genres: string[];
  tags: string[];
  /**
   * Empty for what isn't a game, which is how the forms tell the two apart.
   */
  platform: string;
  regionId: keyof typeof REGIONS;
  /** Until the operator changes it: see `priceOf`. */
  firstPrice: Cents;
  /** What it cost before a sale. */
  biggestPrice?: Cents;
  /** Days since its release; below zero for what can only be pre-ordered. */
  age: number;
  /** Copies sold, by which lists are ordered. */
  sold: number;
}

export const REGIONS = { 1: 'Europe', 2: 'United States', 3: 'Region free', 8: 'United Kingdom', 12: 'Asia' };

/**
 * Steam stands four times among the eleven entries to be picked more often than the others.
 */
const PLATFORMS = `Steam,Steam,Steam,Steam,GOG COM,Epic Games,PlayStation 5,PlayStation 4,XBOX Series X|S,XBOX ONE,Nintendo`;

/** What follows a game's name, and what that edition costs, in whole zlotys. */
const EDITIONS = [
  { suffix: '', tag: 'base', price: [24, 119] },
  { suffix: ' 2', tag: 'base', price: [79, 219] },
  { suffix: ': Nowy Rozdział', tag: 'dlc', price: [9, 39] },
  { suffix: ': Złota Edycja', tag: 'base', price: [99, 259] },
] as const;

function makeProducts(): Product[] {
  // The dice start from a fixed number, and each draw depends on those before it. A draw added,
  // removed or moved changes the prices, platforms and sales of the products after it.
  const { between, chance, pick } = dice(2026);
  const games = EDITIONS.flatMap(({ suffix, tag, price: [from, to] }) =>
    GAMES.map(([name, motif, ...genres]): Omit<Product, 'id'> => {
      // Whole zlotys become hundredths and get a usual ending: 24 and 49 make 2449, which is
      // 24.49.
      const firstPrice = between(from, to) * 100 + pick([49, 90, 99]);
      return {
        name: name + suffix,
        motif,
        genres,
        tags: genres.includes('Indie') ? [tag, 'indie valley'] : [tag],
        platform: pick(PLATFORMS.split(',')),
        regionId: suffix ? pick([3, 3, 3, 1, 1, 2, 8, 12] as const) : 3,
        firstPrice,
        biggestPrice: chance(0.4) ? firstPrice + between(1, 6) * 10_00 : undefined,
        age: suffix === ' 2' ? between(-60, 200) : between(200, 1500),
        sold: between(1, suffix ? 6000 : 10_000),
      };
    }),
  );
  // These have a fixed price from their table and no earlier, higher one. With at most 5000 sold
  // they stay below the best sellers' bound of 5500.
  const others = OTHERS.map(([name, motif, tag, genre, firstPrice]): Omit<Product, 'id'> => {
    const sold = between(1, 5000);
    return {
      name,
      motif,
      genres: [genre],
      tags: [tag],
      platform: '',
      regionId: 3,
      firstPrice,
      age: 400,
      sold,
    };
  });
  // Ids follow the order of making: every title in its base edition, then the next edition, and
  // the other products last. A title added to `GAMES` therefore shifts the ids after it, while
  // stored prices still point to the old ones.
  return [...games, ...others].map((product, index) => ({ ...product, id: index + 1 }));
}

/** The best sellers first. The game in the demo users' history has the id 1. */
export const PRODUCTS = makeProducts().sort((one, other) => other.sold - one.sold);

const NO_SUCH_PRODUCT = 1000;

export function productOf(id: number): Product {
  const product = PRODUCTS.find((one) => one.id === id);
  if (!product) throw new Refusal(NO_SUCH_PRODUCT);
  return product;
}

/**
 * An age of zero is already released.
 */
export const isPreorder = ({ age }: Product) => age < 0;

export const changedPrices = (state: State) => part<Record<number, Cents>>(state, 'gamePrices', () => ({}));

/**
 * A changed price leaves `firstPrice` and `biggestPrice` as they are.
 */
export const priceOf = (state: State, { id, firstPrice }: Product): Cents =>
  changedPrices(state)[id] ?? firstPrice;

/** One price a week since the release, the present one first. */
export function priceHistory(state: State, product: Product, now: number): { price: Cents; at: number }[] {
  // Seeded with the product's id, so a product shows the same past whenever it is asked for.
  const { between, chance } = dice(product.id);
  let price = product.firstPrice;
  // Whole weeks, from 0 to 52: an age of 200 days gives 28, 400 days would give 57 and are cut to
  // 52, and a pre-order has none, which leaves just the present price.
  const weeks = Math.min(52, Math.max(0, Math.floor(product.age / 7)));
  const earlier = Array.from({ length: weeks }, (_, week) => {
    // Goes back in time, and a week without a change keeps the price of the week after it. A
    // change is reckoned from the first price, so changes don't pile up. The upper bound grows
    // with the distance: 115 percent for last week, 166 percent for the 52nd.
    if (chance(0.45)) price = Math.round((product.firstPrice * between(88, 115 + week)) / 100);
    return { price, at: now - (week + 1) * 7 * DAY };
  });
  // Only this entry knows a price changed by the operator.
  return [{ price: priceOf(state, product), at: now }, ...earlier];
}

/**
 * The price comes separately because the product holds just its first one.
 */
type Group = [pl: string, en: string, holds: (product: Product, price: Cents) => boolean];

/**
 * One match among genres and tags is enough, and the spelling must be exact, capitals included.
 */
const of =
  (...wanted: string[]) =>
  ({ genres, tags }: Product) =>
    [...genres, ...tags].some((name) => wanted.includes(name));

/** A group's id is its place, from 1. */
export const GROUPS: Group[] = [
  ['Bestsellery', 'Best sellers', ({ sold }) => sold > 5500],
  ['Nowości', 'New releases', ({ age }) => age >= 0 && age < 120],
  ['Do 30 zł', 'Up to 30 PLN', (_product, price) => price <= 30_00],
  ['Przedsprzedaż', 'Pre-orders', isPreorder],
  ['Przygoda i RPG', 'Adventure and RPG', of('Adventure', 'RPG', 'MMO', 'Visual Novel')],
  ['Akcja', 'Action', of('Action', 'FPS', 'Fighting', 'Platformer', 'Third-Person Shooter')],
  ['Strategie i symulatory', 'Strategy and simulation', of('Strategy', 'Simulation', 'Life Simulation')],
  ['Na spokojny wieczór', 'For a quiet evening', of('Casual', 'Puzzle', 'Point & click', 'Hidden Object')],
  ['Sport i wyścigi', 'Sport and racing', of('Sport', 'Racing')],
  ['Z dreszczykiem', 'Chills', of('Horror', 'Survival')],
  ['Dodatki', 'Add-ons', of('dlc')],
  ['Programy i kursy', 'Software and courses', of('software')],
  ['Karty i abonamenty', 'Cards and subscriptions', of('prepaid')],
];
