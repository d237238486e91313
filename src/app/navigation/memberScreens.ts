import { screens as finance } from '#/features/finance/screens';
import { screens as giving } from '#/features/giving/screens';
import { screens as home } from '#/features/home/screens';
import { screens as insurance } from '#/features/insurance/screens';
import { screens as mobility } from '#/features/mobility/screens';
import { screens as profile } from '#/features/profile/screens';
import { screens as shopping } from '#/features/shopping/screens';
import { screens as tipsChatPartners } from '#/features/tips-chat-partners/screens';
import { screens as transfers } from '#/features/transfers/screens';
import { ComingPage } from './ComingPage';
import type { Load } from './lazyScreen';

export const loaders = {
  ...home,
  ...transfers,
  ...profile,
  ...mobility,
  ...shopping,
  ...finance,
  ...insurance,
  ...giving,
  ...tipsChatPartners,
};

export const load = async (name: string) =>
  (loaders as Record<string, Load<any> | undefined>)[name]?.() ?? { default: ComingPage };
