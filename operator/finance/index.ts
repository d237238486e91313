import type { Area } from '../shared/area';
import { applications } from './applications';
import { cardTransactions } from './cardTransactions';
import { creditDocuments } from './creditDocuments';
import { loanDemo, loans } from './loans';
import { limitDemo, purchaseLimit } from './purchaseLimit';

export const area: Area = {
  routes: [cardTransactions, loans, purchaseLimit, applications, creditDocuments],
  demos: [loanDemo, limitDemo],
  documents: {
    'loan-contract': { pl: 'Wzór umowy pożyczki', en: 'Standard Loan Agreement' },
    'loan-information-form': { pl: 'Formularz informacyjny', en: 'Loan Information Form' },
    'limit-terms': { pl: 'Regulamin limitu zakupowego', en: 'Purchase Limit Terms' },
  },
};
