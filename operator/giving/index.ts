/*
 * Gathers the routes, demo data, sections and document titles of the giving features into the one
 * value that describes this area.
 */
import type { Area } from '../shared/area';
import { donations } from './donations';
import { animalFeeders, feederDemo, groupLinks } from './feeders';
import { moneyboxDemo, moneyboxes, moneyboxSection } from './moneyboxes';
import { referralDemo, referrals, rewardSection } from './referrals';

/**
 * Each entry of routes is a function that registers its own handlers on the operator it is given.
 * Documents carry a title in Polish and in English.
 */
export const area: Area = {
  routes: [moneyboxes, referrals, donations, animalFeeders, groupLinks],
  demos: [moneyboxDemo, referralDemo, feederDemo],
  sections: [moneyboxSection, rewardSection],
  documents: {
    'moneybox-terms': { pl: 'Regulamin zbiórek', en: 'Collection Terms' },
    'referral-terms': { pl: 'Regulamin programu poleceń', en: 'Referral Programme Terms' },
    'referral-details': {
      pl: 'Szczegółowy regulamin programu poleceń',
      en: 'Detailed Referral Programme Terms',
    },
    'pet-bowl-terms': { pl: 'Regulamin akcji Miska dla zwierzaka', en: 'Pet Bowl Campaign Terms' },
  },
};
