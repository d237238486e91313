/*
 * Checks the helpers behind the shop's screens without rendering any of them: filters and their
 * saving, the facts, alerts and price chart of a product, and the standing of an order. Storage is
 * touched in one test only, where the write is replaced by a spy.
 */
import { settingsStorage } from '#/app/services/storage';
import { setLanguage, t } from '#/i18n';
import {
  badgesOf,
  type Filters,
  filterQuery,
  loadFilters,
  NO_FILTERS,
  saveSoon,
  startingFilters,
} from './catalogue/filters';
import { resultAt, standingOf } from './orders/status';
import { coverOf, factsOf, isAlertPrice, searchesFor } from './product/facts';
import { chartOf, lastSixMonths } from './product/priceHistory';
import type { GameProduct } from './requests';

// Some expectations are written out in English, such as 'Price from' and 'Mar. 01', so the
// language must be set before they run.
beforeAll(() => setLanguage('en'));

/**
 * Makes choices whose label is simply their id as text.
 */
const rows = (...ids: (string | number)[]) => ids.map((id) => ({ id, label: String(id) }));

describe('filters', () => {
  // Sets every kind of filter, with ids that contain a space, an ampersand and a bar. Both prices
  // are equal on purpose of the badge test: their badges must still be told apart by key.
  const all: Filters = {
    genres: rows('Point & click', 'Action'),
    platforms: rows('XBOX Series X|S', 'Other'),
    regions: rows(3, 4),
    tags: rows('indie valley'),
    priceFrom: '10.5',
    priceTo: '10.5',
  };

  // Each id is escaped on its own and joined afterwards, so the ampersand in 'Point & click'
  // becomes %26 while the comma between two ids stays bare. Filters that are not set leave no
  // empty parameter behind.
  test('become a query in which every id arrives whole', () => {
    expect(filterQuery(NO_FILTERS)).toBe('');
    expect(filterQuery(all)).toBe(
      '&genre=Point%20%26%20click,Action&tags=indie%20valley&platform=XBOX%20Series%20X%7CS,Other&regionId=3,4&priceFrom=10.5&priceTo=10.5',
    );
  });

  // The filters above give nine badges, seven from the lists and then the two prices, so the last
  // but one is the lower price. Closing a badge must leave the other eight in their order.
  test('a badge takes away itself alone', () => {
    const keys = (filters: Filters) => badgesOf(filters).map(({ key }) => key);
    expect(badgesOf(all).at(-2)?.name).toBe('Price from 10.5 PLN');
    for (const { key, without } of badgesOf(all))
      expect(keys(without)).toEqual(keys(all).filter((one) => one !== key));
  });

  // A saved list replaces the default even when it is empty, so a user who cleared the regions
  // does not get them back. A list that was never saved keeps its default, and a saved value that
  // is no array is ignored.
  test.each([
    [undefined, 'Europe/Warsaw', '&regionId=3,1'],
    [undefined, 'Asia/Tokyo', '&regionId=3'],
    [{ regions: [] }, 'Europe/Warsaw', ''],
    [{ tags: rows('dlc') }, 'Europe/Warsaw', '&tags=dlc&regionId=3,1'],
    [{ genres: 'broken' as never }, 'UTC', '&regionId=3'],
  ])('start from %j in %s', (saved, zone, query) => {
    expect(filterQuery(startingFilters(saved, zone))).toBe(query);
  });

  test('are saved once after a pause, without prices, and a shop opened meanwhile has them', async () => {
    // The first save would be due at 5,000 ms, but the second, at 4,000, cancels it and is due at
    // 9,000. The checks run at 8,999, when nothing may have been written, and one millisecond
    // later.
    jest.useFakeTimers();
    const keep = jest.spyOn(settingsStorage, 'keep').mockResolvedValue();
    saveSoon(NO_FILTERS);
    jest.advanceTimersByTime(4_000);
    saveSoon(all);
    jest.advanceTimersByTime(4_999);
    expect(keep).not.toHaveBeenCalled();
    // The write is still pending here, so the lists come from memory. The prices come back empty
    // because only the four lists are ever kept.
    expect(await loadFilters()).toEqual({ ...all, priceFrom: '', priceTo: '' });
    jest.advanceTimersByTime(1);
    const { priceFrom: _from, priceTo: _to, ...lists } = all;
    expect(keep.mock.calls).toEqual([['userSavedGameFilters', lists]]);
    jest.useRealTimers();
  });
});

