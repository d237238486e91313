/*
 * Fills the state with two bicycle shops for the demo users, each with links, orders, an address
 * and pictures, and gives Anna's shop two voucher offers with codes. All is derived from an index
 * and the clock, so the data keeps its shape whenever it is made; only the uuids are random.
 * openShop enters a shop both among the business shops and among the voucher shops, under one uuid
 * by which offers refer to it.
 */
import { randomUUID } from 'node:crypto';
import type { Demo } from '../../shared/area';
import { DAY, dayText, HOUR } from '../../shared/clock';
import { nextId } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import type { Motif } from '../../shared/pictures';
import { addCode, addOffer, voucherShops } from '../../shopping/vouchers/records';
import { LINK_STATUSES, ORDER_STATUSES, type Order, PERMISSIONS, type Shop, shops } from './records';

/**
 * Prices are in cents: 629_99 is 629.99.
 */
const GOODS: [name: string, price: number][] = [
  ['Rower miejski', 1899_00],
  ['Fotelik dziecięcy', 349_00],
  ['Hulajnoga', 629_99],
  ['Sakwy podróżne', 279_50],
  ['Rower górski', 2650_00],
];
const CUSTOMERS = [
  'Marta Wilga',
  'Jan Sosnowiak',
  'Ewa Kalinka',
  'Adam Brzozek',
  'Iga Żuraw',
  'Olek Modrzyk',
  'Nina Czapla',
];
const MOTIFS: Motif[] = ['mdiBike', 'mdiWrench', 'mdiMap'];
/** The status of the loan that goes with each status of an order. */
const LOAN_STATUSES = ['0', '1', '2', '2', '-1', '3'];

function orderAt({ state, clock }: Books, index: number, count: number): Order {
  const [product, amount] = GOODS[index % GOODS.length];
  const [firstName, lastName] = CUSTOMERS[index % CUSTOMERS.length].split(' ');
  // The newest order, at index count - 1, has stage 0, and older ones go on through the statuses
  // and start again. The same stage picks the loan's status, so both lists must have the same
  // order and length.
  const stage = (count - 1 - index) % ORDER_STATUSES.length;
  // The last order is 29 hours old and the first of 28 is 812, so none lies in the future. Those
  // at index 3, 10, 17 and 24 have no loan.
  return {
    id: nextId(state),
    uuid: randomUUID(),
    at: clock.now() - (count - index) * 29 * HOUR,
    number: `ZAM/${101 + index}`,
    status: ORDER_STATUSES[stage],
    product,
    amount,
    customer: {
      firstName,
      lastName,
      street: 'Lipowa',
      streetNumber: `${index + 1}`,
      city: 'Gdynia',
      zipCode: '81-350',
    },
    hasInvoice: index % 2 === 1,
    loan: index % 7 === 3 ? undefined : { status: LOAN_STATUSES[stage], months: 10 },
  };
}

/** A bicycle shop with links, orders and loan requests, and nothing in the voucher shop yet. */
export function openShop(books: Books, name: string, staff: Shop['staff'], orders = 28): Shop {
  const { state, clock } = books;
  // The type 'firm' matters: the routes for addresses neither change nor delete one of this type.
  const address = {
    id: nextId(state),
    type: 'firm',
    name,
    address: 'Portowa',
    house_number: '12',
    apartment_number: '',
    zip_code: '81-350',
    city: 'Gdynia',
    mobile_phone: '+48 58 500 02 00',
    email: 'rowery@example.com',
    country: 'Polska',
  };
  // Eight links: the five goods and three of them again. The first five, index 0 to 4, get the
  // first link status, and 5, 6 and 7 get the second, third and fourth. Orders are made from the
  // oldest on and then reversed, so the newest stands first.
  const shop: Shop = {
    uuid: randomUUID(),
    name,
    company: { uuid: randomUUID(), name: `${name} sp. z o.o.` },
    staff,
    lowest: 50_00,
    highest: 5000_00,
    links: [...GOODS, ...GOODS.slice(1, 4)].map(([description, amount], index) => ({
      uuid: randomUUID(),
      status: LINK_STATUSES[Math.max(0, index - GOODS.length + 1)],
      description,
      amount,
      validTo: dayText(clock.now() + (60 + index) * DAY),
    })),
    orders: Array.from({ length: orders }, (_, index) => orderAt(books, index, orders)).reverse(),
    addresses: [address],
    pictures: MOTIFS.map((motif) => ({ id: nextId(state), picture: { motif, seed: `${name} ${motif}` } })),
  };
  shops(state).push(shop);
  voucherShops(state).push({
    uuid: shop.uuid,
    name,
    description: 'Rowery, części i serwis.',
    logo: { motif: MOTIFS[0], seed: name, shape: 'logo' },
    address,
  });
  return shop;
}

/** Anna may do everything in her shop; Piotr may only look at the links and orders of his. */
export const businessDemo: Demo = (books, { anna, piotr }) => {
  const { state, clock } = books;
  // The permissions are copied, so a change to Anna's leaves the common list as it is.
  const shop = openShop(books, 'Rowery Szprycha', { [anna.uuid]: [...PERMISSIONS] });
  openShop(books, 'Dwa Kółka', { [piotr.uuid]: ['pay_link_show', 'order_show'] }, 4);

  // The same state with a clock 400 days behind, so that addOffer takes the offers for old ones.
  const longAgo = { state, clock: { now: () => clock.now() - 400 * DAY } };
  const offers = [
    { title: 'Rower na weekend', description: 'Rower, kask i mapa tras na dwa dni.', price: 90_00 },
    {
      title: 'Przegląd roweru',
      description: 'Hamulce, przerzutki i łańcuch.',
      price: 120_00,
      oldPrice: 150_00,
    },
  ];
  for (const [index, facts] of offers.entries()) {
    // The first offer gets all three pictures and the second the last two, so their leading
    // pictures differ.
    const pictures = shop.pictures.slice(index).map(({ picture }) => picture);
    const offer = addOffer(longAgo, {
      ...facts,
      shop: shop.uuid,
      status: 'active',
      type: 'default',
      pictures,
      months: 12,
      categories: [4],
      address: { ...shop.addresses[0] },
    });
    // Each offer ends up with five codes: this used one and four left as addCode makes them.
    addCode(state, offer).status = 'used';
    for (let made = 0; made < 4; made++) addCode(state, offer);
  }
};
