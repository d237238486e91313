/*
 * Works out what the product's page shows and where it leads, from the product alone, with no
 * state and no requests. Much of a product can be null or empty, so absent values fall back to the
 * next best or drop their row.
 */
import { GameSites } from '#/app/services/appConfig';
import { isAmount, type Money, readMoney, sumOf } from '#/app/services/money';
import type { t as lookUp } from '#/i18n';
import type { GameProduct, Price } from '../requests';
import { labelIn, TAGS, textOf } from '../tables';

/**
 * `||` passes over empty addresses too, not only over missing ones.
 */
export const coverOf = ({ images, coverImageOriginal }: GameProduct): string | undefined =>
  images?.cover?.url || images?.cover?.thumbnail || coverImageOriginal || undefined;

/** The rows of the information block. Type, platform and region stand there also when they are empty. */
export function factsOf(product: GameProduct, t: typeof lookUp): { label: string; description?: string }[] {
  // Gives a list of one row or none, so spreading it leaves no gap where a value is missing.
  const ifSet = (label: string, description?: string | false | null) =>
    description ? [{ label, description }] : [];
  const types = (product.tags ?? []).map((tag) => textOf(labelIn(TAGS, tag), t));
  // Each system ends with a line break, so the next starts on its own line. `trimEnd` drops the
  // last break, and it leaves nothing of entries without content, so their row disappears.
  const requirements = (product.systemRequirements ?? []).map(
    ({ system, requirement }) => `${system ?? ''}\n${(requirement ?? []).join('\n')}\n`,
  );
  return [
    ...ifSet(t('product_name'), product.originalName),
    ...ifSet(t('description'), product.description),
    ...ifSet(t('release_date'), product.releaseDate),
    ...ifSet('Pre-order', product.isPreorder && t('yes')),
    { label: t('product_type'), description: types.join(', ') },
    { label: t('platform'), description: product.platform },
    { label: t('region'), description: product.regionalLimitations },
    ...ifSet(t('languages'), product.languages?.join(', ')),
    ...ifSet(t('system_requirements'), requirements.join('').trimEnd()),
    ...ifSet(t('age_rating'), product.ageRating),
  ];
}

/** Where others tell of the game. */
export function searchesFor({ originalName, name }: Pick<GameProduct, 'name' | 'originalName'>) {
  // "Half Life" becomes `Half%20Life`, and `Half+Life` for Google. A real plus sign is `%2B` by
  // then and isn't mistaken for a space.
  const words = encodeURIComponent(originalName || name);
  return {
    YouTube: `${GameSites.videos}/results?search_query=${words}`,
    Google: `${GameSites.search}/search?q=${words.replace(/%20/g, '+')}`,
    Twitch: `${GameSites.streams}/directory/game/${words}`,
  };
}

export const videoAddress = (id: string) => `${GameSites.videos}/watch?v=${encodeURIComponent(id)}`;

/** An alert waits for a price above nothing and below that of now. */
export const highestAlert = (ourPrice: Price): Money | null => sumOf(readMoney(ourPrice), -1);
/**
 * Counted in hundredths: at a price of 20.00 the range is 1 to 1999, so 19.99 passes and 20.00
 * doesn't.
 */
export const isAlertPrice = (typed: string, ourPrice: Price): boolean =>
  isAmount(typed, 1, highestAlert(ourPrice));
