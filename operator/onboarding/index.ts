/*
 * Gathers what onboarding adds to the operator in one `Area`: the functions that register its
 * routes, a demo, and the titles of its documents. Functions such as `countries` and `signIn` take
 * the operator and add their own handlers to it, so a new group of routes works once it is listed
 * here. Titles are kept by language, "pl" and "en".
 */
import type { Area } from '../shared/area';
import { consents } from './consents';
import { countries } from './countries';
import { pinCheck } from './pinCheck';
import { recovery } from './recovery';
import { signIn } from './signIn';
import { socialDemo, socialSignIn } from './social';

export const area: Area = {
  routes: [countries, signIn, recovery, socialSignIn, pinCheck, consents],
  demos: [socialDemo],
  documents: {
    terms: { pl: 'Regulamin aplikacji', en: 'Application Terms' },
    privacy: { pl: 'Zasady przetwarzania danych osobowych', en: 'Personal Data Processing Rules' },
    'payment-services': {
      pl: 'Umowa ramowa o świadczenie usług płatniczych',
      en: 'General Agreement on Payment Services',
    },
    marketing: { pl: 'Kontakt w celach marketingowych', en: 'Contact for marketing purposes' },
    partners: { pl: 'Partnerzy biznesowi', en: 'Business partners' },
  },
};
