/*
 * Holds the range of gift cards and turns a card into the form that the app gets. The cards
 * themselves are constant, while the number of codes left is kept in the shared state and starts
 * from each card's stock. offerOf brings the two together with the words for the card's use in the
 * language of the request.
 */
import type { Context } from 'hono';
import type { Language } from '../../shared/area';
import { language } from '../../shared/http';
import { type Cents, toText } from '../../shared/ledger';
import { type Motif, pictureUrl } from '../../shared/pictures';
import { part, type State } from '../../shared/state';

export interface GiftCard {
  id: number;
  name: string;
  /**
   * In hundredths: 29_99 is 2999, or 29.99 PLN.
   */
  price: Cents;
  motif: Motif;
  /** At a till a card is scanned and needs its PIN; online the code is enough. */
  use: 'till' | 'online';
  /** How many codes there are at first. */
  stock: number;
}

/**
 * Each row holds name, price, motif and use, then the stock if it isn't the usual 500. The default
 * steps in only for a missing value, so the card with 0 starts sold out. Ids come from the place
 * in the list, the first row being 1. Orders and stocks refer to those ids, so a new card belongs
 * at the end: a row put in earlier would turn sold cards into others.
 */
export const GIFT_CARDS = (
  [
    ['Księgarnia Zakładka', 50_00, 'mdiBookOpenPageVariant', 'till'],
    ['Kino Iskra', 40_00, 'mdiMovieOpen', 'till'],
    ['Kawiarnia Ziarenko', 25_00, 'mdiCoffee', 'till'],
    ['Muzyka Nutnik', 29_99, 'mdiHeadphones', 'online'],
    ['Teatr Pod Kurtyną', 120_00, 'mdiDramaMasks', 'till', 1],
    ['Park Linowy Wiewióra', 80_00, 'mdiPineTree', 'till', 0],
    ['Seriale Kanapowo', 60_00, 'mdiTelevisionPlay', 'online'],
    ['Drogeria Bańka', 100_00, 'mdiLotion', 'till'],
    ['Pizzeria Okrąglak', 45_00, 'mdiPizza', 'online'],
    ['Kwiaciarnia Płatek', 70_00, 'mdiFlowerTulip', 'till'],
    ['Audiobooki Szeptuś', 34_90, 'mdiBookMusic', 'online'],
    ['Zabawki Bączek', 150_00, 'mdiTeddyBear', 'till'],
    ['Basen Plusk', 90_00, 'mdiSwim', 'till'],
    ['Kursy Mądrala', 200_00, 'mdiSchool', 'online'],
  ] as const
).map(
  ([name, price, motif, use, stock = 500], at): GiftCard => ({ id: at + 1, name, price, motif, use, stock }),
);

/**
 * Takes a number or the text of a route parameter, so 3 and "3" find the same card. Text that is
 * no number becomes NaN, which equals no id, and the result is undefined.
 */
export const cardById = (id: unknown) => GIFT_CARDS.find((card) => card.id === Number(id));

/** How many codes are left, by the card's id. */
export const stocks = (state: State) =>
  part<Record<number, number>>(state, 'giftCardStocks', () =>
    Object.fromEntries(GIFT_CARDS.map(({ id, stock }) => [id, stock])),
  );

/**
 * The description is a function because the card's name stands inside the sentence.
 */
interface Words {
  description: (name: string) => string;
  manual: { label: string; stepsData: string[] }[];
}

/**
 * Chosen first by use and then by language. The type asks for every pairing, so a new use or
 * language won't compile until its words are here.
 */
const WORDS: Record<GiftCard['use'], Record<Language, Words>> = {
  till: {
    pl: {
      description: (name) =>
        `Kartą zapłacisz w każdym punkcie sieci ${name}, od razu lub po trochu. Kod dostaniesz zaraz po zakupie. Jest ważny przez rok.`,
      manual: [
        { label: 'Przy kasie', stepsData: ['Pokaż kod kreskowy.', 'Podaj PIN karty.'] },
        { label: 'W prezencie', stepsData: ['Przekaż kod razem z PIN-em.', 'Reszta zostaje na karcie.'] },
      ],
    },
    en: {
      description: (name) =>
        `The card pays at every branch of ${name}, at once or bit by bit. You get the code right after buying. It is valid for a year.`,
      manual: [
        { label: 'At the till', stepsData: ['Show the barcode.', 'Give the PIN of the card.'] },
        {
          label: 'As a gift',
          stepsData: ['Pass on the code with its PIN.', 'What is left stays on the card.'],
        },
      ],
    },
  },
  online: {
    pl: {
      description: (name) =>
        `Kod doładuje konto w serwisie ${name}. Dostaniesz go zaraz po zakupie. Jest ważny przez rok.`,
      manual: [{ label: 'Na stronie', stepsData: ['Zaloguj się na swoje konto.', 'Wklej kod w koszyku.'] }],
    },
    en: {
      description: (name) =>
        `The code tops up an account at ${name}. You get it right after buying. It is valid for a year.`,
      manual: [
        { label: 'On the site', stepsData: ['Log in to your account.', 'Paste the code in the basket.'] },
      ],
    },
  },
};

/** A card as the app gets it, wherever it is named. */
export function offerOf(state: State, { id, name, price, motif, use }: GiftCard, context: Context) {
  // The language comes from the request, so the same card may read differently from one call to
  // the next.
  const { description, manual } = WORDS[use][language(context)];
  return {
    id,
    name,
    thumb_url: pictureUrl(context, { motif, seed: `card ${id}`, shape: 'card', title: name }),
    value: toText(price),
    value_formatted: `${toText(price)} PLN`,
    currency: 'PLN',
    description: description(name),
    manual: JSON.stringify(manual),
    available: stocks(state)[id] > 0,
  };
}