describe('a product', () => {
  const bare: GameProduct = {
    productId: 1,
    name: 'C# & ty?',
    ourPrice: 49.99,
    ourPriceCurrency: 'PLN',
    price: 9,
  };

  // The name holds characters with a meaning of their own in an address, so all of them must be
  // escaped. Spaces become + for Google and %20 for the other two.
  test('is looked up by its whole name', () => {
    const { YouTube, Google, Twitch } = searchesFor(bare);
    expect(YouTube).toMatch(/\/results\?search_query=C%23%20%26%20ty%3F$/);
    expect(Google).toMatch(/\/search\?q=C%23\+%26\+ty%3F$/);
    expect(Twitch).toMatch(/\/directory\/game\/C%23%20%26%20ty%3F$/);
  });

  // A cover with an empty address must fall through to the original image. A system without
  // requirements still appears by its name, as 'Mac' does at the end.
  test('tells what is known of it, whatever is missing', () => {
    const product = {
      ...bare,
      tags: ['base', 'dlc', 'bundle'],
      images: { cover: { url: '' } },
      coverImageOriginal: 'original.png',
      systemRequirements: [{ system: 'PC', requirement: ['a', 'b'] }, { system: 'Mac' }],
    };
    expect(coverOf(product)).toBe('original.png');
    expect(factsOf(product, t).map(({ description }) => description)).toEqual([
      `${t('games_and_software__tag__base')}, Dlc, bundle`,
      undefined,
      undefined,
      'PC\na\nb\nMac',
    ]);
  });

  // The alert must lie above zero and strictly below the current price: 49.98 is taken and 49.99
  // is not.
  test.each([
    ['0', false],
    ['0.00', false],
    ['0.01', true],
    ['49.98', true],
    ['49.99', false],
    ['100', false],
  ])('that costs 49.99 takes an alert at %s: %s', (typed, isTaken) => {
    expect(isAlertPrice(typed, bare.ourPrice)).toBe(isTaken);
  });

  test('has a chart from 14 prices on, also of one that never changed', () => {
    // Builds the history newest first: index 0 has the latest day and the lowest price, 20.5. The
    // chart turns it round and counts in hundredths, so 14 prices run from 3350 on the first day
    // down to 2050 on the last.
    const prices = (count: number, step: number) =>
      Array.from({ length: count }, (_, at) => ({
        final_price: 20.5 + at * step,
        final_currency: 'PLN',
        created_at: `2026-03-${String(count - at).padStart(2, '0')} 23:30:00`,
      }));
    expect(chartOf(prices(13, 1), t)).toBeUndefined();
    expect(chartOf(prices(14, 1), t)).toMatchObject({
      days: ['Mar. 01', 'Mar. 08', 'Mar. 14'],
      prices: Array.from({ length: 14 }, (_, at) => 33_50 - at * 1_00),
      ticks: [35_00, 32_00, 29_00, 26_00, 23_00, 20_00],
    });
    // A flat history has no spread to divide, yet its six ticks must all differ. In the next
    // check, six months back from 31 August has no 31st to land on and stops at 28 February.
    expect(new Set(chartOf(prices(14, 0), t)?.ticks).size).toBe(6);
    expect(lastSixMonths(new Date(2026, 7, 31).getTime())).toEqual({ from: '2026-02-28', to: '2026-08-31' });
  });
});

describe('an order', () => {
  // Only the path of a full address decides. The same words in a query or a fragment count for
  // nothing, and text that is no full address has no result.
  test.each([
    ['https://shop.example/paypal/callback/success?token=1', 'success'],
    ['https://shop.example/api/paypal/callback/reject/', 'reject'],
    ['https://pay.example/checkout?return=https://shop.example/paypal/callback/success', undefined],
    ['https://pay.example/checkout#paypal/callback/reject', undefined],
    ['https://shop.example/paypal/callback/reject?retry=paypal/callback/success', 'reject'],
    ['paypal/callback/success', undefined],
  ])('whose page is at %s has ended in %s', (address, result) => {
    expect(resultAt(address)).toBe(result);
  });

  // While the shop says 'processing', is_paid separates waiting for payment from work in progress.
  // Of these cases only the completed order has keys to show.
  test.each([
    ['processing', false, 'waiting_for_payment', undefined, false],
    ['processing', true, 'in_processing', 'games_and_software__verify_info', false],
    ['completed', true, 'completed', 'games_and_software__buy__success', true],
    ['canceled', false, 'canceled_transaction', undefined, false],
    ['refunded', true, 'ticket_refunded', undefined, false],
  ])('just bought, which the shop calls %s (paid: %s), says %s', (status, is_paid, label, news, hasKeys) => {
    expect(standingOf({ status, is_paid }, true)).toMatchObject({ label, news, hasKeys });
  });
});
