/*
 * Holds the partner shops with their categories and goods, and gives a shop the form the app
 * reads. `CATEGORIES` is the one source: `SHOPS` flattens it, adding to each shop the key of its
 * category, by which texts and goods are found again. Other modules keep only a shop's uuid and
 * look the shop up when they need it. All of it is constant and shared by all users.
 */
import type { Context } from 'hono';
import type { Language } from '../../shared/area';
import { language } from '../../shared/http';
import type { Cents } from '../../shared/ledger';
import { type Motif, pictureUrl } from '../../shared/pictures';

type Text = Record<Language, string>;

/**
 * Goods belong to the category, so each of its shops sells the same things at the same prices. The
 * rows are tuples, so the order of their values matters.
 */
interface Category {
  name: Text;
  /** What its shops say of themselves. */
  description: Text;
  /**
   * The place in this list is the item's number in the shop's addresses.
   */
  goods: [pl: string, en: string, price: Cents][];
  /**
   * The uuid must be unique across all categories, not just in its own. The percent may be a
   * fraction. Without a mark a shop is active but not among the recommended.
   */
  shops: [uuid: string, name: string, percent: number, motif: Motif, mark?: 'recommended' | 'inactive'][];
}

/**
 * Prices are in hundredths of a zloty: 39_90 is 39.90. The percent is applied to them and rounded:
 * 6.5 percent of 2899_00 is 18843.5, so 188.44 zlotys come back, more than the limit for paying in
 * advance. The demo purchases name "truchcik", "tuszownik" and "zakladka" and take the very first
 * shop for the paid ones, so renaming those or putting another shop first changes the demo data or
 * breaks it.
 */
export const CATEGORIES: Record<string, Category> = {
  sport: {
    name: { pl: 'Sport i turystyka', en: 'Sport and outdoors' },
    description: { pl: 'Sprzęt na trening i na szlak.', en: 'Gear for training and for the trail.' },
    goods: [
      ['Bidon', 'Water bottle', 39_90],
      ['Kask', 'Helmet', 189_00],
      ['Latarka czołowa', 'Head torch', 74_50],
      ['Plecak', 'Backpack', 249_00],
      ['Kurtka przeciwdeszczowa', 'Rain jacket', 329_00],
      ['Rower trekkingowy', 'Touring bike', 2899_00],
    ],
    shops: [
      ['szprycha', 'Sklep Rowerowy Szprycha', 5, 'mdiBike', 'recommended'],
      ['przelecz', 'Za Przełęczą', 4, 'mdiImageFilterHdr'],
      ['truchcik', 'Truchcik', 6.5, 'mdiRun', 'recommended'],
      ['wioslo', 'Lewe Wiosło', 3, 'mdiKayaking', 'inactive'],
      ['sledz', 'Śledź i Namiot', 4.5, 'mdiTent'],
      ['hantelek', 'Hantelek', 7, 'mdiDumbbell'],
      ['szus', 'Szus na Stoku', 2.5, 'mdiSki'],
      ['lotka', 'Lotka i Siatka', 3.5, 'mdiBadminton'],
    ],
  },
  books: {
    name: { pl: 'Książki', en: 'Books' },
    description: { pl: 'Książki, komiksy i albumy.', en: 'Books, comics and albums.' },
    goods: [
      ['Powieść', 'Novel', 44_90],
      ['Komiks', 'Comic', 59_00],
      ['Atlas ptaków', 'Atlas of birds', 89_00],
      ['Książka kucharska', 'Cookbook', 69_90],
      ['Notes', 'Notebook', 24_00],
    ],
    shops: [
      ['zakladka', 'Księgarnia Zakładka', 4, 'mdiBookOpenPageVariant', 'recommended'],
      ['osle-ucho', 'Ośle Ucho', 6, 'mdiBookshelf'],
      ['dymek', 'Dymek i Kadr', 3, 'mdiCommentText'],
      ['szeptus', 'Audiobooki Szeptuś', 10, 'mdiBookMusic', 'recommended'],
    ],
  },
  computers: {
    name: { pl: 'Komputery', en: 'Computers' },
    description: { pl: 'Elektronika do pracy i zabawy.', en: 'Electronics for work and play.' },
    goods: [
      ['Mysz', 'Mouse', 79_00],
      ['Klawiatura', 'Keyboard', 219_00],
      ['Słuchawki', 'Headphones', 299_00],
      ['Monitor', 'Monitor', 899_00],
      ['Laptop', 'Laptop', 3499_00],
    ],
    shops: [
      ['bajtownia', 'Bajtownia', 1.5, 'mdiLaptop', 'recommended'],
      ['kabelkowo', 'Kabelkowo', 3, 'mdiUsbPort'],
      ['pstryk', 'Pstryk i Migawka', 2, 'mdiCamera'],
      ['basik', 'Głośny Basik', 4, 'mdiSpeaker'],
      ['tuszownik', 'Tuszownik', 8, 'mdiPrinter'],
      ['padzik', 'Padzik', 2.5, 'mdiGamepadVariant'],
    ],
  },
  food: {
    name: { pl: 'Jedzenie', en: 'Food' },
    description: { pl: 'Smakołyki z dostawą do domu.', en: 'Treats brought to your door.' },
    goods: [
      ['Kawa ziarnista', 'Coffee beans', 54_00],
      ['Miód lipowy', 'Linden honey', 42_00],
      ['Herbata', 'Tea', 27_50],
      ['Czekoladki', 'Chocolates', 36_00],
      ['Kosz prezentowy', 'Gift basket', 159_00],
    ],
    shops: [
      ['ziarenko', 'Kawiarnia Ziarenko', 8, 'mdiCoffee', 'recommended'],
      ['okraglak', 'Pizzeria Okrąglak', 5, 'mdiPizza'],
      ['trzmiel', 'Pasieka Bzyk', 6, 'mdiBee'],
      ['grzadka', 'Prosto z Grządki', 3, 'mdiCarrot', 'recommended'],
      ['imbryk', 'Pękaty Imbryk', 7, 'mdiTea'],
    ],
  },
};

/**
 * Keeps the order of the categories and of the shops within them, which is also the order of the
 * lists in the app.
 */
export const SHOPS = Object.entries(CATEGORIES).flatMap(([category, { shops }]) =>
  shops.map(([uuid, name, percent, motif, mark]) => ({ uuid, name, percent, motif, mark, category })),
);

/**
 * Derived from the list, so a value added to the mapping above is part of the type at once.
 */
export type Shop = (typeof SHOPS)[number];

/**
 * Takes anything, so a raw address parameter can be passed in; what isn't a known uuid gives
 * undefined. Stored purchases are looked up without a check for that, so a shop with purchases
 * must stay in the list.
 */
export const shopByUuid = (uuid: unknown) => SHOPS.find((shop) => shop.uuid === uuid);

/**
 * The seed is the motif and not the name, so renaming a shop changes only the title passed along.
 */
export const logoOf = ({ name, motif }: Shop, context: Context) =>
  pictureUrl(context, { motif, seed: motif, shape: 'wide', title: name });

/** A shop as the app gets it, wherever it is named. */
export const shopForm = (shop: Shop, context: Context) => ({
  uuid: shop.uuid,
  name: shop.name,
  description: CATEGORIES[shop.category].description[language(context)],
  image_url: logoOf(shop, context),
  discount: shop.percent,
  status: shop.mark === 'inactive' ? 'inactive' : 'active',
});
