import type { Area } from '../shared/area';
import { cardTransactions } from './cardTransactions';

export const area: Area = {
  routes: [cardTransactions],
};
