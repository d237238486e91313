/*
 * Checks the voucher rules that need no screen: the prices on a card, the wording of a validity in
 * months, what a bought voucher offers and tells, and which pages of the web shop wait for a
 * payment. The tables of prices and of bought vouchers work alike: a row changes a few fields of a
 * shared base object, so it names only what matters to its case.
 */
import { setLanguage, t } from '#/i18n';
import { factsOf, optionsOf, validityText } from './details/rules';
import type { BoughtVoucher, ListedOffer } from './requests';
import { atLowestPrice, shownPrices } from './shop/offerPrices';
import { startAddress, waitingOrder, webShopOf } from './webShop/addresses';

describe('the prices on a card', () => {
  // Gives each sum in two forms: prices(50, 40) has '50.00' to compare with and '50 zł' to show.
  // An end of null stands for a discount that does not run out.
  const prices = (price: number, discounted: number) => ({
    price: `${price}.00`,
    price_formatted: `${price} zł`,
    discounted_price: `${discounted}.00`,
    discounted_price_formatted: `${discounted} zł`,
    discounted_price_ended_at: null,
  });
  // On sale unless a row says otherwise, since atLowestPrice considers active variants only.
  const variant = (price: number, discounted: number, elastic_status = 'active') => ({
    ...prices(price, discounted),
    elastic_status,
  });
  const offer = {
    id: 1,
    uuid: 'u',
    title: 'Kino',
    currency: 'PLN',
    price_low_last_30_days_formated: '45 zł',
    ...prices(50, 40),
  };
  // What the unchanged offer shows: 40 now, 50 before, and its own lowest price of 45.
  const discounted = { price: '40 zł', before: '50 zł', lowest: '45 zł' };

  // In the row of variants the inactive one at 10 drops out, leaving 100, 25 and 25. Only a
  // strictly lower price replaces the one held, so the first 25 wins and 35 is the price before.
  // The last row keeps the offer's own 40 and 50, yet having variants makes it look for their
  // lowest price; that is absent, so the usual 50 stands in.
  test.each<[string, Partial<ListedOffer>, object]>([
    ['a discount without an end', {}, discounted],
    [
      'one that ends in a minute, by Polish clocks',
      { discounted_price_ended_at: '2026-03-09 14:01:00' },
      discounted,
    ],
    ['one that has just ended', { discounted_price_ended_at: '2026-03-09 13:59:00' }, { price: '50 zł' }],
    ['no word of its end', { discounted_price_ended_at: undefined }, { price: '50 zł' }],
    ['the same price, written in two ways', { price: 40 }, { price: '40 zł' }],
    ['no discounted text', { discounted_price_formatted: '' }, { price: '50 zł', currency: 'PLN' }],
    [
      'the first of the cheapest variants on sale',
      { variants: [variant(120, 100), variant(20, 10, 'inactive'), variant(35, 25), variant(30, 25)] },
      { price: '25 zł', before: '35 zł', lowest: '35 zł' },
    ],
    ['no variant on sale', { variants: [variant(20, 10, 'inactive')] }, { ...discounted, lowest: '50 zł' }],
  ])('%s', (_, change, expected) => {
    // The clock stands at 13:00 UTC, which is 14:00 in Poland on that day, so an end at 14:01 is
    // still ahead and one at 13:59 is past. toEqual passes over undefined fields, so an undefined
    // currency need not be listed.
    expect(shownPrices(atLowestPrice({ ...offer, ...change }), Date.parse('2026-03-09T13:00Z'))).toEqual(
      expected,
    );
  });
});

test('months take the Polish word for their number', async () => {
  await setLanguage('pl');
  // Cuts out the number and the word after it, or keeps the whole text when there is no number. \S
  // is needed because \w would stop before a letter such as ą.
  const wordFor = (months?: number) => /\d+ \S+/.exec(validityText(months))?.[0] ?? validityText(months);
  expect([1, 2, 4, 5, 999].map(wordFor)).toEqual([
    '1 miesiąc',
    '2 miesiące',
    '4 miesiące',
    '5 miesięcy',
    '999 miesięcy',
  ]);
  // A Set folds equal texts into one, so all three inputs must give exactly the text for no
  // expiry. With 999 above, this pins the upper limit between 999 and 1000.
  expect(new Set([0, 1000, undefined].map(wordFor))).toEqual(new Set([t('no_expiry_date')]));
});

