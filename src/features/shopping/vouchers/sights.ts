/*
 * Describes the voucher screens as data: an entry names a route and may add a user, params, steps
 * to take, the route they lead to and a text that shows. Params that need an id are functions of
 * ask, which look it up by a title when they are called, so the table holds titles and no ids of
 * offers or vouchers. Entries with a common start spread ticket or onLimit and add their own
 * steps.
 */
import type { Ask, Sights } from '#/test/sights';

/**
 * Takes the first hit and nothing else, so the search text must bring the wanted offer to the top.
 * Without a hit, reading _source throws.
 */
const hit = async (ask: Ask, search: string) =>
  (await ask.post('talvekServices', '/search', { search })).data.data[0]._source;

/**
 * Works in two stages: the search text is given while the table is built, and ask only when the
 * params are wanted.
 */
const offer = (search: string) => async (ask: Ask) => ({ uuid: (await hit(ask, search)).uuid as string });

/**
 * Looks among the bought vouchers for an exact title, where offer relies on the order of the
 * search results.
 */
const voucher = (title: string) => async (ask: Ask) => {
  const { data } = await ask.post('talvekServicesStocks', '/history', { search: '' });
  // Of several rows with one title the first is taken. A title that is not there makes find return
  // undefined, and taking it apart throws, so a wrong title fails here and opens no other voucher.
  const { id, received } = data.data.find((row: any) => row.talvek_service.title === title);
  // The id of the history row travels under the name uuid, although it is a number.
  return { uuid: id as number, type: 'see' as const, gift: received as boolean };
};

/**
 * The const assertion keeps the route a literal type; without it the spreads below would carry a
 * plain string.
 */
const ticket = { route: 'Voucher', params: voucher('Bilet do kina') } as const;
/**
 * Names the user once, so the offer and the instalment steps that spread it are all seen by the
 * same one.
 */
const onLimit = { user: 'piotr', route: 'VoucherNew', params: offer('Weekend w górach') } as const;
/**
 * The instalment entries go ever further along one path: the first takes only the opening press by
 * slice(0, 1), the next takes both.
 */
const toConsents = [{ press: 'Buy in instalments' }, { press: 'Continue' }];
/**
 * Four presses in all: the two above, the link that selects everything, and a second Continue.
 */
const toSummary = [...toConsents, { press: 'Select all', role: 'link' as const }, { press: 'Continue' }];

/**
 * A text to show may also be a pattern, as for the activated voucher, which accepts the Polish or
 * the English word.
 */
export const sights: Sights = {
  shop: { route: 'MainTalvek', shows: 'Kawa i ciastko' },
  'shop before the verification': { user: 'zofia', route: 'MainTalvek', shows: 'Kawa i ciastko' },
  'way back before the verification': {
    user: 'zofia',
    route: 'MainTalvek',
    steps: [{ press: 'Go back' }],
    leadsTo: 'MemberMenu',
  },
  filter: { route: 'MainTalvek', steps: [{ press: 'Search' }], shows: 'All of Poland' },
  found: {
    route: 'MainTalvek',
    steps: [
      { press: 'Search' },
      { type: 'salon', into: 'Search' },
      { press: 'Price, low to high', role: 'checkbox' },
      { press: 'Search' },
    ],
    shows: 'Broda u barbera',
  },
  category: {
    route: 'MainTalvek',
    steps: [{ press: 'See all: Food and coffee' }],
    leadsTo: 'VoucherCategory',
    shows: 'Kawa i ciastko',
  },
  'my vouchers': { route: 'MainTalvek', params: { tabIndex: '1' }, shows: 'Bilet do kina' },
  'no vouchers': { user: 'zofia', route: 'MainTalvek', params: { tabIndex: '1' }, shows: 'No vouchers' },
  favourites: { route: 'MainTalvek', params: { tabIndex: '2' }, shows: 'Weekend w górach' },
  offer: { ...onLimit, shows: 'Buy in instalments' },
  'sold out': { route: 'VoucherNew', params: offer('Premiera'), shows: 'Voucher sold out' },
  company: {
    route: 'VoucherNew',
    params: offer('Bilet do kina'),
    steps: [{ press: 'See more offers from this company', role: 'link' }],
    leadsTo: 'CompanyTalvek',
    shows: 'Filmowa 3',
  },
  confirmation: {
    route: 'VoucherNew',
    params: offer('Pizza'),
    steps: [{ press: 'Buy voucher' }],
    leadsTo: 'TalvekTransferConfirmation',
    shows: '42.50 PLN',
  },
  paid: {
    route: 'VoucherNew',
    params: offer('Pizza'),
    steps: [{ press: 'Buy voucher' }, { press: 'Confirm' }],
    shows: 'Voucher bought',
  },
  'not paid': {
    route: 'VoucherNew',
    // The inner offer('Pizza') is a function too, so it is called with ask and awaited before its
    // uuid can be joined with paymentResult. Spreading the promise itself would add no uuid.
    params: async (ask) => ({ ...(await offer('Pizza')(ask)), paymentResult: 'nok' }),
    shows: "The voucher couldn't be bought",
  },
  'order of the web shop': {
    route: 'VoucherTransferConfirmation',
    params: {
      data: {
        amount: '76.50',
        amountBeforeDiscount: '85.00',
        orderId: 1,
        orderNumber: 'T-1',
        commercialUsers: [],
        currency: 'PLN',
        transactionUuid: '1',
        operationName: 'Opłata za zamówienie - T-1',
        additionalInfo: 'Pizza z pieca',
        recipientsName: 'Brellum S.A.',
        paymentId: 2,
      },
    },
    shows: '76.50 PLN',
  },
  instalments: { ...onLimit, steps: toConsents.slice(0, 1), leadsTo: 'VoucherLimit', shows: '6 mies.' },
  consents: { ...onLimit, steps: toConsents, leadsTo: 'VoucherLimitAgreements', shows: 'regulamin Talvek' },
  'summary of instalments': { ...onLimit, steps: toSummary, leadsTo: 'VoucherLimitSumUp', shows: '6 mies.' },
  bought: { ...ticket, shows: 'Serial number' },
  received: { route: 'Voucher', params: voucher('Bon na książki'), shows: 'Piotr Zieliński' },
  'given away': { route: 'Voucher', params: voucher('Kajak na cały dzień'), shows: 'Voucher for' },
  activated: {
    route: 'Voucher',
    params: voucher('Masaż relaksacyjny'),
    steps: [{ press: 'Activate the voucher' }, { press: 'OK' }],
    shows: /aktywowany|activated/,
  },
  barcode: { ...ticket, steps: [{ press: 'Show barcode' }], leadsTo: 'ShowBarcode' },
  'QR code': {
    ...ticket,
    steps: [{ press: 'Use the voucher' }],
    leadsTo: 'UseVoucher',
    shows: 'Your voucher',
  },
  preview: {
    ...ticket,
    steps: [{ press: 'Show the voucher' }],
    leadsTo: 'ShowVoucher',
    shows: 'Bilet do kina',
  },
  'message for a gift': { ...ticket, steps: [{ press: 'Give the voucher' }], shows: 'Add a few words' },
  'receiver of a gift': {
    ...ticket,
    steps: [
      { press: 'Give the voucher' },
      { type: 'Miłego seansu!', into: 'Type a message' },
      { press: 'Choose the recipient' },
    ],
    leadsTo: 'SendTo',
    shows: 'Miłego seansu!',
  },
};
