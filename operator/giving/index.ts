import type { Area } from '../shared/area';
import { donations } from './donations';
import { animalFeeders, feederDemo, groupLinks } from './feeders';
import { moneyboxes } from './moneyboxes';
import { referralDemo, referrals, rewardSection } from './referrals';

export const area: Area = {
  routes: [moneyboxes, referrals, donations, animalFeeders, groupLinks],
  demos: [referralDemo, feederDemo],
  sections: [rewardSection],
  documents: {
    'referral-terms': { pl: 'Regulamin programu poleceń', en: 'Referral Programme Terms' },
    'referral-details': {
      pl: 'Szczegółowy regulamin programu poleceń',
      en: 'Detailed Referral Programme Terms',
    },
    'pet-bowl-terms': { pl: 'Regulamin akcji Miska dla zwierzaka', en: 'Pet Bowl Campaign Terms' },
  },
};
