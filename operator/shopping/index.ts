/*
 * Gathers what the gift card, cashback, voucher, game and parcel modules export into a single area
 * object, sorted by kind. It holds no logic of its own; the modules do the work.
 */
import type { Area } from '../shared/area';
import { cashbackDemo } from './cashback/purchases';
import { cashback, cashbackSection } from './cashback/service';
import { shopPages } from './cashback/shopPages';
import { discounts } from './discounts';
import { games, gamesDemo, gamesSection } from './games';
import { giftCardDemo, giftCardSection, giftCards } from './giftCards/sale';
import { lockerMap } from './parcels/map';
import { parcelPages, parcelsSection } from './parcels/pages';
import { parcelsDemo } from './parcels/parcel';
import { shipments } from './parcels/service';
import { voucherDemo, vouchers, webShopSection } from './vouchers';

/**
 * Importing a module registers nothing by itself, so whatever it offers has to be put in the list
 * of its kind. Parcels, for example, take three route functions, one demo and one section, while
 * discounts has routes alone.
 */
export const area: Area = {
  routes: [discounts, giftCards, cashback, shopPages, vouchers, games, shipments, lockerMap, parcelPages],
  demos: [giftCardDemo, cashbackDemo, voucherDemo, gamesDemo, parcelsDemo],
  sections: [giftCardSection, cashbackSection, webShopSection, gamesSection, parcelsSection],
  documents: {
    'voucher-terms': { pl: 'Regulamin Talvek', en: 'Talvek Terms' },
    'parcel-terms': { pl: 'Regulamin nadawania paczek', en: 'Parcel Terms' },
    'cashback-terms': { pl: 'Regulamin Cashback', en: 'Cashback Terms' },
    'games-terms': { pl: 'Regulamin sprzedaży gier i programów', en: 'Games and Software Terms' },
    'gift-card-terms': { pl: 'Regulamin kart podarunkowych', en: 'Gift Card Terms' },
  },
};
