import { area as finance } from './finance';
import { area as giving } from './giving';
import { area as home } from './home';
import { area as insurance } from './insurance';
import { area as mobility } from './mobility';
import { area as onboarding } from './onboarding';
import { area as profile } from './profile';
import type { Area } from './shared/area';
import { area as shopping } from './shopping';
import { area as tipsChatPartners } from './tips-chat-partners';
import { area as transfers } from './transfers';

/** By the same names as the app's features. */
export const AREAS: Area[] = [
  onboarding,
  home,
  transfers,
  profile,
  mobility,
  shopping,
  finance,
  insurance,
  giving,
  tipsChatPartners,
];
