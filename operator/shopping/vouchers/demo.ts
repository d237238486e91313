/*
 * Fills an empty market for the demo: it opens a shop for each seller in the catalogue, then lets
 * two accounts buy, give and like. Shops come first, since purchases look offers up by title. The
 * past is made by passing on the same state with a clock that tells an earlier time.
 */
import { randomUUID } from 'node:crypto';
import type { Demo } from '../../shared/area';
import { DAY, HOUR } from '../../shared/clock';
import { nextId } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import type { Account } from '../../shared/state';
import { give } from './bought';
import { SELLERS, type Seller } from './catalogue';
import { addOffer, favoritesOf, handOut, type VoucherShop, voucherOffers, voucherShops } from './records';

/**
 * Rounds because fractions of a złoty aren't exact in binary: 19.99 * 100 is 1998.9999999999998,
 * which has to become 1999.
 */
const cents = (zloty: number) => Math.round(zloty * 100);

const HOW = {
  default: 'Pokaż kod przy kasie, w telefonie albo na wydruku.',
  reservation: 'Umów termin telefonicznie, a potem aktywuj bon w aplikacji.',
};

function openShop({ state, clock }: Books, seller: Seller, number: number): void {
  const { name, about, category, place, isChain, offers } = seller;
  const [address, house_number, zip_code, city] = place;
  const shop: VoucherShop = {
    uuid: randomUUID(),
    name,
    description: about,
    url: isChain ? `https://sklep${number}.example` : undefined,
    logo: { motif: offers[0][2], seed: name, shape: 'logo' },
    address: {
      id: nextId(state),
      type: 'firm',
      name,
      address,
      house_number,
      apartment_number: '',
      zip_code,
      city,
      mobile_phone: `+48 58 500 01 ${10 + number}`,
      email: `sklep${number}@example.com`,
      country: 'Polska',
    },
  };
  voucherShops(state).push(shop);

  for (const [index, [title, heading, motif, price, extras = {}]] of offers.entries()) {
    const { now, also, type = 'default', ...rest } = extras;
    // With now [279, 40] the discount is 27900 and ends 40 days after the demo is made; with [19]
    // it has no end. The same object serves the offer and its first variant, so the two agree.
    const priced = {
      price: cents(price),
      discount: now && { price: cents(now[0]), endsAt: now[1] && clock.now() + now[1] * DAY },
    };
    // The first shop's first offer is 200 days and an hour old, its fifth 204 days and an hour.
    // Hours tell shops apart, so with fewer than 24 shops no two times are equal. All are older
    // than the earliest purchase, made 90 days ago.
    const added = clock.now() - (200 + index) * DAY - number * HOUR;
    addOffer(
      { state, clock: { now: () => added } },
      {
        ...priced,
        shop: shop.uuid,
        status: 'active',
        type,
        title,
        heading,
        description: `<p>${heading} <strong>${name}</strong> zaprasza!</p> <ul><li>${HOW[type]}</li> <li>Bonu nie można wymienić na gotówkę.</li></ul>`,
        pictures: (rest.isHighlighted ? [motif, offers[1][2], offers[2][2]] : [motif]).map((one) => ({
          motif: one,
          seed: `${title} ${one}`,
        })),
        variants:
          also &&
          [priced, ...also.map((one) => ({ price: cents(one) }))].map((one) => ({ ...one, isActive: true })),
        months: 6,
        categories: [category],
        address: isChain ? undefined : shop.address,
        isEndless: true,
        ...rest,
      },
    );
  }
}

/** The shop's offers; Anna has a voucher of every kind, and Piotr the one that she gave him. */
export const voucherDemo: Demo = (books, { anna, piotr }) => {
  const { state, clock } = books;
  for (const [index, seller] of SELLERS.entries()) openShop(books, seller, index + 1);

  // Takes the first offer with exactly this title; a title changed only in the catalogue would
  // give undefined here.
  const offer = (title: string) => voucherOffers(state).find((one) => one.title === title)!;
  const ago = (days: number) => ({ state, clock: { now: () => clock.now() - days * DAY } });
  const buy = (buyer: Account, title: string, days: number) => handOut(ago(days), buyer.uuid, offer(title));

  buy(anna, 'Obiad dnia', 90);
  buy(anna, 'Godzina kręgli', 41).purchase.status = 'rejected';
  // Each gift is made later than its purchase: here bought 31 days ago and given 30 days ago.
  give(ago(30), buy(anna, 'Kajak na cały dzień', 31), piotr, 'Wszystkiego najlepszego!');
  give(ago(12), buy(piotr, 'Bon na książki', 14), anna, 'Na długie wieczory. Dziękuję za pomoc!');
  buy(anna, 'Masaż relaksacyjny', 8);
  buy(anna, 'Bilet do kina', 3);
  favoritesOf(state, anna.uuid).push(offer('Weekend w górach').id, offer('Kawa i ciastko').id);
};
