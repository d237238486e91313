import type { Area } from '../shared/area';
import { donations } from './donations';
import { moneyboxes } from './moneyboxes';
import { referrals } from './referrals';

export const area: Area = {
  routes: [moneyboxes, referrals, donations],
  documents: {
    'referral-terms': { pl: 'Regulamin programu poleceń', en: 'Referral Programme Terms' },
    'referral-details': {
      pl: 'Szczegółowy regulamin programu poleceń',
      en: 'Detailed Referral Programme Terms',
    },
  },
};
