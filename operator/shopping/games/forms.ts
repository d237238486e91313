/*
 * Puts a catalogue product into the two forms the app reads, a short row for lists and a page of
 * details. Both take the current price from the state, so a change by the operator shows in both
 * at once. Pictures, languages and the number of screenshots are derived from the product's own
 * name, motif and id, so nothing about them has to be stored and they stay the same from one
 * request to the next.
 */
import type { Context } from 'hono';
import { DAY, dayText } from '../../shared/clock';
import { language } from '../../shared/http';
import { toText } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import { pictureUrl } from '../../shared/pictures';
import type { State } from '../../shared/state';
import { isPreorder, type Product, priceOf, REGIONS } from './catalogue';

const texts = {
  pl: {
    game: (name: string) =>
      `${name} to zmyślona gra z pokazowego sklepu: kilkanaście godzin zabawy, ręcznie rysowany świat i zakończenie, które zależy od Ciebie.`,
    other: (name: string) => `${name} to zmyślony produkt z pokazowego sklepu. Po zakupie dostajesz klucz.`,
    trailer: 'Zwiastun',
    gameplay: 'Pierwsze 15 minut',
    languages: ['polski', 'angielski', 'niemiecki'],
    needs: ['Procesor: 4 rdzenie', 'Pamięć: 8 GB', 'Dysk: 20 GB'],
  },
  en: {
    game: (name: string) =>
      `${name} is a made-up game of the demonstration shop: a dozen hours of play, a hand-drawn world and an ending that depends on you.`,
    other: (name: string) => `${name} is a made-up product of the demonstration shop. It comes as a key.`,
    trailer: 'Trailer',
    gameplay: 'The first 15 minutes',
    languages: ['Polish', 'English', 'German'],
    needs: ['Processor: 4 cores', 'Memory: 8 GB', 'Disk: 20 GB'],
  },
};

/**
 * The name is the seed, so the editions of one game, which share a motif, are told apart by it.
 */
export const coverOf = (context: Context, { motif, name }: Product) =>
  pictureUrl(context, { motif, seed: name, shape: 'cover', title: name });

export const listForm = (state: State, context: Context, product: Product) => ({
  product_id: product.id,
  kinguin_id: 70_000 + product.id,
  name: product.name,
  cover_image: coverOf(context, product),
  genres: product.genres.map((name) => ({ name })),
  platform: product.platform,
  our_price: toText(priceOf(state, product)),
  our_price_currency: 'PLN',
  biggest_price: product.biggestPrice ? toText(product.biggestPrice) : null,
});

/**
 * The clock is needed for the release date alone: products hold an age in days, so the date moves
 * along with the present day, and a pre-order's negative age puts it in the future.
 */
export function detailForm({ state, clock }: Books, context: Context, product: Product) {
  const t = texts[language(context)];
  const { id, name, motif, platform } = product;
  const price = priceOf(state, product);
  const cover = coverOf(context, product);
  const isGame = platform !== '';
  // Four to six for a game, by the remainder of its id: id 5 leaves 2 and gets six. Other products
  // have none.
  const screenshots = Array.from({ length: isGame ? 4 + (id % 3) : 0 }, (_, at) => {
    // Picture and thumbnail share motif and seed and differ in shape only, so both must be changed
    // together.
    const url = pictureUrl(context, { motif, seed: `${name} ${at}`, shape: 'wide' });
    return { url, thumbnail: pictureUrl(context, { motif, seed: `${name} ${at}`, shape: 'logo' }) };
  });
  // The euro price divides by a fixed rate: 119.99 zlotys are 11999 / 4.8, rounded to 2500, so
  // 25.00. An odd id has three languages and an even one two. System requirements appear only for
  // the platforms used on a PC. A product without a platform is called "Other", has no videos and
  // gets an empty age rating.
  return {
    productId: id,
    name,
    originalName: name,
    ourPrice: toText(price),
    ourPriceCurrency: 'PLN',
    // What the marketplace takes, in euros.
    price: toText(Math.round(price / 4.8)),
    images: { cover: { url: cover, thumbnail: cover }, screenshots },
    coverImageOriginal: cover,
    genres: product.genres,
    videos: isGame
      ? [t.trailer, t.gameplay].map((title, at) => ({ video_id: `${id}-${at}`, name: title }))
      : [],
    description: isGame ? t.game(name) : t.other(name),
    releaseDate: dayText(clock.now() - product.age * DAY),
    isPreorder: isPreorder(product),
    tags: product.tags,
    platform: platform || 'Other',
    regionalLimitations: REGIONS[product.regionId],
    languages: t.languages.slice(0, 2 + (id % 2)),
    systemRequirements: /Steam|GOG|Epic/.test(platform) ? [{ system: 'PC', requirement: t.needs }] : [],
    ageRating: isGame ? `${product.genres.includes('Horror') ? 18 : 7}+` : '',
  };
}
