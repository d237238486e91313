import type { Area } from '../shared/area';
import { discounts } from './discounts';
import { giftCards } from './giftCards';

export const area: Area = {
  routes: [discounts, giftCards],
  documents: {
    'cashback-terms': { pl: 'Regulamin Cashback', en: 'Cashback Terms' },
    'gift-card-terms': { pl: 'Regulamin kart podarunkowych', en: 'Gift Card Terms' },
  },
};