describe('a bought voucher', () => {
  const voucher = {
    is_valid: true,
    status: 'sent',
    code_status: 'unused',
    type: 'default',
    barcode: '123',
    code: 'ABC',
    available_for_buy: true,
    receiver_user_uuid: null,
    user_private: { first_name: 'Anna', last_name: 'Nowak' },
  } as BoughtVoucher;
  const given = {
    receiver_user_uuid: 'p',
    receiver_user: { first_name: 'Piotr' },
    receiver_user_message: 'Sto lat',
  };

  // The third column spells the options out: a space parts the names in a group, a bar parts the
  // groups, and brackets mark a disabled option. The last column holds the values of the facts, in
  // order.
  test.each<[string, Partial<BoughtVoucher>, string, string[]]>([
    ['new', {}, 'barcode use show | give buyAgain | pdf', []],
    ['a reservation', { type: 'reservation' }, 'use activate show | give buyAgain | pdf', []],
    ['activated', { type: 'reservation', code_status: 'used' }, 'use show | give buyAgain | pdf', []],
    ['given away', given, '(barcode) (use) (show) | (give) buyAgain | (pdf)', ['Piotr']],
    [
      'received',
      { ...given, received: true, available_for_buy: false },
      'barcode use show | pdf',
      ['Sto lat', 'Anna Nowak'],
    ],
    ['out of date', { is_valid: false }, 'buyAgain', []],
  ])('%s', (_, change, options, facts) => {
    const one = { ...voucher, ...change };
    const isGift = Boolean(one.received);
    const groups = optionsOf(one, isGift).map((group) =>
      group.map(({ name, isDisabled }) => (isDisabled ? `(${name})` : name)).join(' '),
    );
    expect(groups.join(' | ')).toBe(options);
    expect(factsOf(one, isGift).map(({ value }) => value)).toEqual(facts);
  });

  test('while its payment is under way, it says so and shows no code', () => {
    const waiting: BoughtVoucher = { ...voucher, status: 'inProcessing' };
    // Flattened, so an empty group left beside buyAgain would make no difference.
    expect(optionsOf(waiting, false).flat()).toEqual([{ name: 'buyAgain', isDisabled: false }]);
    expect(factsOf(waiting, false)).toEqual([{ label: t('status'), value: t('voucher_in_proccessing') }]);
  });
});

describe('the web shop', () => {
  const SITE = 'https://shop.example/bony';
  // Holds every mark that waitingOrder looks for, so a row built on it fails for another reason,
  // such as its origin or its uuid.
  const MARKS = '/platnosc?gateway_payment_type=zelvoraApp&status=waitingForPayment';

  test('is shown only when it is switched on and is a page', () => {
    // Only the mode '1' shows the shop, and even then an address that is no web page is refused.
    const configs = [
      ['1', SITE],
      ['0', SITE],
      ['2', SITE],
      ['1', 'javascript:alert(1)'],
    ];
    expect(configs.map(([webViewMode, webViewUrl]) => webShopOf({ webViewMode, webViewUrl }))).toEqual([
      SITE,
      undefined,
      undefined,
      undefined,
    ]);
  });

  test("gets the user's address as they have written it", () => {
    // The address contains +, & and =, which would break the query or add a second user_uuid if
    // they were not encoded.
    const visitor = { lang: 'pl', email: 'a+b&user_uuid=x@example.com', user_uuid: 'u' };
    expect([...new URL(startAddress(SITE, visitor)).searchParams]).toEqual(
      Object.entries({ gp: 'zelvoraApp', ...visitor }),
    );
  });

  // The query is decoded once as a whole and the uuid once more, so a%252Db becomes a%2Db and then
  // a-b. In the same way %3Fuuid%3Da1 unpacks to ?uuid=a1. A name must follow ? or &, which keeps
  // user_uuid from matching, and a broken escape makes decoding throw, which ends as undefined.
  test.each([
    [`${SITE}${MARKS}&user_uuid=me&uuid=a1#top`, 'a1'],
    [`${SITE}${MARKS}&uuid=a%252Db`, 'a-b'],
    [`${SITE}${MARKS}&back=%3Fuuid%3Da1`, 'a1'],
    [`${SITE}${MARKS}&user_uuid=me`, undefined],
    [`${SITE}${MARKS}&uuid=`, undefined],
    [`${SITE}${MARKS}&uuid=%E0%A4%A`, undefined],
    [`${SITE}/platnosc?status=waitingForPayment&uuid=a1`, undefined],
    [`https://shop.example.evil.example${MARKS}&uuid=a1`, undefined],
    [`https://shop.example@evil.example${MARKS}&uuid=a1`, undefined],
    [`http://shop.example${MARKS}&uuid=a1`, undefined],
  ])('%s waits for %s', (url, uuid) => {
    expect(waitingOrder(SITE, { url, loading: false })).toBe(uuid);
    expect(waitingOrder(SITE, { url, loading: true })).toBeUndefined();
  });
});
