import type { Area } from '../shared/area';
import { cashbackDemo } from './cashback/purchases';
import { cashback, cashbackSection } from './cashback/service';
import { shopPages } from './cashback/shopPages';
import { discounts } from './discounts';
import { games, gamesDemo, gamesSection } from './games';
import { giftCardDemo, giftCardSection, giftCards } from './giftCards/sale';
import { voucherDemo, vouchers, webShopSection } from './vouchers';

export const area: Area = {
  routes: [discounts, giftCards, cashback, shopPages, vouchers, games],
  demos: [giftCardDemo, cashbackDemo, voucherDemo, gamesDemo],
  sections: [giftCardSection, cashbackSection, webShopSection, gamesSection],
  documents: {
    'voucher-terms': { pl: 'Regulamin Talvek', en: 'Talvek Terms' },
    'cashback-terms': { pl: 'Regulamin Cashback', en: 'Cashback Terms' },
    'games-terms': { pl: 'Regulamin sprzedaży gier i programów', en: 'Games and Software Terms' },
    'gift-card-terms': { pl: 'Regulamin kart podarunkowych', en: 'Gift Card Terms' },
  },
};
