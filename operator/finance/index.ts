/*
 * Gathers the finance routes, page sections, demo data and document titles into the one value that
 * describes this area to the rest of the operator. The parts are written elsewhere, and a new one
 * takes effect in the area by being added to the matching list.
 */
import type { Area } from '../shared/area';
import { applications } from './applications';
import { businessDemo } from './business/demo';
import { shopOffers } from './business/offers';
import { shopSales } from './business/sales';
import { cardDemo, cards, postedCards } from './cards';
import { cardTransactions } from './cardTransactions';
import { creditDocuments } from './creditDocuments';
import { lenderPages, lendersSection } from './lenders/pages';
import { lendersDemo } from './lenders/records';
import { lenders } from './lenders/requests';
import { loanDemo, loans } from './loans';
import { limitDemo, purchaseLimit } from './purchaseLimit';

/**
 * The keys under documents are names that other code links to: the credit redirects lead to
 * loan-contract, loan-information-form and limit-terms, so renaming one here breaks them.
 */
export const area: Area = {
  routes: [
    cards,
    cardTransactions,
    loans,
    purchaseLimit,
    applications,
    creditDocuments,
    lenders,
    lenderPages,
    shopSales,
    shopOffers,
  ],
  sections: [postedCards, lendersSection],
  demos: [cardDemo, loanDemo, limitDemo, lendersDemo, businessDemo],
  documents: {
    'card-terms': { pl: 'Regulamin kart płatniczych', en: 'Payment Card Terms' },
    'loan-contract': { pl: 'Wzór umowy pożyczki', en: 'Standard Loan Agreement' },
    'loan-information-form': { pl: 'Formularz informacyjny', en: 'Loan Information Form' },
    'limit-terms': { pl: 'Regulamin limitu kredytowego', en: 'Credit Limit Terms' },
  },
};
